import { useMemo } from 'react';
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useMemoUiWalletItems } from '@/features/wallet/useUiWalletItems';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useShownCoins } from '@/ui/hooks/useShownCoins';

export interface ManageRow {
  walletId: string;
  enabled: boolean;
  item: UiWalletItem;
}

/** Unchanged coins keep their row object, so that a long list only renders the changed ones. */
const known = new WeakMap<UiWalletItem, ManageRow>();

function toRow(item: UiWalletItem, { walletId, enabled }: Omit<ManageRow, 'item'>): ManageRow {
  const former = known.get(item);
  if (former?.walletId === walletId && former.enabled === enabled) return former;
  const row = { walletId, enabled, item };
  known.set(item, row);
  return row;
}

const NONE: ManageRow[] = [];

/** All coins of the current card, including hidden ones, in the order of the wallet page. */
export function useUiWallets(): ManageRow[] {
  const wallets = useCurrentWalletsByFilter({ includeAllAddresses: false });
  useShownCoins(...wallets.map(({ coinType }) => coinType));
  const items = useMemoUiWalletItems(wallets);
  return useMemo(() => {
    const byCoinType = new Map(wallets.map(wallet => [wallet.coinType, wallet]));
    return (
      items?.flatMap(item => {
        const wallet = byCoinType.get(item.coinType);
        return wallet ? [toRow(item, wallet)] : [];
      }) ?? NONE
    );
  }, [wallets, items]);
}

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
