/*
 * Answers a page's request for another chain with a promise. If the wallet has an address there,
 * the switch happens at once. Otherwise the request is kept as a wish while the user is asked, and
 * it ends when an address appears, when the user declines or when the component unmounts. The
 * caller must render the returned element, or the questions never show.
 */
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { useCallback, useEffect, useState } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { useSeVersion } from '@/database/cards/cardHooks';
import { offerCoin } from '@/features/coinRecovery/coinOffers';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { DappRequestRejectedError } from '@/features/requests/foreignRequest';
import { useCheckHasAddress } from '@/services/wallets/walletHooks';
import { useCardIdV2, useQDFlowType } from '@/state/currentCard';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useShouldShowFirmwareUpdateModal } from './firmwareGate';
import { NeedRecoverAlertContainer } from './NeedRecoverAlertContainer';

/**
 * An open request. `resolve` and `reject` belong to the promise that `choose` returned.
 */
interface Wish {
  network: CoinType;
  resolve: () => void;
  reject: (error: Error) => void;
}

/**
 * Switches a page to another chain. If the wallet has no account there, offers to add one first. Rejects if
 * the user declines.
 */
export function useChooseNetwork(onChosen: (network: CoinType) => void) {
  const [wish, setWish] = useState<Wish>();
  // Separate from the wish, because the alert closes on acceptance while the wish stays open until
  // the coin has been added.
  const [isAsking, setIsAsking] = useState(false);
  const [isFirmwareOld, setIsFirmwareOld] = useState(false);
  const hasAddress = useCheckHasAddress();
  const needsFirmware = useShouldShowFirmwareUpdateModal();
  const flowType = useQDFlowType();
  const seVersion = useSeVersion(useCardIdV2() ?? '');
  const { isGuest, showRecoveredAlert } = useIsGuestUseCase();
  // Lets `choose` and `refuse` remain the same functions across renders and still see the current
  // wallet and wish.
  const latest = useLatestRef({
    wish,
    hasAddress,
    isGuest,
    showRecoveredAlert,
    onChosen,
    isOld: (network: CoinType) => needsFirmware(network, flowType, seVersion),
  });

  const refuse = useCallback(() => {
    latest.current.wish?.reject(new DappRequestRejectedError());
    setWish(undefined);
  }, [latest]);

  const choose = useCallback(
    async (network: CoinType): Promise<void> => {
      const { hasAddress, isGuest, isOld, onChosen, showRecoveredAlert } = latest.current;
      // Ends the previous wish first, since its page would otherwise wait forever once the new one
      // takes its place.
      refuse();
      if (isGuest) {
        showRecoveredAlert?.();
        throw new DappRequestRejectedError();
      }
      if (isOld(network)) {
        setIsFirmwareOld(true);
        throw new DappRequestRejectedError();
      }
      if (hasAddress(network)) return onChosen(network);
      // Stays pending until one of the effects below or `refuse` settles it.
      await new Promise<void>((resolve, reject) => {
        setWish({ network, resolve, reject });
        setIsAsking(true);
      });
    },
    [latest, refuse],
  );

  // React takes what `offerCoin` returns as the cleanup, which runs when the wish changes or ends.
  useEffect(() => (wish ? offerCoin(wish.network) : undefined), [wish]);
  // Waits for the address itself instead of the result of the alert, so a coin that is added in
  // another way fulfills the wish too.
  useEffect(() => {
    if (!wish || !hasAddress(wish.network)) return;
    setWish(undefined);
    // Runs before the promise resolves, so the page has been switched by the time it gets its
    // answer.
    latest.current.onChosen(wish.network);
    wish.resolve();
  }, [wish, hasAddress, latest]);
  useUnmountEffect(() => latest.current.wish?.reject(new DappRequestRejectedError()));

  return {
    choose,
    element: (
      <>
        <NeedRecoverAlertContainer
          mainCoinType={wish?.network ?? CoinType.ETH}
          isAlertVisible={isAsking}
          dismissAlert={() => setIsAsking(false)}
          onCanceled={refuse}
        />
        <FirmwareUpdateRequiredAlert visible={isFirmwareOld} onDismissed={() => setIsFirmwareOld(false)} />
      </>
    ),
  };
}
