/** The last approval for a token that this phone has sent before another one. What it leaves is only known once it is in a block. */
import type { TransactionReceipt } from 'ethers';
import { getMainCoin, getTokenType } from '@/coins/coinType';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { type AbortHandle, polling } from '@/utils/polling';
import { isSameText } from '@/utils/texts';
import { DAY, SECOND } from '@/utils/time';
import type { Wallet } from '../wallet/wallet';
import { ERC20DecodeUtils, isErc20Approve } from './erc20';
import type { EvmRawData } from './evmRawData';
import { getErc20Contract } from './tokenContract';

const getToken = ({ coinType, toAddress }: EvmRawData) =>
  getErc20Contract(getTokenType(getMainCoin(coinType), toAddress));

export const readAllowance = (rawData: EvmRawData, spender: string): Promise<bigint> =>
  getToken(rawData).getFunction('allowance').staticCall(rawData.fromAddress, spender);

const readApproval = ({ data = '' }: EvmRawData) => ERC20DecodeUtils.decodeErc20Approve(data);

export function findEarlierApproval({
  coinType,
  fromAddress,
  toAddress,
  data,
}: EvmRawData): SignedPayment | undefined {
  if (!isErc20Approve(data)) return undefined;
  const waiting = signedPayments.findWaiting({ mainCoinType: getMainCoin(coinType), fromAddress });
  return waiting.findLast(({ recipient }) => isSameText(recipient, toAddress));
}

/** Until it is in a block, or can't be any more: another phone may have taken its place. */
export function waitForEarlierApproval(
  wallet: Wallet,
  rawData: EvmRawData,
  abort: AbortHandle,
): Promise<unknown> {
  const isSettled = async () => {
    const earlier = findEarlierApproval(rawData);
    const is = earlier && (await wallet.findPayment(earlier));
    return !earlier || is === 'mined' || is === 'failed';
  };
  return polling(isSettled, Boolean, { interval: SECOND, timeout: DAY }, abort);
}

/** Whether all that this approval would allow is allowed already. One that ends an allowance isn't needed without any. */
export async function isAllowed(rawData: EvmRawData): Promise<boolean> {
  const { spender, value } = readApproval(rawData);
  const allowance = await readAllowance(rawData, spender);
  return BigInt(value) ? allowance >= BigInt(value) : !allowance;
}

/** Whether the earlier approval, by its receipt, allows exactly what this one would, and nothing of it was taken since. */
export async function isAllowedBy(
  rawData: EvmRawData,
  { logs }: Pick<TransactionReceipt, 'logs'>,
): Promise<boolean> {
  const { spender, value } = readApproval(rawData);
  const isGiven = logs.some(log => {
    const event = getToken(rawData).interface.parseLog(log);
    return event?.name === 'Approval' && isSameText(event.args.spender, spender);
  });
  return isGiven && (await readAllowance(rawData, spender)) === BigInt(value);
}
