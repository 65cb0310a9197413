/**
 * Behind the path come reference block (2 and 8 bytes), expiry (8) and owner (21), then the kind's own fields, then the
 * time (8). The card writes the transaction's raw data from that, as Tron's protocol buffers have it, and signs its
 * SHA-256.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { protoBytes, protoNumber } from '@/utils/protobuf';
import { splitAtPath } from '../keys/path';
import { splitAtToken } from '../maker/token';
import { cutFields, toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

type Field = Uint8Array | undefined;

const base58check = createBase58check(sha256);
const addressText = (field: Field) => base58check.encode(field ?? new Uint8Array());
const bytes = (number: number, field: Field) => protoBytes(number, field ?? new Uint8Array());
const number = (at: number, field: Field) => protoNumber(at, toNumber(field));
/**
 * Whole amounts keep their ".0": 2000000 becomes "2.0 TRX".
 */
const trx = (field: Field) => `${formatUnits(toNumber(field), 6)} TRX`;
const resourceName = (field: Field) => (toNumber(field) ? 'energy' : 'bandwidth');

interface Raw {
  block: Field;
  hash: Field;
  expiry: Field;
  time: Field;
  feeLimit?: Field;
  type: number;
  name: string;
  message: Uint8Array[];
}

/**
 * Nests the data: `message` is the value of a typed parameter, that lies in the contract, and the
 * contract in field 11 of the raw data. `type` and `name` must mean the same contract. The order
 * of the fields counts, because the hash is taken over these very bytes.
 */
const writeRaw = ({ block, hash, expiry, time, feeLimit, type, name, message }: Raw) => {
  const parameter = [
    protoBytes(1, `type.googleapis.com/protocol.${name}`),
    protoBytes(2, concatBytes(...message)),
  ];
  const contract = [protoNumber(1, type), protoBytes(2, concatBytes(...parameter))];
  return concatBytes(
    bytes(1, block),
    bytes(4, hash),
    number(8, expiry),
    protoBytes(11, concatBytes(...contract)),
    number(14, time),
    number(18, feeLimit),
  );
};

/**
 * Widths in bytes. An address has its network byte in front of 20 others.
 */
const ADDRESS = 21;
const AMOUNT = 8;
const RESOURCE = 1;

/**
 * Makes the program for one type of contract. `read` gets one field for each entry of `widths`,
 * and returns the message without its field 1, the owner, which is added here.
 */
const program = (
  type: number,
  name: string,
  widths: number[],
  read: (...fields: Field[]) => { message: Uint8Array[]; screen: string[] },
): Program => ({
  argument(argument) {
    const [path, rest] = splitAtPath(argument);
    const [block, hash, expiry, owner, ...own] = cutFields(rest, 2, 8, 8, ADDRESS, ...widths, 8);
    // The time is last in the argument, so it is taken off before `read` gets the rest. Otherwise
    // a kind without a receiver would take the time for one.
    const time = own.pop();
    const { message, screen } = read(...own);
    const raw = writeRaw({ block, hash, expiry, time, type, name, message: [bytes(1, owner), ...message] });
    return { path, curve: SignCurve.SECP256K1, data: sha256(raw), screen };
  },
});

/**
 * Takes the width of a receiver or nothing. Without it `to` is undefined, and the screen names no
 * receiver.
 */
const freeze = (...receiver: number[]) =>
  program(
    11,
    'FreezeBalanceContract',
    [AMOUNT, AMOUNT, RESOURCE, ...receiver],
    (amount, days, resource, to) => ({
      message: [number(2, amount), number(3, days), number(10, resource), bytes(15, to)],
      screen: [
        `Freeze ${trx(amount)}`,
        `for ${resourceName(resource)}`,
        ...(to ? [`of ${addressText(to)}`] : []),
      ],
    }),
  );

const unfreeze = (...receiver: number[]) =>
  program(12, 'UnfreezeBalanceContract', [RESOURCE, ...receiver], (resource, to) => ({
    message: [number(10, resource), bytes(15, to)],
    screen: [`Unfreeze ${resourceName(resource)}`, ...(to ? [`of ${addressText(to)}`] : [])],
  }));

