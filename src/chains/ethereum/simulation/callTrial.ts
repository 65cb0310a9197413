/**
 * Has the wallet's own node try a call that is to pay somebody. Whoever has made it can have it run by a contract that was
 * once allowed to take something else, or that keeps something for the payer.
 */
import * as v from 'valibot';
import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { type Read, readAnswer } from '@/utils/schema';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import type { EvmRawData } from '../evmRawData';
import { getEthersProvider } from '../provider';
import { SimulateTxRequestMapper } from './simulateTxMapper';

/** `Transfer(address,address,uint256)`, of tokens (ERC-20) and of pieces (ERC-721). */
const TRANSFER = '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';
/** `TransferSingle` and `TransferBatch` of pieces (ERC-1155). They name an operator first. */
const PIECES = [
  '0xc3d58168c5ae7397731d063d5bbf3d657854427343f4c083240f7aacaa2d0f62',
  '0x4a39dc06d4c0dbc64b70af90fd698a233a518aa5d07e595d983b8c0526c8f7fb',
];
/** `Withdrawal(address,uint256)`: most wrapped coins tell nothing else when they are turned back. */
const WITHDRAWAL = '0x7fcf532c15f0a6db0bd6d0e038bea71d30d808c7d98cb3bf7268a95bf5081b65';

/** Networks tell of their own coin like of a token: by EIP-7708, and on zkSync. */
const OWN_COINS = [
  '0xfffffffffffffffffffffffffffffffffffffffe',
  '0x000000000000000000000000000000000000800a',
];

const hex = (form: RegExp) => v.pipe(v.string(), v.toLowerCase(), v.regex(form));
const event = v.object({
  address: hex(/^0x[\da-f]{40}$/),
  topics: v.array(hex(/^0x[\da-f]{64}$/)),
  data: hex(/^0x[\da-f]*$/),
});
type Event = Read<typeof event>;
const answer = v.tuple([
  v.object({
    calls: v.tuple([
      v.variant('status', [
        v.object({ status: v.literal('0x1'), logs: v.array(event) }),
        v.object({ status: v.literal('0x0') }),
      ]),
    ]),
  }),
]);

const LONGEST_MS = 10 * SECOND;

/** Undefined if the node doesn't tell. Some don't know the method. */
async function tryCall(rawData: EvmRawData) {
  const { coinType } = rawData;
  try {
    const { from, to, data, value } = SimulateTxRequestMapper.mapBaseEvmRawData(coinType, rawData);
    const blocks = { blockStateCalls: [{ calls: [{ from, to, data, value }] }] };
    const told = getEthersProvider(coinType).send('eth_simulateV1', [blocks, 'latest']);
    const [{ calls }] = readAnswer(answer, await timeout(told, LONGEST_MS), 'eth_simulateV1');
    return calls[0];
  } catch (error) {
    console.log('tryCall >>> error=', error);
    return undefined;
  }
}

/** Topics and data alike, as contracts differ in what they index. */
const toWords = ({ topics, data }: Event): string[] =>
  [...topics.slice(1), ...(data.match(/[\da-f]{64}/g) ?? [])].map(word => word.slice(-64));

/** Tokens that earn interest count shares, and round: they can tell so many of their smallest units more than were taken. */
const MOST_ROUNDED = 2;

/** What a call is to pay. */
interface Price {
  coinType: CoinType;
  /** The most of a token, in its smallest unit. How much of the network's own coin leaves is in the call itself. */
  units: BigNumber.Value;
}

/**
 * What is wrong with a call that is to pay this price: nothing is paid, or more, or something else leaves, too. Undefined if
 * all is right, or if the node doesn't tell. Whether the call fails is for the estimate of its fee to say: the node that answers
 * here may be a block behind, and not know the allowance that was given just before.
 */
export async function findMispayment(rawData: EvmRawData, price: Price): Promise<string | undefined> {
  const outcome = await tryCall(rawData);
  if (outcome?.status !== '0x1') return undefined;
  const payer = rawData.fromAddress.slice(2).toLowerCase();
  const isPayer = (word = '') => word.endsWith(payer);
  const token = isToken(price.coinType) ? getTokenAddress(price.coinType).toLowerCase() : '';

  // Less what arrives: some tokens take their tax from the buyer. Not of the payment itself: with
  // some tokens, all interest arrives at the same time, which can be more.
  const leaving = new Map<string, bigint>();
  let turnedBack = 0n;
  for (const event of outcome.logs) {
    const { address, topics } = event;
    const [kind = ''] = topics;
    const [first, second = '0', third = '0'] = toWords(event);
    const isPiece = kind === TRANSFER && topics.length === 4;
    if ((isPiece && isPayer(first)) || (PIECES.includes(kind) && isPayer(second)))
      return `a piece of ${address} leaves`;
    if (kind === TRANSFER && !isPiece && !OWN_COINS.includes(address)) {
      const sign = BigInt(isPayer(first)) - BigInt(isPayer(second) && address !== token);
      leaving.set(address, (leaving.get(address) ?? 0n) + sign * BigInt(`0x${third}`));
    }
    if (kind === WITHDRAWAL && address === token && isPayer(first)) turnedBack += BigInt(`0x${second}`);
  }

  const other = [...leaving].find(([contract, units]) => contract !== token && units > 0n);
  if (other) return `${other[1]} of ${other[0]} leave`;
  if (!token) return Number(rawData.amount) > 0 ? undefined : 'nothing is paid';
  const paid = leaving.get(token) || turnedBack;
  if (paid <= 0n) return 'nothing is paid';
  return new BigNumber(String(paid)).minus(MOST_ROUNDED).gt(price.units)
    ? `${paid} of ${token} leave`
    : undefined;
}
