/** Behind the path: key (33), two addresses (64 each), what moves, fee, gas, account, sequence (8 each), and the memo. */
import { concatBytes } from '@noble/hashes/utils.js';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { bytes, coin, message, signDirect, textOf } from './cosmosTransaction';
import { cutFields, toNumber } from './fields';
import type { Program } from './program';
import type { Programs } from './programs';

interface Chain {
  chainId: string;
  denom: string;
  symbol: string;
  decimals: number;
}

/**
 * Does what all messages have in common: cuts the fields, lets `read` turn them into the message's
 * content and the screen's lines, and passes the result to `signDirect`.
 */
const program = (
  { chainId, denom, symbol, decimals }: Chain,
  movesAmount: boolean,
  url: string,
  read: (parts: { first: string; second: string; amount: bigint; shown: string }) => {
    content: Uint8Array[];
    screen: string[];
  },
): Program => ({
  argument(argument) {
    const [path, data] = splitAtPath(argument);
    // The fixed part has 201 bytes with an amount and 193 without. Whatever follows is the memo,
    // which may be empty.
    const widths = [33, 64, 64, ...Array<number>(movesAmount ? 5 : 4).fill(8)];
    const end = widths.reduce((sum, width) => sum + width, 0);
    const fields = cutFields(data.subarray(0, end), ...widths);
    const memo = new TextDecoder().decode(data.subarray(end));
    const [key, first, second] = fields;
    // Read from the end, because the amount comes first and is missing in some messages. The last
    // four keep their places this way, and `moved` is undefined if there are only four.
    const [sequence, accountNumber, gas, fee, moved] = fields.slice(3).reverse();
    const amount = toNumber(moved);
    // With six decimals, 1500000 becomes 1.5 ATOM.
    const shown = `${formatUnits(amount, decimals).replace(/\.0$/, '')} ${symbol}`;
    const { content, screen } = read({ first: textOf(first), second: textOf(second), amount, shown });
    // The memo is signed as field 2 of the body, behind the message, and gets a line on the screen
    // unless it is empty.
    return signDirect({
      ...{ path, key, fee, gas, accountNumber, sequence, chainId },
      feeDenom: denom,
      body: concatBytes(message(url, ...content), bytes(2, memo)),
      screen: [...screen, ...(memo ? [`memo ${memo}`] : [])],
    });
  },
});

/**
 * Also for other chains: denomination, symbol, decimals and chain ID all come from `chain`. The
 * fields are sender, recipient and amount, and only the last two are displayed.
 */
export const transferOf = (chain: Chain): Program =>
  program(chain, true, '/cosmos.bank.v1beta1.MsgSend', ({ first, second, amount, shown }) => ({
    content: [bytes(1, first), bytes(2, second), coin(3, chain.denom, amount)],
    screen: [shown, `to ${second}`],
  }));

const HUB: Chain = { chainId: 'cosmoshub-4', denom: 'uatom', symbol: 'ATOM', decimals: 6 };

/**
 * Both messages have the same fields, so only the type's name and the verb on the screen differ.
 * The second address is the validator.
 */
const staking = (name: string, verb: string) =>
  program(HUB, true, `/cosmos.staking.v1beta1.${name}`, ({ first, second, amount, shown }) => ({
    content: [bytes(1, first), bytes(2, second), coin(3, HUB.denom, amount)],
    screen: [`${verb} ${shown}`, `at ${second}`],
  }));

/**
 * Withdrawing moves no stated amount, so its argument is eight bytes shorter, and its `read`
 * ignores `amount` and `shown`.
 */
export const programs: Programs = {
  SEND: transferOf(HUB),
  DELEGATE: staking('MsgDelegate', 'Stake'),
  UNDELEGATE: staking('MsgUndelegate', 'Unstake'),
  WITHDRAW: program(
    HUB,
    false,
    '/cosmos.distribution.v1beta1.MsgWithdrawDelegatorReward',
    ({ first, second }) => ({
      content: [bytes(1, first), bytes(2, second)],
      screen: ['Withdraw rewards', `from ${second}`],
    }),
  ),
};
