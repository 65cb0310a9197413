import { getQDFlowTypeByCardId, type QDFlowType } from '@/utils/cardId';
import { selectCurrentCardId } from './currentCard';
import { getStore } from './store';

/** The flow of the current card, for code outside of screens. */
export async function getQDFlowType(): Promise<QDFlowType> {
  return getQDFlowTypeByCardId(selectCurrentCardId(getStore().getState()));
}