/**
 * Here the resource is field 3, while `freeze` and `unfreeze` have it in field 10.
 */
const stake = (type: number, name: string, verb: string) =>
  program(type, name, [AMOUNT, RESOURCE], (amount, resource) => ({
    message: [number(2, amount), number(3, resource)],
    screen: [`${verb} ${trx(amount)}`, `for ${resourceName(resource)}`],
  }));

/**
 * The message has just the owner, which `program` adds.
 */
const bare = (type: number, name: string, line: string) =>
  program(type, name, [], () => ({ message: [], screen: [line] }));

const MAIN_NETWORK = Uint8Array.of(0x41);

/** Addresses come without their network byte. The owner is followed by the token and the maker's signature (101 bytes). */
const tokenTransfer: Program = {
  argument(argument) {
    const [path, rest] = splitAtPath(argument);
    // Not the layout of `program`: the owner has 20 bytes, and the fee limit comes last, behind
    // the time. Together the fields have 187 bytes.
    const [block, hash, expiry, owner, tokenPart, receiver, units, time, feeLimit] = cutFields(
      rest,
      ...[2, 8, 8, 20, 101, 20, 12, 8, 8],
    );
    const [, { symbol, decimals, contract, isKnown }] = splitAtToken(tokenPart ?? new Uint8Array());
    // Puts the network byte back, which the raw data and the text of an address both need.
    const full = (field: Field) => concatBytes(MAIN_NETWORK, field ?? new Uint8Array());
    const token = full(hexToBytes(contract.slice(2)));
    // Two words of 32 bytes, filled from the right: the receiver's 20 bytes end at 32, the
    // amount's 12 at 64. The zeros in front of them are the padding that the contract call needs.
    const word = new Uint8Array(64);
    word.set(receiver ?? [], 12);
    word.set(units ?? [], 52);
    // The four bytes in front select the token's `transfer(address,uint256)`.
    const call = concatBytes(hexToBytes('a9059cbb'), word);
    // Field 3, the TRX to send along, is left out.
    const message = [bytes(1, full(owner)), bytes(2, token), protoBytes(4, call)];
    const raw = writeRaw({
      block,
      hash,
      expiry,
      time,
      feeLimit,
      type: 31,
      name: 'TriggerSmartContract',
      message,
    });
    const screen = [
      `${formatUnits(toNumber(units), decimals)} ${symbol}`,
      `to ${addressText(full(receiver))}`,
    ];
    // A symbol alone doesn't tell tokens apart, so one that isn't known gets its address on the
    // screen as well.
    if (!isKnown) screen.push(`token ${addressText(token)}`);
    return { path, curve: SignCurve.SECP256K1, data: sha256(raw), screen };
  },
};

export const programs: Programs = {
  TRANSFER: program(1, 'TransferContract', [ADDRESS, AMOUNT], (to, amount) => ({
    message: [bytes(2, to), number(3, amount)],
    screen: [trx(amount), `to ${addressText(to)}`],
  })),
  VOTE: program(4, 'VoteWitnessContract', [ADDRESS, AMOUNT], (witness, count) => ({
    message: [protoBytes(2, concatBytes(bytes(1, witness), number(2, count)))],
    screen: [`${toNumber(count)} votes`, `for ${addressText(witness)}`],
  })),
  FREEZE: freeze(ADDRESS),
  FREEZE_NO_RECEIVER: freeze(),
  UNFREEZE: unfreeze(ADDRESS),
  UNFREEZE_NO_RECEIVER: unfreeze(),
  WITHDRAW: bare(13, 'WithdrawBalanceContract', 'Withdraw rewards'),
  FREEZE_V2: stake(54, 'FreezeBalanceV2Contract', 'Stake'),
  UNFREEZE_V2: stake(55, 'UnfreezeBalanceV2Contract', 'Unstake'),
  WITHDRAW_EXPIRE_UNFREEZE: bare(56, 'WithdrawExpireUnfreezeContract', 'Withdraw unstaked TRX'),
  CANCEL_ALL_UNFREEZE_V2: bare(59, 'CancelAllUnfreezeV2Contract', 'Cancel unstaking'),
  TRC20: tokenTransfer,
  TRC20_BLIND: tokenTransfer,
};
