/** Like Bitcoin's inputs without a witness, but each output script ends with a reference to a recent block. */
import '../nodeBuffer';
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes } from '@noble/hashes/utils.js';
import { RawOutput, Script } from '@scure/btc-signer/script.js';
import { hash160 } from '@scure/btc-signer/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { toAddress } from '../../services/nodes/scripts';
import { splitAtPath } from '../keys/path';
import { payTo } from './bitcoin';
import { cutFields, toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

type Field = Uint8Array;

/** The script, followed by the hash and height of a recent block, as Horizen requires. */
const atBlock = (script: Field, hash: Field, height: Field) =>
  concatBytes(
    script,
    Script.encode([Uint8Array.from(hash).reverse()]),
    numberPush(toNumber(height)),
    Uint8Array.of(0xb4),
  );

/**
 * Pushes a height as a script number: a length byte, then the digits in little-endian order. Hex
 * digits are padded to an even count, since Buffer reads whole bytes only. The top bit of the last
 * byte would mean a negative number, so a zero byte follows it then: 200 (c8) becomes 02 c8 00,
 * while 1500000 (16e360) becomes 03 60 e3 16.
 */
function numberPush(height: bigint): Uint8Array {
  const digits = height.toString(16);
  const bytes = Buffer.from(digits.padStart(digits.length + (digits.length % 2), '0'), 'hex').reverse();
  const signed = (bytes.at(-1) ?? 0) > 0x7f ? [...bytes, 0] : [...bytes];
  return Uint8Array.of(signed.length, ...signed);
}

const transfer: Program = {
  // Nothing can be signed from the argument alone: it holds the outputs, and each input arrives
  // later as data.
  argument: () => undefined,
  more(data, { argument }, card) {
    const [, rest] = splitAtPath(argument);
    // These widths add up to 132 bytes. The change fields take their place even when there is no
    // change, because any other length throws.
    const fields = cutFields(rest, 1, 1, 8, 20, 32, 4, 1, 8, 32, 4, 21) as [
      Field,
      Field,
      Field,
      Field,
      Field,
      Field,
      Field,
      Field,
      Field,
      Field,
      Field,
    ];
    const [ownType, type, amount, recipient, hash, height, hasChange, back, backHash, backHeight, backPath] =
      fields;
    const script = payTo(toNumber(type), recipient);
    const outputs = [RawOutput.encode({ amount: toNumber(amount), script: atBlock(script, hash, height) })];
    // Change and spent outputs are locked to a key that the card derives itself from a path, so
    // neither script is taken from the input.
    const payToKey = (path: Field) => payTo(0n, hash160(card.publicKeyAt(path)));
    if (toNumber(hasChange)) {
      const own = atBlock(payToKey(backPath), backHash, backHeight);
      outputs.push(RawOutput.encode({ amount: toNumber(back), script: own }));
    }
    const [path, input] = splitAtPath(data);
    const [txId, index, sequence, spentHash, spentHeight] = cutFields(input, 32, 4, 4, 32, 4) as [
      Field,
      Field,
      Field,
      Field,
      Field,
    ];
    if (toNumber(ownType)) throw new Error('No script of its own');
    const spent = atBlock(payToKey(path), spentHash, spentHeight);
    // Copies before reversing, since reverse works in place and would otherwise alter the
    // argument, which is read again for the next input.
    const little = (field: Field) => Uint8Array.from(field).reverse();
    // Holds exactly one input, whatever the number of inputs in the transaction. That fits the
    // signature type 0x81, all outputs but only this input, so each input can be signed without
    // knowing the others. The lock time before it is zero.
    const message = concatBytes(
      ...[Uint8Array.of(1, 0, 0, 0, 1), little(txId), little(index), Uint8Array.of(spent.length), spent],
      ...[little(sequence), Uint8Array.of(outputs.length), ...outputs],
      Uint8Array.of(0, 0, 0, 0, 0x81, 0, 0, 0),
    );
    // The address comes from the script without its block reference. Change is signed but not
    // shown.
    const screen = [`${formatUnits(toNumber(amount), 8)} ZEN`, `to ${toAddress('ZEN', script)}`];
    return { path, curve: SignCurve.SECP256K1, data: sha256(sha256(message)), screen };
  },
};

export const programs: Programs = { TRANSFER: transfer };
