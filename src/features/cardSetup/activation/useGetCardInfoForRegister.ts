import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import type { CardService } from 'card/services/cardService';
import { useCallback } from 'react';
import { requireChosenCard } from '../requireChosenCard';
import { type ExecuteRef, useCardStep } from '../useCardStep';

async function readCard(card: CardService): Promise<ConnectedCardInfo> {
  const info = await card.getCardInfo();
  if (!info.pairStatus || info.isCardRecognized) return info;
  // The card may already be paired with this phone, if its reply to the pairing was lost.
  await card.restoreAppId();
  return card.getCardInfo();
}

/** Returns the function that reads the card during set-up. */
export function useGetCardInfoForRegister(executeRef: ExecuteRef) {
  const runStep = useCardStep(executeRef);
  return useCallback(async (): Promise<ConnectedCardInfo> => {
    try {
      return await runStep(async card => {
        const info = await readCard(card);
        requireChosenCard(info);
        // An interrupted update has left the wallet there. A new wallet would overwrite it.
        await CardInfoValidator.assertWalletNotInBackupArea(info, card.checkHasBackupData);
        return info;
      });
    } catch (error) {
      console.log('useGetCardInfoForRegister >>> getCardInfo error', error);
      throw error;
    }
  }, [runStep]);
}
