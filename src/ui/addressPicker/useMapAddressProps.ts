/*
 * Turns an address into a row with its name and its worth in the user's currency. The hook works
 * out one rate for the coin, and the function it returns applies that rate to whichever address it
 * is given.
 */
import { useCallback } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { convertToFiatPrice } from '@/utils/amounts';
import { type AddressProps, AddressPropsMapper, type ChosenAddress } from './addressProps';

export interface PricedCoin {
  coinType: CoinType;
  usdRate?: string;
  usdRateStatus?: UsdRateStatus;
  symbol: string;
}

/** Returns a function that converts an address to a row. It only changes when the price does. */
export function useMapAddressProps({
  coinType,
  usdRate,
  usdRateStatus,
  symbol = '',
}: Partial<PricedCoin> = {}): (entity: Omit<ChosenAddress, 'index'>) => AddressProps {
  const fiatRate = useFiatRate();
  const hasNoPrice = usdRateStatus === UsdRateStatus.NotSupported;
  // Without a market price there is no rate, even if a `usdRate` is present, so `fiatBalance`
  // stays undefined.
  const rate = hasNoPrice ? undefined : convertToFiatPrice(usdRate, fiatRate);
  // Callers use this function as a dependency of their own memos.
  return useCallback(
    entity => ({
      ...AddressPropsMapper.mapFromAddressEntity(entity, rate, symbol),
      hasNoPrice,
      name: coinType && CoinUtils.getAddressName(coinType, entity.label),
    }),
    [coinType, rate, hasNoPrice, symbol],
  );
}
