/** For components that show one address and only know its text. */
import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { ObjectUtils } from '@/utils/objects';
import type { AddressProps } from './addressProps';
import { useMapAddressProps } from './useMapAddressProps';

/** One address of the current card as a row, hidden or not; nothing while either argument is missing. */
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
