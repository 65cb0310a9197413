import { useEffect, useState } from 'react';
import { ContractUtils } from '@/chains/ethereum/contractUtils';
import type { CoinType } from '@/coins/coinType.table';

/** Whether the recipient is a contract. Only EVM chains tell. */
export function useCheckContractAddressUseCase({
  coinType,
  toAddress,
}: {
  coinType: CoinType;
  toAddress: string;
}) {
  const [isToContractAddress, setIsToContractAddress] = useState(false);
  useEffect(() => {
    let isCurrent = true;
    setIsToContractAddress(false);
    ContractUtils.isContractAddress(coinType, toAddress).then(isContract => {
      if (isCurrent) setIsToContractAddress(isContract);
    });
    return () => {
      isCurrent = false;
    };
  }, [coinType, toAddress]);
  return { isToContractAddress };
}
