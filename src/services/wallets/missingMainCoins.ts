import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { isSameText } from '@/utils/texts';
import { canHold } from './canHold';

/**
 * The chains' own coins that a card needs for its tokens, or for those that are being added, and doesn't have yet. They pay
 * the tokens' fees, and all that is known of a chain's addresses belongs to them.
 */
export function findMissingMainCoins(cardId: string, added: readonly CoinType[] = []): CoinType[] {
  const stored = getWalletRepository()
    .queryWalletsByFilter({ cardId })
    .map(({ coinType }) => coinType);
  const flowType = getQDFlowTypeByCardId(cardId);
  const wanted = new Set((added.length ? added : stored).map(getMainCoin));
  return [...wanted].filter(
    mainCoin =>
      ![...stored, ...added].some(coinType => isSameText(coinType, mainCoin)) && canHold(mainCoin, flowType),
  );
}
