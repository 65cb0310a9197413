/** For forms that only know the coin type. If you have the wallet, use `SelectAddressModalContainer`. */
import type { RefObject } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { PreselectAddressStrategy } from './AddressListModal';
import { type AddressPickerProps, SelectAddressModalContainer } from './SelectAddressModalContainer';

interface Props extends AddressPickerProps {
  coinType: CoinType;
  /** Receives a function that opens the sheet. */
  showModalRef?: RefObject<(() => void) | undefined>;
}

/** Selects one of the current card's visible addresses of a coin. */
export function SelectAddressModal({ coinType, showModalRef, ...picker }: Props) {
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  return (
    <SelectAddressModalContainer
      {...picker}
      wallet={wallet}
      showAddressSelectorModalRef={showModalRef}
      titleI18nKey="select_wallet_address"
      preselectAddressStrategy={PreselectAddressStrategy.FirstAddress}
    />
  );
}
