import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { ManageRow } from './manageRows';

export enum DeletePrompt {
  Confirm = 'Confirm',
  /** Tokens need their network's coin for fees. */
  CannotDelete = 'CannotDelete',
  /** Its tokens were added automatically, and are deleted with it. */
  ConfirmCardano = 'ConfirmCardano',
  /** Cardano's tokens are added by themselves as long as they hold something. */
  OfferHiding = 'OfferHiding',
}

/** Whether a coin can be deleted, and which rows disappear with it. */
export function planDeletion(
  row: ManageRow,
  rows: readonly ManageRow[],
): { prompt: DeletePrompt; deleted: ManageRow[] } {
  const { coinType, balance } = row.item;
  const tokens = isToken(coinType)
    ? []
    : rows.filter(({ item }) => isToken(item.coinType) && getMainCoin(item.coinType) === coinType);
  if (isToken(coinType) && getMainCoin(coinType) === CoinType.ADA && Number(balance))
    return { prompt: DeletePrompt.OfferHiding, deleted: [] };
  if (!tokens.length) return { prompt: DeletePrompt.Confirm, deleted: [row] };
  return coinType === CoinType.ADA
    ? { prompt: DeletePrompt.ConfirmCardano, deleted: [row, ...tokens] }
    : { prompt: DeletePrompt.CannotDelete, deleted: [] };
}
