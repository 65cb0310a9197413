/*
 * Asks again whenever the coin or the address changes, and keeps the latest answer in state.
 */
import { useState } from 'react';
import { ContractUtils } from '@/chains/ethereum/contractUtils';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswerEffect } from '@/utils/hooks/useAnswerEffect';

/** Whether the recipient is a contract. Only EVM chains tell. */
export function useCheckContractAddressUseCase({
  coinType,
  toAddress,
}: {
  coinType: CoinType;
  toAddress: string;
}) {
  const [isToContractAddress, setIsToContractAddress] = useState(false);
  useAnswerEffect(
    {
      ask() {
        // Without this, the answer for the previous address would stand until the new one comes.
        setIsToContractAddress(false);
        return ContractUtils.isContractAddress(coinType, toAddress);
      },
      onAnswer: setIsToContractAddress,
      // A failed lookup leaves false, which can therefore also mean "not known".
      onError: () => {},
    },
    [coinType, toAddress],
  );
  return { isToContractAddress };
}
