/**
 * Two chains and their test networks have programs that only differ in the chain's ID. After the path come the key (33
 * bytes), two addresses (64 each), and the fields of each kind. The byte before a memo is 0 if there is one.
 */
import { concatBytes } from '@noble/hashes/utils.js';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { readDenomination } from '../maker/denomination';
import { bytes, coin, message, signDirect, textOf } from './cosmosTransaction';
import { cutFields, toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

type Field = Uint8Array | undefined;

const DENOMINATION = 88;
const [KEY, ADDRESS, NUMBER, FLAG, MEMO] = [33, 64, 8, 1, 128];
/**
 * Key, two addresses, amount, fee, gas, account number, sequence, the coin that moves, the fee's
 * coin, flag and memo: 506 bytes, the same for payments and staking.
 */
const FIELDS = [
  ...[KEY, ADDRESS, ADDRESS],
  ...[NUMBER, NUMBER, NUMBER, NUMBER, NUMBER],
  ...[DENOMINATION, DENOMINATION, FLAG, MEMO],
];
const denominationOf = (field: Field) => readDenomination(field ?? new Uint8Array());
/**
 * Amounts arrive in millionths: 1500000 gives "1.5".
 */
const amountText = (amount: bigint, name: string) => `${formatUnits(amount, 6).replace(/\.0$/, '')} ${name}`;
/** The app sends a single space if there is no memo. */
const memoLines = (memo: string) => (memo.trim() ? [`memo ${memo}`] : []);

const payment = (chainId: string): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    // The gap before the memo skips the flag. Names are assigned by position, so they must keep
    // the order of `FIELDS`.
    const [key, from, to, amount, fee, gas, accountNumber, sequence, moved, feeCoin, , memoField] = cutFields(
      data,
      ...FIELDS,
    );
    // The moved coin and the fee's coin are separate fields and may differ. `name` is for the
    // screen, `unit` goes into the transaction.
    const { name, unit } = denominationOf(moved);
    const memo = textOf(memoField);
    // The numbers are the Protobuf fields of the message: sender, recipient, amount. In the body,
    // the memo is field 2 after the message.
    const content = [bytes(1, textOf(from)), bytes(2, textOf(to)), coin(3, unit, toNumber(amount))];
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId },
      feeDenom: denominationOf(feeCoin).unit,
      body: concatBytes(message('/cosmos.bank.v1beta1.MsgSend', ...content), bytes(2, memo)),
      screen: [amountText(toNumber(amount), name), `to ${textOf(to)}`, ...memoLines(memo)],
    });
  },
});

/**
 * Staking and unstaking have the same fields and differ in the message's name and the verb on the
 * screen. `to` is the validator.
 */
const staking = (chainId: string, name: string, verb: string): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    const [key, from, to, amount, fee, gas, accountNumber, sequence, moved, feeCoin, , memoField] = cutFields(
      data,
      ...FIELDS,
    );
    const denomination = denominationOf(moved);
    const content = [
      bytes(1, textOf(from)),
      bytes(2, textOf(to)),
      coin(3, denomination.unit, toNumber(amount)),
    ];
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId },
      feeDenom: denominationOf(feeCoin).unit,
      body: concatBytes(message(`/cosmos.staking.v1beta1.${name}`, ...content), bytes(2, textOf(memoField))),
      screen: [`${verb} ${amountText(toNumber(amount), denomination.name)}`, `at ${textOf(to)}`],
    });
  },
});

const withdrawal = (chainId: string): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    // A withdrawal has no amount and no moved coin, so it needs its own widths instead of
    // `FIELDS`.
    const [key, from, to, fee, gas, accountNumber, sequence, feeCoin, , memoField] = cutFields(
      data,
      ...[KEY, ADDRESS, ADDRESS, NUMBER, NUMBER, NUMBER, NUMBER, DENOMINATION, FLAG, MEMO],
    );
    const url = '/cosmos.distribution.v1beta1.MsgWithdrawDelegatorReward';
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId },
      feeDenom: denominationOf(feeCoin).unit,
      body: concatBytes(
        message(url, bytes(1, textOf(from)), bytes(2, textOf(to))),
        bytes(2, textOf(memoField)),
      ),
      screen: ['Withdraw rewards', `from ${textOf(to)}`],
    });
  },
});

/**
 * A missing field counts as empty, like one of zeros.
 */
const isEmpty = (field: Field) => !field?.some(byte => byte !== 0);

