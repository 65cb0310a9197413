/*
 * Shows the selected address from the receive context, together with at most one notice and the
 * address selector. Pages for single chains wrap it and pass their additions as props. Two hooks
 * take care of hidden addresses: one asks for their balances while the page is open, the other
 * compares what was hidden at first with what is hidden on closing, and reloads the addresses that
 * have become visible.
 */
import { setStringAsync } from 'expo-clipboard';
import { type ReactNode, useEffect, useRef } from 'react';
import { getMainCoin } from '@/coins/coinType';
import { LostAddressesNotice } from '@/features/coinRecovery/LostAddressesNotice';
import { useGoBack, usePopToWallet, useRouteParams } from '@/features/navigation/hooks';
import { LostWalletNotice } from '@/features/recipient/address/LostWalletNotice';
import { useLostOwner } from '@/features/recipient/address/useLostOwner';
import { CoinUtils } from '@/services/coins/coinUtils';
import { refreshHidden } from '@/services/refresh/freshBalances';
import { useLoadWalletBalances } from '@/services/refresh/loadWallets';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { getWalletService } from '@/services/wallets/walletService';
import { useTrackViewedEventOnFocusEffect } from '@/ui/hooks/screenFocus';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ClosingNetworkNotice, useClosingNetworkText } from '@/ui/status/ClosingNetworkNotice';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { HiddenAddressNotice } from './addresses/HiddenAddressNotice';
import type { AddressItemAddition } from './addresses/SelectAddressModal';
import { SelectAddressModalContainer } from './addresses/SelectAddressModalContainer';
import { ReceiveView } from './ReceiveView';
import { useReceiveContext } from './receiveContext';

interface Props {
  /** Replaces the QR code if the address can't receive anything yet. */
  addressInfoElement?: ReactNode;
  renderAddressItemAdditionalButtons?: AddressItemAddition;
  /**
   * Either this or the flag from the context is enough to disable the selection, so false can't
   * enable what the context has disabled.
   */
  disableAddressDropDown?: boolean;
}

/** The receive page that all chains share. */
export function WalletReceiveContainer({
  addressInfoElement,
  renderAddressItemAdditionalButtons,
  disableAddressDropDown = false,
}: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { wallet, selectedAddress, isAddressSelectionDisabled, addressSelectorModalRef } =
    useReceiveContext();
  const { coinType } = wallet;
  // If the user has deleted a custom network, its coin still has the name.
  const networkCoin = useOneWalletByFilter({ coinType: getMainCoin(coinType) });
  // Both hooks run on each render, even if another notice wins below, because hooks can't be
  // called conditionally.
  const isLost = !!useLostOwner(selectedAddress?.address);
  const isClosing = !!useClosingNetworkText(coinType);
  // Decides where the button for completing leads: to the previous page if set, otherwise to the
  // wallet.
  const { doneGoesBack } = useRouteParams('RECEIVE');
  const goBack = useGoBack();
  const popToWallet = usePopToWallet();
  useHiddenBalances();
  useUpdateBalancesEffect();
  useTrackViewedEventOnFocusEffect({
    eventName: ViewedEventName.RECEIVE_ADDRESS_DETAIL_VIEW,
    currentRouteName: RouteName.RECEIVE,
  });
  // The first notice that applies hides the others, so a hidden address on a closing network shows
  // just the closing notice. The chain name falls back with || so that an empty name is skipped
  // too. The toast waits for the clipboard and doesn't appear if copying fails.
  return (
    <>
      <ReceiveView
        address={selectedAddress}
        coinType={coinType}
        chainName={CoinUtils.getNetworkName(coinType) || networkCoin?.coinName || wallet.coinName}
        onCopyPressed={address => setStringAsync(address).then(() => showToast(t('cmm_copy_address')))}
        onBackPressed={goBack}
        onCompletePressed={doneGoesBack ? goBack : popToWallet}
        onAddressButtonPressed={() => addressSelectorModalRef.current?.showModal()}
        disableAddressDropDown={isAddressSelectionDisabled || disableAddressDropDown}
        addressInfoElement={addressInfoElement}
        notice={
          wallet.lacksAddresses ? (
            <LostAddressesNotice coinType={coinType} />
          ) : isLost ? (
            <LostWalletNotice address={selectedAddress?.address} />
          ) : isClosing ? (
            <ClosingNetworkNotice coinType={coinType} />
          ) : (
            selectedAddress?.hidden && <HiddenAddressNotice address={selectedAddress} />
          )
        }
      />
      <SelectAddressModalContainer renderAddressItemAdditionalButtons={renderAddressItemAdditionalButtons} />
    </>
  );
}

/** An address that holds something can always be shown again, but no other page asks for the balance of hidden ones. */
function useHiddenBalances(): void {
  const { cardId, coinType, addresses } = useReceiveContext().wallet;
  // The addresses are left out of the dependencies on purpose of the request: it belongs to a card
  // and a coin, not to each change of visibility on this page.
  useAnswer(() => {
    const hidden = addresses.filter(({ hidden }) => hidden).map(({ address }) => address);
    // With 0xa shown and 0xb hidden, just 0xb is requested; with nothing hidden there is no
    // request.
    return hidden.length ? refreshHidden(cardId, { coinType, addresses: hidden }) : undefined;
  }, [cardId, coinType]);
}

/** If hidden addresses were shown again here, they are refreshed on closing, also for the tokens of the network. */
function useUpdateBalancesEffect(): void {
  const { wallet } = useReceiveContext();
  // The cleanup below is created early and would otherwise see the wallet as it was at that time.
  // Through the ref it reads the latest one.
  const latest = useLatestRef({ wallet, loadBalances: useLoadWalletBalances() });
  // useRef keeps the value of the first render and ignores the later ones. An address that was
  // visible at first, then hidden and shown again here, is therefore not in this list.
  const hiddenAtFirst = useRef(wallet.addresses.filter(({ hidden }) => hidden).map(({ address }) => address));
  // The effect does nothing but return its cleanup, which runs on unmount as long as the ref
  // object stays the same.
  useEffect(
    () => () => {
      const { wallet, loadBalances } = latest.current;
      const { cardId, coinType, addresses } = wallet;
      // If 0xa and 0xb were hidden at first and 0xb is visible now, the result is 0xb. An address
      // added on this page isn't included, as it wasn't hidden at first.
      const shown = addresses
        .filter(({ address, hidden }) => !hidden && hiddenAtFirst.current.includes(address))
        .map(({ address }) => address);
      if (!shown.length || !cardId) return;
      const filter = { cardId, sameNetworkCoinType: coinType, filterAddresses: shown };
      // The wallets are queried at this point, after all changes on the page. A cleanup can't wait
      // for a promise, so the loading goes on by itself.
      void loadBalances(getWalletService().queryWalletsByFilter(filter));
    },
    [latest],
  );
}
