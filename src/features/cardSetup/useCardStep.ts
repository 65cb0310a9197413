import { disconnectIdleCard } from 'card/connection/cardConnection';
import type { CardCommandOptions, ExecuteCardCommands } from 'card/connection/cardSessions';
import { DeviceChangedError } from 'card/errors/cardErrors';
import { getCardServiceByCardId } from 'card/registry';
import type { CardService } from 'card/services/cardService';
import { CardUtils } from 'card/services/cardUtils';
import { type RefObject, useCallback } from 'react';
import { getRouteState } from '@/state/route';
import { requireBleRegisterTarget } from '@/state/setup';
import { getStore } from '@/state/store';
import { useToBackgroundEffect } from '@/ui/hooks/appState';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { RouteName } from '@/utils/routeName.table';

export type ExecuteRef = RefObject<ExecuteCardCommands>;

interface StepOptions
  extends Pick<
    CardCommandOptions,
    'hintPressingCard' | 'hintPressingCardTitleKey' | 'hintPressingCardDescriptionKey'
  > {
  loadingTitle?: string;
  /** For quick or repeated steps: shows no loading overlay. */
  isQuiet?: boolean;
}

/** Here, the card shows its phrase or takes one, and forgets it without the link. */
const KEEPS_LINK: readonly (RouteName | undefined)[] = [
  RouteName.SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL,
  RouteName.SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC,
  RouteName.SETUP_UVO_SECURE_RECOVERY,
];

/** Another phone may have reset the card meanwhile, and have set it up: then no retry helps. */
async function requirePairing(card: CardService, error: unknown): Promise<never> {
  const info = CardUtils.isStranger(error) && (await card.getCardInfo().catch(() => undefined));
  throw info && !info.isCardRecognized ? new DeviceChangedError(info.cardId) : error;
}

/**
 * Returns the function that runs one step on the card in the set-up and reconnects if necessary. Skips the
 * usual checks, because the card may have no wallet and no pairing yet.
 */
export function useCardStep(executeRef: ExecuteRef) {
  const { setLoading } = useRootLoadingView();
  // On an iPhone that has slept, an open link can be dead without a word. The next step connects again.
  useToBackgroundEffect(() => {
    if (!KEEPS_LINK.includes(getRouteState(getStore().getState()).currentRoute?.routeName)) {
      void disconnectIdleCard();
    }
  });
  return useCallback(
    async <T>(
      step: (card: CardService) => Promise<T>,
      { loadingTitle, isQuiet, ...options }: StepOptions = {},
    ): Promise<T> => {
      const { cardId, bleDeviceId } = requireBleRegisterTarget(getStore().getState());
      try {
        return await executeRef.current(
          async () => {
            // It would cover the hint to press the card's button.
            if (!options.hintPressingCard && !isQuiet) setLoading(true, loadingTitle);
            // It would also cover the alert that offers to try again.
            const card = getCardServiceByCardId(cardId);
            return step(card)
              .catch(error => requirePairing(card, error))
              .finally(() => setLoading(false));
          },
          { ...options, skipVerify: true, cardId, bleDeviceId },
        );
      } finally {
        setLoading(false);
      }
    },
    [executeRef, setLoading],
  );
}
