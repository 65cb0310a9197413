import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import type { CardService } from 'card/services/cardService';
import { useCallback } from 'react';
import { type ExecuteRef, useCardStep } from '../useCardStep';

async function readCard(card: CardService): Promise<ConnectedCardInfo> {
  const info = await card.getCardInfo();
  if (!info.pairStatus || info.isCardRecognized) return info;
  // The card may know this phone, which then missed the reply to its registration.
  await card.restoreAppId();
  return card.getCardInfo();
}

/** Gives the function that reads the card that is being set up. */
export function useGetCardInfoForRegister(executeRef: ExecuteRef) {
  const runStep = useCardStep(executeRef);
  return useCallback(async (): Promise<ConnectedCardInfo> => {
    try {
      return await runStep(async card => {
        const info = await readCard(card);
        // An update that broke off has put the wallet there. A new one would take its place.
        await CardInfoValidator.assertWalletNotInBackupArea(info, card.checkHasBackupData);
        return info;
      });
    } catch (error) {
      console.log('useGetCardInfoForRegister >>> getCardInfo error', error);
      throw error;
    }
  }, [runStep]);
}
