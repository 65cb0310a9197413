/*
 * Turns asset changes into items for display, along two paths. The sender's own changes are mapped
 * in an effect and stored in the transaction info context, from which the hook reads them back.
 * Changes grouped by address are mapped while rendering and returned directly, without touching
 * that context.
 */
import { useEffect, useMemo } from 'react';
import { type AssetChange, AssetChangeType } from '@/chains/wallet/assetChange';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { mapAssetChangeItem, type WalletInfoMap } from './assetChangeItems';
import { type UiAssetChangeItem, useTransactionInfo } from './transactionInfo';

/** The list of changes. It is kept after the confirmation has closed, for the result page. */
export function useAssetChangeItems(
  assetChanges: readonly AssetChange[],
  walletInfoMap: WalletInfoMap,
  shouldCheckBalance: boolean,
): UiAssetChangeItem[] {
  const { uiAssetChangeItems, setUiAssetChangeItems } = useTransactionInfo();
  // Read through a ref, so a new fiat rate or symbol alone doesn't run the effect. It is used when
  // the changes or wallet infos next differ.
  const latest = useLatestRef({
    fiatSymbol: useFiatSymbol(),
    fiatRate: useFiatRate(),
    shouldCheckBalance,
    setUiAssetChangeItems,
  });
  useEffect(() => {
    const context = { ...latest.current, walletInfoMap };
    // There is no cleanup, because unmounting must leave the list in place.
    latest.current.setUiAssetChangeItems(
      assetChanges
        .filter(({ changeType }) => changeType !== AssetChangeType.Approve)
        .map(change => mapAssetChangeItem(change, context)),
    );
  }, [assetChanges, walletInfoMap, latest]);
  // On the render that brings new changes, this is still the previous list, as effects run
  // afterwards.
  return uiAssetChangeItems;
}

type ItemsByAddress = Readonly<Record<string, UiAssetChangeItem[]>>;

/**
 * One shared object, so that an empty result keeps its identity between renders.
 */
const NO_ITEMS: ItemsByAddress = {};

/** The changes at each address that the transaction affects. */
export function useAssetChangeItemsMap(
  changesMap: Readonly<Record<string, AssetChange[] | undefined>> | undefined,
  walletInfoMap: WalletInfoMap,
): ItemsByAddress {
  const fiatSymbol = useFiatSymbol();
  const fiatRate = useFiatRate();
  return useMemo(() => {
    const entries = Object.entries(changesMap ?? {});
    if (!entries.length) return NO_ITEMS;
    // The wallet infos hold the sender's balance, which says nothing about other addresses.
    const context = { walletInfoMap, fiatSymbol, fiatRate, shouldCheckBalance: false };
    return Object.fromEntries(
      entries.flatMap(([address, changes]) =>
        changes ? [[address, changes.map(change => mapAssetChangeItem(change, context))]] : [],
      ),
    );
  }, [changesMap, walletInfoMap, fiatSymbol, fiatRate]);
}
