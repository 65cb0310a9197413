/*
 * Wraps the Bluetooth connection for steps that expect an empty card. When a step fails with
 * CardHasWalletError, it looks up whether this phone has an unchecked seed for the card and shows
 * one of two alerts. Their actions run through the same `executeRef` as the failed step, or
 * navigate away. Other errors go to the caller's own handler.
 */
import {
  BleCardConnectionContainer,
  type ConnectionReactions,
} from 'card/connection/BleCardConnectionContainer';
import { CardHasWalletError } from 'card/errors/cardErrors';
import { useState } from 'react';
import { OnboardMethod, requireBleRegisterTarget, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { UncheckedSeedAlert } from '../activation/UncheckedSeedAlert';
import {
  AddHardwareDefaultCoinsContainer,
  useAddHardwareDefaultCoinsRef,
} from '../onboarding/AddHardwareDefaultCoinsContainer';
import { getUncheckedSeedWords } from '../uncheckedSeed';
import { type ExecuteRef, useCardStep } from '../useCardStep';
import { OccupiedCardAlert } from './OccupiedCardAlert';
import { useOccupiedCard } from './useOccupiedCard';

interface Props extends ConnectionReactions {
  executeRef: ExecuteRef;
}

/** For steps that need an empty card. Otherwise offers to continue with its wallet or to reset it. */
export function EmptyCardConnection({ executeRef, onError, ...props }: Props) {
  // One state for both alerts, so at most one is visible; undefined hides both.
  const [found, setFound] = useState<'unchecked' | 'wallet'>();
  const addHardwareDefaultCoinsRef = useAddHardwareDefaultCoinsRef();
  const runStep = useCardStep(executeRef);
  const occupied = useOccupiedCard(executeRef);

  const showWhatIsThere = (error: unknown) => {
    if (!(error instanceof CardHasWalletError)) return onError?.(error);
    const { cardId } = requireBleRegisterTarget(getStore().getState());
    // The lookup gives a number of words, so 12 leads to 'unchecked', while no stored number leads
    // to 'wallet'.
    setFound(getUncheckedSeedWords(cardId) ? 'unchecked' : 'wallet');
    return true;
  };
  const close = () => setFound(undefined);
  /** The connection has already shown any error. */
  const after = (act: () => Promise<void> | void) => async () => {
    // The alert closes before the action starts. If the action runs into CardHasWalletError again,
    // the alert opened by that error stays; closing afterwards would hide it.
    close();
    try {
      await act();
    } catch (error) {
      console.log('EmptyCardConnection >>> error: ', (error as Error).name);
    }
  };
  const openWallet = after(() => {
    // It may have had coins: this phone hasn't made it just now.
    getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.RecoverWithoutPassword));
    // Adding the coins is run as a card step, so a failure passes through the connection like that
    // of any other step.
    return runStep(() => addHardwareDefaultCoinsRef.current());
  });
  const reset = after(() => occupied.reset());

  return (
    <>
      <BleCardConnectionContainer executeRef={executeRef} onError={showWhatIsThere} {...props} />
      <AddHardwareDefaultCoinsContainer addHardwareDefaultCoinsRef={addHardwareDefaultCoinsRef} />
      <UncheckedSeedAlert
        isVisible={found === 'unchecked'}
        onCancel={close}
        onEnterSum={after(occupied.enterSum)}
        onReset={reset}
      />
      <OccupiedCardAlert
        isVisible={found === 'wallet'}
        onCancel={close}
        onOpen={openWallet}
        onReset={reset}
      />
    </>
  );
}
