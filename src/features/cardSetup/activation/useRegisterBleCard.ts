import type { CardService } from 'card/services/cardService';
import { CardUtils } from 'card/services/cardUtils';
import { SDKError } from 'card-sdk/error';
import { useCallback } from 'react';
import { deviceFacts } from '@/platform/device';
import { type ExecuteRef, useCardStep } from '../useCardStep';

interface Registration {
  /** The card's password. If the first phone sends none, a random one is created. */
  pairingPassword?: string;
  /** Returns an error from the card instead of throwing it. Connection errors are always thrown. */
  catchError?: boolean;
}

interface RegistrationResult {
  appId?: string;
  error?: Error;
}

async function register(card: CardService, password: string): Promise<string> {
  const appDeviceName = deviceFacts.deviceName;
  try {
    return await card.registerDevice({ appDeviceName, password, skipCheckAppId: true });
  } catch (error) {
    if (CardUtils.isPairedAlready(error) && (await card.restoreAppId())) return card.getAppId();
    throw error;
  }
}

/** Returns the function that pairs this phone with the card. */
export function useRegisterBleCard(executeRef: ExecuteRef) {
  const runStep = useCardStep(executeRef);
  return useCallback(
    ({ pairingPassword, catchError }: Registration = {}): Promise<RegistrationResult> =>
      runStep(
        async card => {
          try {
            return { appId: await register(card, pairingPassword || CardUtils.genPairingPassword()) };
          } catch (error) {
            const { name } = error as Error;
            console.log(`useRegisterBleCard >>> catch error: name= ${name}, e= ${error}`);
            if (CardUtils.isRefusedByPerson(error)) throw error;
            if (catchError && (CardUtils.isRefusal(error) || error instanceof SDKError))
              return { error: error as Error };
            throw error;
          }
        },
        { hintPressingCard: true },
      ),
    [runStep],
  );
}
