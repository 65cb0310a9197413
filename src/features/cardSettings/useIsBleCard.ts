import { requireCardModel } from 'card/services/cardModels';
import { useCardIdV2 } from '@/state/currentCard';
import { CardTypeMapper } from '@/utils/cardId';

/** Ro cards have no display and no lock of their own. */
export function useIsBleCard(): boolean {
  const cardId = useCardIdV2();
  if (!cardId || CardTypeMapper.isHotWallet(cardId)) return false;
  return requireCardModel(CardTypeMapper.mapFromCardId(cardId), 'useIsBleCard').link === 'bluetooth';
}
