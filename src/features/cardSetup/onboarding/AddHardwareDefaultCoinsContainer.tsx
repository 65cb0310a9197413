/*
 * Supplies the function that ends a set-up: it stores the connected card, then leaves for the
 * wallet. The ref starts with a function that throws, and the container replaces it once mounted,
 * so the container must be drawn before the ref is called. Two kinds of errors end in an alert
 * here; others reach the caller.
 */
import { disconnectIdleCard } from 'card/connection/cardConnection';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { useResetAndNavigateToWallet, useRootNavigation } from '@/features/navigation/hooks';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import {
  AlreadyOnboardedAlert,
  tellAlreadyOnboarded,
  useShowAlreadyOnboardedAlertRef,
} from './AlreadyOnboardedAlert';
import { useOtherWalletAlert } from './OtherWalletAlert';
import { onboardConnectedCard } from './onboardConnectedCard';

type AddHardwareDefaultCoins = typeof onboardConnectedCard;

const notDrawn: AddHardwareDefaultCoins = async () => {
  throw new Error('useAddHardwareDefaultCoinsRef >>> no AddHardwareDefaultCoinsContainer is drawn');
};

/** Completes the set-up once it is passed to an `AddHardwareDefaultCoinsContainer`. */
export const useAddHardwareDefaultCoinsRef = () => useRef(notDrawn);

interface Props {
  addHardwareDefaultCoinsRef: RefObject<AddHardwareDefaultCoins>;
}

/** The last step of every set-up: adds the default coins and opens the wallet. */
export function AddHardwareDefaultCoinsContainer({ addHardwareDefaultCoinsRef }: Props) {
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const showAlreadyOnboarded = useShowAlreadyOnboardedAlertRef();
  const otherWallet = useOtherWalletAlert(() => {
    goToWallet();
    void disconnectIdleCard();
  });
  // `tell` is a new function at each render. Behind a ref, it doesn't make the effect below run
  // again.
  const tell = useLatestRef(otherWallet.tell);

  // Layout effects run before the passive effects of the same commit, so those can already call
  // the ref.
  useLayoutEffect(() => {
    addHardwareDefaultCoinsRef.current = async phrase => {
      try {
        await onboardConnectedCard(phrase);
      } catch (error) {
        // The promise resolves once an alert takes over, so resolving doesn't prove that the card
        // was stored. `CardOfKnownSetError` extends `CardAlreadyOnboardedError` and therefore
        // stops at the first check.
        if (tellAlreadyOnboarded(showAlreadyOnboarded, error) || tell.current(error)) return;
        throw error;
      }
      // Let the card session end first: leaving its screen would cancel it.
      setTimeout(() => {
        goToWallet();
        void disconnectIdleCard();
      });
    };
  }, [addHardwareDefaultCoinsRef, goToWallet, showAlreadyOnboarded, tell]);

  return (
    <>
      <AlreadyOnboardedAlert navigation={navigation} showAlertRef={showAlreadyOnboarded} />
      {otherWallet.alert}
    </>
  );
}
