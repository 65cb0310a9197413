/**
 * The data that all inputs share comes first, with an empty path, then one input after the other. The card builds the
 * outputs itself. So it displays what it signs, and checks that the change goes back to its own key.
 */
import { schnorr } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { OutScript } from '@scure/btc-signer/payment.js';
import { RawOutput } from '@scure/btc-signer/script.js';
import { hash160, taprootTweakPubkey } from '@scure/btc-signer/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { toAddress } from '../../services/nodes/scripts';
import { splitAtPath } from '../keys/path';
import { cutFields, toNumber } from './fields';
import type { Program, ProgramCard } from './program';
import type { Programs } from './programs';

type Field = Uint8Array | undefined;

const none = new Uint8Array();
const twice = (...parts: Field[]) => sha256(sha256(concatBytes(...parts.map(part => part ?? none))));
const reversed = (field: Field) => Uint8Array.from(field ?? none).reverse();

/** The output script by its type number. */
export function payTo(type: bigint, payload: Uint8Array): Uint8Array {
  const hash = payload.subarray(-20);
  switch (Number(type)) {
    case 0:
      return OutScript.encode({ type: 'pkh', hash });
    case 1:
      return OutScript.encode({ type: 'sh', hash });
    case 2:
      return OutScript.encode({ type: 'wpkh', hash });
    case 3:
      return OutScript.encode({ type: 'wsh', hash: payload });
    case 4:
      return OutScript.encode({ type: 'tr', pubkey: payload });
    default:
      throw new Error(`No script of type ${type}`);
  }
}

/** The output script for change, which goes back to the card's own key. */
function payBack(type: bigint, publicKey: Uint8Array): Uint8Array {
  const hash = hash160(publicKey);
  if (type === 1n) return payTo(type, hash160(payTo(2n, hash)));
  return payTo(type, type === 4n ? taprootTweakPubkey(publicKey.subarray(1), none)[0] : hash);
}

/** Twenty bytes behind an OP_RETURN: "omni", version and kind of the message (0), and the number of USDT. */
const OMNI_SEND = hexToBytes('6a146f6d6e69000000000000001f');

/** Type, amount and recipient; whether there is change, its type, amount and path. */
export const OUTPUTS = [1, 8, 32, 1, 1, 8, 21];

export function writeOutputs(chain: string, fields: Uint8Array[], card: ProgramCard, token?: Uint8Array) {
  const [type, amount, recipient = none, hasChange, changeType, changeAmount, changePath = none] = fields;
  const script = payTo(toNumber(type), recipient);
  const outputs = [RawOutput.encode({ amount: toNumber(amount), script })];
  if (token) outputs.push(RawOutput.encode({ amount: 0n, script: concatBytes(OMNI_SEND, token) }));
  if (toNumber(hasChange)) {
    const back = payBack(toNumber(changeType), card.publicKeyAt(changePath));
    outputs.push(RawOutput.encode({ amount: toNumber(changeAmount), script: back }));
  }
  const shown = token
    ? `${formatUnits(toNumber(token), 8)} USDT`
    : `${formatUnits(toNumber(amount), 8)} ${chain}`;
  const screen = [shown, `to ${toAddress(chain, script)}`];
  return { outputs, screen };
}

const LAST = Uint8Array.of(0, 0, 0, 0);
const littleEndian = (value: number) => reversed(Uint8Array.of(0, 0, value >> 8, value & 255));

/** No transaction that nodes relay has more. */
const MOST_INPUTS = 1100;
/** The last sequence that was found: each input of a payment asks for it. */
let known = { hash: '', sequence: none };

/** Older scripts get only a hash of all sequences. The sequence is found by trying the possible ones. */
function findSequence(field: Field): Uint8Array {
  const hash = bytesToHex(field ?? none);
  if (known.hash === hash) return known.sequence;
  for (const last of [0xfd, 0xff]) {
    const sequence = Uint8Array.of(last, 0xff, 0xff, 0xff);
    for (let count = 1, all = sequence; count <= MOST_INPUTS; count += 1, all = concatBytes(all, sequence)) {
      if (bytesToHex(twice(all)) !== hash) continue;
      known = { hash, sequence };
      return sequence;
    }
  }
  throw new Error('No sequence that this card signs');
}

