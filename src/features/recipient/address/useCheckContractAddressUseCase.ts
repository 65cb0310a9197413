import { ContractUtils } from '@/chains/ethereum/contractUtils';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/utils/hooks/useTask';

/** Whether the recipient is a contract. Only works on EVM chains. */
export function useCheckContractAddressUseCase({
  coinType,
  toAddress,
}: {
  coinType: CoinType;
  toAddress: string;
}) {
  const { data: isToContractAddress, loading } = useAnswer(
    () => ContractUtils.isContractAddress(coinType, toAddress),
    [coinType, toAddress],
    { initialData: false },
  );
  return { isToContractAddress, loading };
}
