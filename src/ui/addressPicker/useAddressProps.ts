/** For components that only know an address as a string. */
import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { ObjectUtils } from '@/utils/objects';
import type { AddressProps } from './addressProps';
import { useMapAddressProps } from './useMapAddressProps';

/** An address of the current card as a row, even if it is hidden. Undefined without both arguments. */
export function useAddressProps(coinType?: CoinType, address?: string): AddressProps | undefined {
  const wallet = useOneWalletByFilter({ coinType, address });
  const toRow = useMapAddressProps(wallet);
  return useMemo(() => {
    if (!coinType || !address) return undefined;
    const { addresses } = ObjectUtils.checkNotNull(wallet, 'useAddressProps >>> wallet entity not found');
    const entity = addresses.find(one => one.address === address);
    return toRow(ObjectUtils.checkNotNull(entity, 'useAddressProps >>> address entity not found'));
  }, [coinType, address, wallet, toRow]);
}
