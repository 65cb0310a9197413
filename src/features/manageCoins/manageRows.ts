import { useMemo } from 'react';
import { useSortedCoinTypes, useSortType } from '@/database/cards/cardHooks';
import { useMemoUiWalletItems } from '@/features/wallet/useUiWalletItems';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useSteadyOrder } from '@/utils/hooks/useSteadyOrder';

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

const NO_ITEMS: UiWalletItem[] = [];
const keyOf = ({ coinType }: UiWalletItem) => coinType;

/** All coins of the current card, including hidden ones, in the order of the wallet page. */
export function useUiWallets(): ManageRow[] {
  const wallets = useCurrentWalletsByFilter({ includeAllAddresses: false });
  useShownCoins(...wallets.map(({ coinType }) => coinType));
  const sorted = useMemoUiWalletItems(wallets) ?? NO_ITEMS;
  // Sorted anew for another order, and for other coins.
  const subject = JSON.stringify([
    useSortType(),
    useSortedCoinTypes(),
    wallets.map(({ coinType }) => coinType).sort(),
  ]);
  const items = useSteadyOrder(sorted, keyOf, subject);
  return useMemo(() => {
    const byCoinType = new Map(wallets.map(wallet => [wallet.coinType, wallet]));
    return items.flatMap(item => {
      const wallet = byCoinType.get(item.coinType);
      return wallet ? [toRow(item, wallet)] : [];
    });
  }, [wallets, items]);
}
