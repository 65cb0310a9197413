/*
 * Puts the network chips above the addresses of the selected chains and connects both to the
 * parent's callbacks. It holds no selection itself. Its own part is the guest rule: a guest who
 * wants to add a coin gets an alert instead.
 */
import type { CoinType } from '@/coins/coinType.table';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import type { ConnectedWallets } from '@/state/walletConnect';
import type { ConnectableCoinType } from '../pairing/proposal';
import { WalletConnectNetworkChipGroupContainer } from './networkChips';
import { WalletConnectMultipleAddressesSelector } from './WalletConnectMultipleAddressesSelector';

interface Props {
  toggle: (coinType: CoinType) => void;
  selectedWallets: ConnectedWallets;
  connectableCoinTypes: readonly ConnectableCoinType[];
  /**
   * Only ever called with true here; closing is up to the modal.
   */
  setSelectAddressModalVisible: (visible: boolean) => void;
  activateCoins: (coinTypes: readonly CoinType[]) => void;
}

export function WalletConnectNetworkSelectorV2(props: Props) {
  const { selectedWallets, connectableCoinTypes } = props;
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  return (
    <>
      <WalletConnectNetworkChipGroupContainer
        selectedWallets={selectedWallets}
        connectableCoinTypes={connectableCoinTypes}
        onPressNetworkChip={props.toggle}
      />
      <WalletConnectMultipleAddressesSelector
        selectedWallets={selectedWallets}
        onPressEditButton={() => props.setSelectAddressModalVisible(true)}
        onPressAddCoin={coinType => {
          // A guest never reaches `activateCoins`. The alert function is optional, and nothing
          // happens if it is absent. Otherwise the single chain is wrapped in a list, as the
          // callback expects.
          if (isGuest) showRecoveredAlert?.();
          else props.activateCoins([coinType]);
        }}
      />
    </>
  );
}
