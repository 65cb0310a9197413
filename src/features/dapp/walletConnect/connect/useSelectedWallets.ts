import { useEffect, useMemo, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useCardIdV2 } from '@/state/currentCard';
import type { ConnectedWallets } from '@/state/walletConnect';
import type { ConnectableCoinType } from '../pairing/proposal';
import { useCoinTypeVsAddressesMapMemo } from './addressItems';

/**
 * The user's selection. Initially, it has one address for each chain that both sides support. If the wallet has none of
 * them yet, the first chain is selected, whose coin can then be added.
 */
export function useSelectedWallets(connectable: readonly ConnectableCoinType[]) {
  const coinTypes = useMemo(() => connectable.map(({ coinType }) => coinType), [connectable]);
  const addressMap = useCoinTypeVsAddressesMapMemo(coinTypes);
  const cardId = useCardIdV2();
  const firstOf = (coinType: CoinType) => addressMap[coinType]?.slice(0, 1) ?? [];
  const propose = (): ConnectedWallets => {
    const ready = connectable.filter(({ coinType, required }) => required || addressMap[coinType]);
    const proposed = ready.length ? ready : connectable.slice(0, 1);
    return Object.fromEntries(proposed.map(({ coinType }) => [coinType, firstOf(coinType)]));
  };
  const [selected, setSelected] = useState(propose);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the wallet changes
  useEffect(() => setSelected(propose()), [cardId]);
  // Select the first address of a coin that was just added.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when there are new addresses
  useEffect(() => {
    const isNew = ([coinType, addresses]: [string, unknown[]]) => !addresses.length && !!addressMap[coinType];
    if (!Object.entries(selected).some(isNew)) return;
    const fill = ([coinType, addresses]: [string, ConnectedWallets[string]]) => [
      coinType,
      addresses.length ? addresses : firstOf(coinType),
    ];
    setSelected(Object.fromEntries(Object.entries(selected).map(fill)));
  }, [addressMap]);

  const toggle = (coinType: CoinType) => {
    const { [coinType]: known, ...rest } = selected;
    setSelected(known ? rest : { ...selected, [coinType]: firstOf(coinType) });
  };
  const isReady =
    connectable.every(({ coinType, required }) => !required || selected[coinType]?.length) &&
    Object.values(selected).some(addresses => addresses.length);
  return { coinTypes, selectedWallets: selected, setSelectedWallets: setSelected, toggle, isReady };
}
