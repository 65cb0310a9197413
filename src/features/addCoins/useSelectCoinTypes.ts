/*
 * Holds the coins selected for adding and fills in those that the screen was opened with. Both the
 * user's choices and the preselection go through the same toggle.
 */
import { useCallback, useEffect, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import type { UiAddCoinItem } from './useUiCoinItems';

/**
 * Toggling twice cancels out, so a coin type listed twice in one call ends up as it was.
 */
const toggle = (selected: readonly CoinType[], coinType: CoinType): readonly CoinType[] =>
  selected.includes(coinType) ? selected.filter(other => other !== coinType) : [...selected, coinType];

const NONE: readonly CoinType[] = [];

export function useSelectCoinTypes() {
  const [selected, setSelected] = useState(NONE);
  // The updater works on the latest state, so the callback needs no dependencies and keeps its
  // identity.
  const selectCoinTypes = useCallback(
    (coinTypes: readonly CoinType[]) => setSelected(last => coinTypes.reduce(toggle, last)),
    [],
  );
  return { selected, selectCoinTypes };
}

/** Selects the coins that the screen was opened with, if they can be added. */
export function usePreselectCoinsEffect(
  preselected: readonly CoinType[],
  items: readonly UiAddCoinItem[],
  selectCoinTypes: (coinTypes: readonly CoinType[]) => void,
): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only preselects once
  useEffect(() => {
    // Coins that are already selected are left out, as toggling would deselect them.
    const free = preselected.filter(coinType =>
      items.some(item => item.coinType === coinType && item.itemStatus === Status.CanSelect_Unselected),
    );
    if (free.length) selectCoinTypes(free);
  }, [preselected]);
}
