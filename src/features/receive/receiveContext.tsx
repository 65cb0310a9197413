/*
 * Holds the state of the receive page: one wallet, its addresses ready for display, and which of
 * them is selected. The provider finds the wallet by coin type and keeps only the index of the
 * selected address. The selected item is looked up in the current list, so a new balance or rate
 * reaches it without another selection. Components below the provider read all this through the
 * hook, which throws outside of it.
 */
import { createContext, type PropsWithChildren, type RefObject, use, useMemo, useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { type ModalController, useModalControllerRef } from '@/ui/modal/controllerRefs';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { convertAmountToFiat } from '@/utils/amounts';

export interface ReceiveAddressItem extends AddressEntity {
  symbol: string;
  /** Such as "Ethereum 1". */
  name: string;
  /** In the user's currency. Undefined while it is unknown. */
  fiatBalance?: string;
}

interface ReceiveContext {
  /** Including hidden addresses. */
  wallet: WalletEntity;
  addresses: ReceiveAddressItem[];
  /** Undefined if the wallet has no address. */
  selectedAddress: ReceiveAddressItem | undefined;
  setSelectedAddress: (address: Partial<Pick<ReceiveAddressItem, 'index'>>) => void;
  /** Whether the page was opened for one specific address. */
  isAddressSelectionDisabled: boolean;
  addressSelectorModalRef: RefObject<ModalController | undefined>;
}

const Context = createContext<ReceiveContext | undefined>(undefined);

export function useReceiveContext(): ReceiveContext {
  const context = use(Context);
  if (!context) throw new Error('useReceiveContext must be used within a ReceiveContextProvider');
  return context;
}

interface Props extends PropsWithChildren {
  coinType: CoinType;
  initialAddressEntity?: AddressEntity;
}

export function ReceiveContextProvider({ coinType, initialAddressEntity, children }: Props) {
  const wallet = useOneWalletByFilter({ coinType });
  if (!wallet) throw new Error(`ReceiveContextProvider: wallet not found for coinType ${coinType}`);
  const fiatRate = useFiatRate();
  // An index, since positions can change. Hidden addresses aren't selected by default.
  const [selectedIndex, setSelectedIndex] = useState(
    () =>
      (initialAddressEntity ?? wallet.addresses.find(({ hidden }) => !hidden) ?? wallet.addresses[0])
        ?.index ?? 0,
  );
  const addressSelectorModalRef = useModalControllerRef();
  // Follows the prop on each render, whereas the selected index takes it at the first render only.
  // A later change of the prop doesn't move the selection.
  const isAddressSelectionDisabled = !!initialAddressEntity;
  const context = useMemo(() => {
    const { symbol, usdRate, usdRateStatus } = wallet;
    const addresses = wallet.addresses.map(entity => ({
      ...entity,
      symbol,
      name: CoinUtils.getAddressName(coinType, entity.label),
      fiatBalance:
        usdRateStatus === UsdRateStatus.NotSupported
          ? undefined
          : convertAmountToFiat(entity.balance, usdRate, fiatRate),
    }));
    // An index that no address has falls back to the first of the list, hidden or not. Only an
    // empty list leaves the selection undefined.
    return {
      wallet,
      addresses,
      selectedAddress: addresses.find(({ index }) => index === selectedIndex) ?? addresses[0],
      // A missing index means index 0, not the first address. With the indexes 3 and 5, 0 would
      // match none, and the fallback above would select 3 if it stands first.
      setSelectedAddress: ({ index = 0 }: { index?: number }) => setSelectedIndex(index),
      isAddressSelectionDisabled,
      addressSelectorModalRef,
    };
  }, [coinType, wallet, fiatRate, selectedIndex, isAddressSelectionDisabled, addressSelectorModalRef]);
  return <Context value={context}>{children}</Context>;
}
