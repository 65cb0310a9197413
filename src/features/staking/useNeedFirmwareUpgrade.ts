import { COIN_MAP } from '@/coins/coinConfig';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { useQDFlowType } from '@/state/currentCard';
import { QDFlowType } from '@/utils/cardId';

/** Whether the card's firmware is too old for the coin. An unknown version doesn't block. */
export function useNeedFirmwareUpgrade(coinType: CoinType): boolean {
  const flow = useQDFlowType();
  const seVersion = useCurrentCard()?.seVersion;
  const coin = COIN_MAP[getMainCoin(coinType)];
  if (!seVersion || !coin) return false;
  const minimum: Partial<Record<QDFlowType, number | undefined>> = {
    [QDFlowType.QDUFlow]: coin.minSeVersionUvo,
    [QDFlowType.QDMFlow]: coin.minSeVersionM,
    [QDFlowType.QDRFlow]: coin.minSeVersionRo,
  };
  return ((flow && minimum[flow]) ?? 0) > seVersion;
}
