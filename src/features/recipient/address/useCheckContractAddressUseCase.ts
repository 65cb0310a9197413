import { ContractUtils } from '@/chains/ethereum/contractUtils';
import type { CoinType } from '@/coins/coinType.table';
import { useCheck } from './useCheck';

/** Whether the recipient is a contract. Only works on EVM chains. */
export function useCheckContractAddressUseCase({
  coinType,
  toAddress,
}: {
  coinType: CoinType;
  toAddress: string;
}) {
  const { data: isToContractAddress = false, isAwaited } = useCheck(async () => {
    const isContract = await ContractUtils.isContractAddress(coinType, toAddress);
    if (isContract === undefined) throw new Error('useCheckContractAddressUseCase >>> no answer');
    return isContract;
  }, [coinType, toAddress]);
  return { isToContractAddress, isAwaited };
}
