/** The contract of USDT on Ethereum refuses to change an allowance: the old one has to end before there can be a new one. */
import { getTokenType, isSameCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { readAllowance } from './earlierApproval';
import { ERC20DecodeUtils, ERC20EncodeUtils, isErc20Approve } from './erc20';
import type { EvmRawData } from './evmRawData';

const readApproval = ({ coinType, toAddress, data = '' }: EvmRawData) =>
  isErc20Approve(data) && isSameCoinType(getTokenType(coinType, toAddress), CoinType.ETH_USDT)
    ? ERC20DecodeUtils.decodeErc20Approve(data)
    : undefined;

export const isEndOfUsdtAllowance = (rawData: EvmRawData): boolean =>
  Number(readApproval(rawData)?.value) === 0;

/** What must be signed before this approval: the end of any other for the same spender, a larger one too. */
export async function findEndOfUsdtAllowance(rawData: EvmRawData): Promise<EvmRawData | undefined> {
  const approval = readApproval(rawData);
  if (!approval || isEndOfUsdtAllowance(rawData)) return undefined;
  const { spender } = approval;
  const allowance = await readAllowance(rawData, spender);
  return allowance ? { ...rawData, data: ERC20EncodeUtils.encodeApprove(spender, '0') } : undefined;
}
