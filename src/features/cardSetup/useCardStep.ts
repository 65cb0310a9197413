import type { CardCommandOptions, ExecuteCardCommands } from 'card/connection/cardSessions';
import { getCardServiceByCardId } from 'card/registry';
import type { CardService } from 'card/services/cardService';
import { type RefObject, useCallback } from 'react';
import { requireBleRegisterTarget } from '@/state/setup';
import { getStore } from '@/state/store';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';

export type ExecuteRef = RefObject<ExecuteCardCommands>;

interface StepOptions
  extends Pick<
    CardCommandOptions,
    'hintPressingCard' | 'hintPressingCardTitleKey' | 'hintPressingCardDescriptionKey'
  > {
  loadingTitle?: string;
  /** Shows no loading overlay, for quick or repeated steps. */
  isQuiet?: boolean;
}

/**
 * Gives the function that runs one step of the set-up on the card that is being set up, connected anew where the link
 * is gone. Nobody asks first whether the card is fit: it need not have a wallet, nor know this phone.
 */
export function useCardStep(executeRef: ExecuteRef) {
  const { setLoading } = useRootLoadingView();
  return useCallback(
    async <T>(
      step: (card: CardService) => Promise<T>,
      { loadingTitle, isQuiet, ...options }: StepOptions = {},
    ): Promise<T> => {
      const { cardId, bleDeviceId } = requireBleRegisterTarget(getStore().getState());
      try {
        return await executeRef.current(
          async () => {
            // It would cover the request to press the card's button.
            if (!options.hintPressingCard && !isQuiet) setLoading(true, loadingTitle);
            // It would cover the question whether to try again, too.
            return step(getCardServiceByCardId(cardId)).finally(() => setLoading(false));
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
