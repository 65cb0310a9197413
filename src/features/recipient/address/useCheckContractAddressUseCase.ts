import { ContractUtils } from '@/chains/ethereum/contractUtils';
import { getMainCoin } from '@/coins/coinType';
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
  const mainCoin = getMainCoin(coinType);
  // The answer doesn't depend on the letters of the checksum.
  const address = toAddress.toLowerCase();
  const { data: isToContractAddress = false, isAwaited } = useCheck(
    async () => requireAnswer(await ContractUtils.isContractAddress(mainCoin, address), 'is it a contract?'),
    ['contract', mainCoin, address],
  );
  return { isToContractAddress, isAwaited };
}
