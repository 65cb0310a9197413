/*
 * Answers a dApp that wants to move its session to another EVM chain. `handle` sorts the request:
 * it approves it, refuses it, or keeps it as `wish`, which opens the alert. The user's reply goes
 * through `answer`, and a yes continues in `accept`, which finds addresses for the new chain and
 * calls `connect` with the old chains plus this one. The caller has to render `element`, since
 * both the alert and the network choice are shown there.
 */
import type { WalletKitTypes } from '@reown/walletkit';
import { useRef, useState } from 'react';
import { hasSameKeys } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { parseChainId } from '@/coins/evmChains';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { useChooseNetwork } from '@/features/dapp/browser/account/useChooseNetwork';
import { tooManyRequests } from '@/features/requests/foreignRequest';
import type { Patience } from '@/features/requests/patience';
import { getCoinTypeByChainId } from '@/services/coins/evmNetworks';
import { getWalletKitClient } from '@/services/walletConnect/walletKitClient';
import { findObstacleOfCard } from '@/services/wallets/canHold';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useWalletConnectConnectedWallets } from '@/state/walletConnect';
import { Alert } from '@/ui/alert/Alert';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { messageOf } from '@/utils/texts';
import { useHasOwnAddresses } from '../connect/addressItems';
import { useConnectWalletConnectUseCase } from '../connect/useConnectWalletConnectUseCase';
import { useIsMCard, useWalletConnectSupportedChains } from '../connect/useWalletConnectSupportedChains';

/**
 * Reads the store at the moment of the call, not of the render, so code that runs after an `await`
 * gets the card that is current by then.
 */
const currentCardId = () => requireCurrentCardId(getStore().getState(), 'useHandleSwitchChainEvent');

/** Handles "wallet_switchEthereumChain". Only asks the user if the chain isn't part of the session yet. */
export function useHandleSwitchChainEvent(
  setErrorMessage: (message: string) => void,
  onSwitched: () => void,
  patience: Patience,
) {
  const { t } = useTranslation();
  const connectedWallets = useWalletConnectConnectedWallets();
  const { supportedCoinTypes } = useWalletConnectSupportedChains();
  const isMCard = useIsMCard();
  const isInWallet = useHasOwnAddresses();
  const { connect } = useConnectWalletConnectUseCase();
  const [wish, setWish] = useState<{ id: number; coinType: CoinType }>();
  // A ref, because a second tap can arrive before the render that closes the alert. Both taps
  // would still see the same `wish`, but the ref has already changed.
  const isAnswered = useRef(false);
  // The callback has nothing to do, as `accept` waits for `choose` and then looks up the address
  // itself.
  const network = useChooseNetwork(() => {});

  // A reply that can't be delivered is only logged. So `refuse` can be awaited inside a `catch`
  // block without a rejected reply causing a new error.
  const noteFailure = (error: unknown) => console.warn('useHandleSwitchChainEvent >>>', error);
  const refuse = (id: number, message: string) =>
    getWalletKitClient().rejectRequest(id, message).catch(noteFailure);
  // Counts as a refusal for `patience`. `refuse` doesn't count, so whoever wants that has to note
  // it as well.
  const refuseChain = (id: number, chainId: number) => {
    getWalletKitClient().rejectChain(id, chainId).catch(noteFailure);
    patience.noteRefusal();
  };

  const handle = ({ id, params }: WalletKitTypes.SessionRequest): void => {
    // `String` also covers a request without parameters, so the parser gets a string in any case.
    // "0x38" gives 56.
    const chainId = parseChainId(String(params.request.params?.[0]?.chainId));
    const coinType = getCoinTypeByChainId(chainId);
    // A chain whose list of addresses is empty doesn't count as part of the session.
    const isAllowed = !!coinType && !!connectedWallets[coinType]?.length;
    // After too many rejections, the alert no longer opens, so that the user can disconnect.
    if (patience.isOver && !isAllowed) {
      void refuse(id, tooManyRequests().message);
      return;
    }
    // Comes before the check of the session, so a chain that isn't supported is refused even if
    // the session has addresses for it.
    if (!coinType || !supportedCoinTypes.includes(coinType)) {
      refuseChain(id, chainId);
      // Only a network that the wallet doesn't know can be added, and not to the M card.
      if (isMCard) setErrorMessage(t('WC2_0_error_cardChains'));
      else setErrorMessage(t(coinType ? 'WC2_0_error_chains' : 'WC2_0_error_chainOfRequest', { chainId }));
    } else if (isAllowed) getWalletKitClient().approveRequest(id, '');
    else if (findObstacleOfCard(coinType, currentCardId())) {
      refuseChain(id, chainId);
      // Says what the card needs.
      void callAddCoins([coinType]);
    } else {
      // Opens the guard for the new question. Without this, the answer to an earlier one would
      // block both buttons.
      isAnswered.current = false;
      setWish({ id, coinType });
    }
  };

  const accept = async (id: number, coinType: CoinType) => {
    try {
      // Without its coin, it has the addresses of another one with the same key.
      const alike = Object.entries(connectedWallets).find(([other]) => hasSameKeys(other, coinType))?.[1];
      // Set only if the wallet lacks the coin and the session has a chain with the same keys. In
      // the other cases the user chooses and the wallet's own addresses are used.
      const shared = isInWallet(coinType) ? undefined : alike;
      if (!shared) await network.choose(coinType);
      const filter = { cardId: currentCardId(), coinType, includeAllAddresses: false };
      const addresses = getWalletRepository().findOneByFilter(filter)?.addresses ?? [];
      // Use the same account index as on the other chains, if it exists.
      const known = (alike ?? Object.values(connectedWallets)[0])?.[0]?.index;
      // If the session uses index 1 and the wallet has 0 and 1, this takes 1. If it only has 0, it
      // takes that. An empty list gives undefined, which ends in the error below.
      const address = addresses.find(({ index }) => index === known) ?? addresses[0];
      const chosen = shared ?? (address && [address]);
      if (!chosen) throw new Error(`No address on ${coinType}`);
      // `connect` gets the complete set of chains, so the existing ones have to be passed along
      // with the new one.
      const failure = await connect({ ...connectedWallets, [coinType]: chosen });
      // `connect` can also return its failure. Throwing it leads to the same refusal as an
      // exception.
      if (failure) throw failure;
    } catch (error) {
      await refuse(id, messageOf(error));
    }
    // Outside the `try`, so it runs after a refusal too.
    onSwitched();
  };

  const answer = (isAccepted: boolean) => {
    if (!wish || isAnswered.current) return;
    isAnswered.current = true;
    // Closes the alert. The id and the coin remain available below, because this closure keeps its
    // own `wish`.
    setWish(undefined);
    if (isAccepted) {
      patience.restore();
      void accept(wish.id, wish.coinType);
    } else {
      patience.noteRefusal();
      void refuse(wish.id, 'User rejected');
    }
  };

  return {
    handle,
    /** Closes the question, because the dApp has cancelled its request. */
    withdraw: (id: number) => setWish(current => (current?.id === id ? undefined : current)),
    element: (
      <>
        <Alert
          isVisible={!!wish}
          title={t('WC2_0_title_switch', {
            chainName: wish ? CoinUiUtils.getUiChainLabelDefaultCoin(wish.coinType) : '',
          })}
          message={t('WC2_0_des_switch')}
          leftButtonText={t('cmm_reject')}
          onLeftButtonClicked={() => answer(false)}
          rightButtonText={t('cmm_allow')}
          onRightButtonClicked={() => answer(true)}
        />
        {network.element}
      </>
    ),
  };
}
