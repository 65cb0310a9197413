import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { convertToFiatPrice } from '@/utils/amounts';
import { type AddressProps, AddressPropsMapper, type ChosenAddress } from './addressProps';

export interface PricedCoin {
  coinType: CoinType;
  usdRate?: string;
  symbol: string;
}

/** Returns a function that converts an address to a row. It only changes when the price does. */
export function useMapAddressProps({
  coinType,
  usdRate,
  symbol = '',
}: Partial<PricedCoin> = {}): (entity: Omit<ChosenAddress, 'index'>) => AddressProps {
  const rate = convertToFiatPrice(usdRate, useFiatRate());
  return useCallback(
    entity => ({
      ...AddressPropsMapper.mapFromAddressEntity(entity, rate, symbol),
      name: coinType && CoinUtils.getAddressName(coinType, entity.label),
    }),
    [coinType, rate, symbol],
  );
}
