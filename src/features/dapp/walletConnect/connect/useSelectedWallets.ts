import { useEffect, useMemo, useState } from 'react';
import { hasSameKeys } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { findObstacleOfCard } from '@/services/wallets/canHold';
import { useCardIdV2 } from '@/state/currentCard';
import type { ConnectedWallets } from '@/state/walletConnect';
import type { ConnectableCoinType } from '../pairing/proposal';
import { useCoinTypeVsAddressesMapMemo, useHasOwnAddresses } from './addressItems';

/**
 * The user's selection. Initially, it has one address for each chain that both sides support, also without its coin. A dApp
 * that doesn't get its first chain waits for ever: where the wallet has no address there, its coin is added before.
 */
export function useSelectedWallets(connectable: readonly ConnectableCoinType[]) {
  const coinTypes = useMemo(() => connectable.map(({ coinType }) => coinType), [connectable]);
  const addressMap = useCoinTypeVsAddressesMapMemo(coinTypes);
  const isInWallet = useHasOwnAddresses();
  const cardId = useCardIdV2() ?? '';
  /** Those in the wallet, or else the first chosen one with the same key. The others follow Ethereum, or the first of these. */
  const findEditable = (chosen: ConnectedWallets) =>
    coinTypes.filter(coinType => {
      const alike = coinTypes.filter(other => chosen[other] && hasSameKeys(other, coinType));
      return isInWallet(coinType) || (coinType === alike[0] && !alike.some(isInWallet));
    });
  const fill = (chosen: ConnectedWallets): ConnectedWallets => {
    const editable = findEditable(chosen);
    const ethereum = editable.filter(coinType => coinType === CoinType.ETH);
    const leaders = [...ethereum, ...editable, ...Object.keys(chosen)].filter(
      coinType => chosen[coinType]?.length,
    );
    const choose = ([coinType, addresses]: [string, ConnectedWallets[string]]) => {
      if (addresses.length && editable.includes(coinType)) return [coinType, addresses];
      const leader = leaders.find(other => hasSameKeys(other, coinType)) ?? '';
      const own = addressMap[coinType] ?? [];
      const same = own.filter(({ address }) => chosen[leader]?.some(one => one.address === address));
      return [coinType, same.length ? same : own.slice(0, 1)];
    };
    return Object.fromEntries(Object.entries(chosen).map(choose));
  };
  const propose = (): ConnectedWallets => {
    const ready = connectable.filter(
      ({ coinType, required, isFirst }) =>
        required || addressMap[coinType] || (isFirst && !findObstacleOfCard(coinType, cardId)),
    );
    const proposed = ready.length ? ready : connectable.slice(0, 1);
    return fill(Object.fromEntries(proposed.map(({ coinType }) => [coinType, []])));
  };
  const [selected, setSelected] = useState(propose);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the wallet changes
  useEffect(() => setSelected(propose()), [cardId]);
  // Select an address of a coin that was just added.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when there are new addresses
  useEffect(() => {
    const isNew = ([coinType, addresses]: [string, unknown[]]) => !addresses.length && !!addressMap[coinType];
    // With another wallet, the selection has just changed.
    setSelected(current => (Object.entries(current).some(isNew) ? fill(current) : current));
  }, [addressMap]);

  const toggle = (coinType: CoinType) => {
    const { [coinType]: known, ...rest } = selected;
    setSelected(fill(known ? rest : { ...selected, [coinType]: [] }));
  };
  const given = Object.values(selected);
  return {
    editable: findEditable(selected),
    selectedWallets: selected,
    setSelectedWallets: (chosen: ConnectedWallets) => setSelected(fill(chosen)),
    toggle,
    isReady: given.length > 0 && given.every(addresses => addresses.length),
  };
}
