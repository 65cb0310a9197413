import { useCallback } from 'react';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { multiplyBNByArray } from '@/utils/decimal';
import { type AddressProps, AddressPropsMapper, type ChosenAddress } from './addressProps';

/** A function that makes a row of an address; the same one as long as the coin is worth the same. */
export function useMapAddressProps(
  usdRate = '1',
  symbol = '',
): (entity: Omit<ChosenAddress, 'index'>) => AddressProps {
  const rate = multiplyBNByArray([usdRate, useFiatRate()]);
  return useCallback(entity => AddressPropsMapper.mapFromAddressEntity(entity, rate, symbol), [rate, symbol]);
}
