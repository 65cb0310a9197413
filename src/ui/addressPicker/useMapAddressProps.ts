import { useCallback } from 'react';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { convertToFiatPrice } from '@/utils/amounts';
import { type AddressProps, AddressPropsMapper, type ChosenAddress } from './addressProps';

/** A function that makes a row of an address; the same one as long as the coin is worth the same. */
export function useMapAddressProps(
  usdRate: string | undefined,
  symbol = '',
): (entity: Omit<ChosenAddress, 'index'>) => AddressProps {
  const rate = convertToFiatPrice(usdRate, useFiatRate());
  return useCallback(entity => AddressPropsMapper.mapFromAddressEntity(entity, rate, symbol), [rate, symbol]);
}
