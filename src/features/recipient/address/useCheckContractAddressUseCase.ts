import { ContractUtils } from '@/chains/ethereum/contractUtils';
import type { CoinType } from '@/coins/coinType.table';
import { requireAnswer } from '@/services/http/unanswered';
import { useCheck } from './useCheck';

/** Whether the recipient is a contract. Only works on EVM chains. */
export function useCheckContractAddressUseCase({
  coinType,
  toAddress,
}: {
  coinType: CoinType;
  toAddress: string;
}) {
  const { data: isToContractAddress = false, isAwaited } = useCheck(
    async () =>
      requireAnswer(await ContractUtils.isContractAddress(coinType, toAddress), 'is it a contract?'),
    [coinType, toAddress],
  );
  return { isToContractAddress, isAwaited };
}