const contractCall = (chainId: string): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    const widths = [
      KEY,
      ADDRESS,
      ADDRESS,
      DENOMINATION,
      NUMBER,
      DENOMINATION,
      NUMBER,
      NUMBER,
      NUMBER,
      NUMBER,
    ];
    // The call has no length of its own: it is everything after the fixed fields, which end at
    // byte 506.
    const end = [...widths, FLAG, MEMO].reduce((sum, width) => sum + width, 0);
    const [key, from, to, funds, amount, feeCoin, fee, gas, accountNumber, sequence, , memoField] = cutFields(
      data.subarray(0, end),
      ...[...widths, FLAG, MEMO],
    );
    // A denomination of zeros means that no coins go with the call. Then both the message and the
    // screen leave them out.
    const sent = isEmpty(funds) ? undefined : denominationOf(funds);
    const content = [bytes(1, textOf(from)), bytes(2, textOf(to)), bytes(3, data.subarray(end))];
    // Funds are field 5 and are added after field 3, so the fields stay in ascending order.
    if (sent) content.push(coin(5, sent.unit, toNumber(amount)));
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId },
      feeDenom: denominationOf(feeCoin).unit,
      body: concatBytes(
        message('/cosmwasm.wasm.v1.MsgExecuteContract', ...content),
        bytes(2, textOf(memoField)),
      ),
      screen: [
        'Contract call',
        textOf(to),
        ...(sent ? [`with ${amountText(toNumber(amount), sent.name)}`] : []),
      ],
    });
  },
});

/** Decimals, length and text of the symbol (7), contract (44), then the maker's signature, or zeros. */
const TOKEN = 1 + 1 + 7 + 44;

const tokenTransfer = (chainId: string): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    // There are three addresses here: the message goes to the contract, while the recipient of the
    // tokens is named inside the call.
    const widths = [KEY, ADDRESS, ADDRESS, ADDRESS, NUMBER, DENOMINATION, NUMBER, NUMBER, NUMBER, NUMBER];
    const all = [...widths, FLAG, MEMO, TOKEN, 72];
    // With the token and 72 bytes for the signature, the fixed fields take 607 bytes. The call
    // follows.
    const end = all.reduce((sum, width) => sum + width, 0);
    const [key, from, contract, to, amount, feeCoin, fee, gas, accountNumber, sequence, , memoField, token] =
      cutFields(data.subarray(0, end), ...all);
    // The first two bytes are the decimals and the symbol's length. With a length of 4, bytes 2 to
    // 5 are the symbol.
    const [decimals = 0, length = 0] = token ?? [];
    const symbol = new TextDecoder().decode(token?.subarray(2, 2 + length));
    const call = data.subarray(end);
    const { transfer } = JSON.parse(new TextDecoder().decode(call));
    // The screen shows the fixed fields, but the contract acts on the JSON, so both must name the
    // same recipient and amount. The JSON has the amount as text, hence `BigInt`.
    if (transfer.recipient !== textOf(to) || BigInt(transfer.amount) !== toNumber(amount))
      throw new Error('What is shown is not what is called');
    const content = [bytes(1, textOf(from)), bytes(2, textOf(contract)), bytes(3, call)];
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId },
      feeDenom: denominationOf(feeCoin).unit,
      body: concatBytes(
        message('/cosmwasm.wasm.v1.MsgExecuteContract', ...content),
        bytes(2, textOf(memoField)),
      ),
      screen: [
        `${formatUnits(toNumber(amount), decimals).replace(/\.0$/, '')} ${symbol}`,
        `to ${textOf(to)}`,
      ],
    });
  },
});

/** All other transactions: the body arrives in segments, and the card signs it without showing it. */
const blind = (chainId: string): Program => ({
  argument: () => undefined,
  more(body, { argument }) {
    const [path, data] = splitAtPath(argument);
    const [key, fee, gas, accountNumber, sequence, feeCoin, length] = cutFields(
      data,
      ...[KEY, NUMBER, NUMBER, NUMBER, NUMBER, DENOMINATION, 4],
    );
    // The argument has the body's full length, and nothing is signed until that much has arrived.
    if (body.length < toNumber(length)) return undefined;
    const feeDenom = denominationOf(feeCoin).unit;
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId, feeDenom, body },
      screen: ['Unreadable request'],
    });
  },
});

/**
 * The suffix keeps the names apart when the sets are merged: "TRANSFER" and "TRANSFER_TEST" run
 * the same code with another chain ID, which `signDirect` receives.
 */
const programsOf = (suffix: string, chainId: string): Programs => ({
  [`TRANSFER${suffix}`]: payment(chainId),
  [`DELEGATE${suffix}`]: staking(chainId, 'MsgDelegate', 'Stake'),
  [`UNDELEGATE${suffix}`]: staking(chainId, 'MsgUndelegate', 'Unstake'),
  [`WITHDRAW${suffix}`]: withdrawal(chainId),
  [`SMART${suffix}`]: contractCall(chainId),
  [`CW20${suffix}`]: tokenTransfer(chainId),
  [`BLIND${suffix}`]: blind(chainId),
});

export const programs: Programs = {
  ...programsOf('', 'phoenix-1'),
  ...programsOf('_CLASSIC', 'columbus-5'),
  ...programsOf('_TEST', 'pisco-1'),
};
