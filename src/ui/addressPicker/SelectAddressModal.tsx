/** For forms that only know a coin type. Those that have its wallet at hand use `SelectAddressModalContainer`. */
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

/** Lets a person choose one of the current card's addresses of a coin. Hidden ones are not offered. */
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