interface Older {
  version: number;
  /** The hash type of signatures for inputs without a witness. */
  hashType: number;
  /** Bitcoin Cash: inputs are signed by the rules for witnesses (BIP 143), though they have none. */
  hasForkId?: boolean;
  /** Whether USDT go along, by the Omni layer. */
  hasToken?: boolean;
}

const older = (chain: string, { version, hashType, hasForkId = false, hasToken }: Older): Program => ({
  argument: () => undefined,
  more(data, { argument, P1 }, card) {
    const [, rest] = splitAtPath(argument);
    const fields = cutFields(rest, ...OUTPUTS, 32, 32, ...(hasToken ? [8] : []));
    const [path, input] = splitAtPath(data);
    const [outpoint, , value, keyHash = none] = cutFields(input, 36, 1, 8, 20);
    const [hashPrevouts, hashSequence, token] = fields.slice(OUTPUTS.length);
    const { outputs, screen } = writeOutputs(chain, fields, card, token);
    const sequence = findSequence(hashSequence);
    const script = concatBytes(Uint8Array.of(25), payTo(0n, keyHash));
    const isPlain = P1 === 0x10 || P1 === 0x14;
    const head = littleEndian(version);
    const type = littleEndian(isPlain ? hashType : 1);
    const digest =
      isPlain && !hasForkId
        ? twice(
            ...[head, Uint8Array.of(1), outpoint, script, sequence],
            ...[Uint8Array.of(outputs.length), ...outputs, LAST, type],
          )
        : twice(
            ...[head, hashPrevouts, hashSequence, outpoint, script, reversed(value), sequence],
            ...[twice(...outputs), LAST, type],
          );
    return { path, curve: SignCurve.SECP256K1, data: digest, screen };
  },
});

/** Inputs of segwit's first version (BIP 143). */
const witness0 = (hasToken = false): Program => ({
  argument: () => undefined,
  more(data, { argument }, card) {
    const [, rest] = splitAtPath(argument);
    const [type = 1, amount = 8, ...others] = OUTPUTS;
    const fields = cutFields(
      ...([rest, 4, 32, 32, 4, type, amount] as const),
      ...(hasToken ? [8] : []),
      ...[...others, 4, 4, 4],
    );
    const [token] = hasToken ? fields.splice(6, 1) : [];
    const [version, hashPrevouts, hashSequence] = fields;
    const [sequence, lockTime, hashType] = fields.slice(-3);
    const { outputs, screen } = writeOutputs('BTC', fields.slice(4, -3), card, token);
    const [path, input] = splitAtPath(data);
    const [outpoint, script, value] = cutFields(input, 36, 26, 8);
    const digest = twice(
      ...[version, hashPrevouts, hashSequence, outpoint, script, value, sequence],
      ...[twice(...outputs), lockTime, hashType],
    );
    return { path, curve: SignCurve.SECP256K1, data: digest, screen };
  },
});

/** Taproot inputs that are spent with the key alone (BIP 341). */
const witness1: Program = {
  argument: () => undefined,
  more(data, { argument }, card) {
    const [, rest] = splitAtPath(argument);
    const fields = cutFields(rest, 4, 4, 32, 32, 32, 32, 4, ...OUTPUTS);
    const { outputs, screen } = writeOutputs('BTC', fields.slice(7), card);
    const [path, position] = splitAtPath(data);
    const message = concatBytes(
      Uint8Array.of(0, 0),
      ...fields.slice(0, 6),
      sha256(concatBytes(...outputs)),
      Uint8Array.of(0),
      position,
    );
    return { path, curve: SignCurve.SCHNORR, data: schnorr.utils.taggedHash('TapSighash', message), screen };
  },
};

export const programs: Programs = {
  BTC: older('BTC', { version: 2, hashType: 0x81 }),
  LTC: older('LTC', { version: 1, hashType: 0x81 }),
  DOGE: older('DOGE', { version: 2, hashType: 0x81 }),
  BCH: older('BCH', { version: 1, hashType: 0x41, hasForkId: true }),
  WITNESS0: witness0(),
  WITNESS1: witness1,
  USDT: older('BTC', { version: 2, hashType: 0x81, hasToken: true }),
  USDT_WITNESS0: witness0(true),
};
