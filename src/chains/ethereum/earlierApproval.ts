/** The last approval for a token that this phone has sent before another one. What it leaves is only known once it is in a block. */
import type { TransactionReceipt } from 'ethers';
import { getMainCoin, getTokenType } from '@/coins/coinType';
import { signedPayments } from '@/services/payments/signedPayments';
import { isSameText } from '@/utils/texts';
import { ERC20DecodeUtils, isErc20Approve } from './erc20';
import type { EvmRawData } from './evmRawData';
import { getErc20Contract } from './tokenContract';

const getToken = ({ coinType, toAddress }: EvmRawData) =>
  getErc20Contract(getTokenType(getMainCoin(coinType), toAddress));

export const readAllowance = (rawData: EvmRawData, spender: string): Promise<bigint> =>
  getToken(rawData).getFunction('allowance').staticCall(rawData.fromAddress, spender);

export function findEarlierApproval({
  coinType,
  fromAddress,
  toAddress,
  data,
}: EvmRawData): string | undefined {
  if (!isErc20Approve(data)) return undefined;
  const waiting = signedPayments.findWaiting({ mainCoinType: getMainCoin(coinType), fromAddress });
  return waiting.findLast(({ recipient }) => isSameText(recipient, toAddress))?.txId;
}

/** Whether the earlier approval, by its receipt, allows exactly what this one would, and nothing of it was taken since. */
export async function isAllowedAlready(
  rawData: EvmRawData,
  { logs }: Pick<TransactionReceipt, 'logs'>,
): Promise<boolean> {
  const { spender, value } = ERC20DecodeUtils.decodeErc20Approve(rawData.data ?? '');
  const isGiven = logs.some(log => {
    const event = getToken(rawData).interface.parseLog(log);
    return event?.name === 'Approval' && isSameText(event.args.spender, spender);
  });
  return isGiven && (await readAllowance(rawData, spender)) === BigInt(value);
}
