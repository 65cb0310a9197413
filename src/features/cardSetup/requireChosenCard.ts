import { NotSpecifiedCardIdError } from 'card/errors/cardErrors';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getCardRepository } from '@/database/cards/cardRepository';
import { OnboardMethod, requireBleRegisterTarget, selectOnboardMethod } from '@/state/setup';
import { getStore } from '@/state/store';

/**
 * The card that was chosen by its Bluetooth name, or whose repair was asked for. A device that tells the ID of another card on
 * this phone would pass for that one, whose wallet would then count as lost.
 */
export function requireChosenCard({ cardId }: Pick<ConnectedCardInfo, 'cardId'>): void {
  const state = getStore().getState();
  const chosen = requireBleRegisterTarget(state).cardId;
  const isRepair = selectOnboardMethod(state) === OnboardMethod.RepairCard;
  if (cardId !== chosen && (isRepair || getCardRepository().isOnboarded(cardId)))
    throw new NotSpecifiedCardIdError(chosen);
}
