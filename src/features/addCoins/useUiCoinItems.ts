import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { useMemo } from 'react';
import { hasWallet } from '@/chains/walletFactory';
import type { CoinConfigMap } from '@/coins/coinConfig';
import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getNetworkChipCoinType, getNetworkChips } from '@/coins/featureCoins';
import { getTokenMapValues } from '@/coins/tokenMap';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import {
  UiAddCoinWalletItemStatus as Status,
  UiCoinItemStatusMapper,
} from '@/services/wallets/addCoinStatus';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { CardTypeMapper, getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';

interface AddableCoin {
  coinType: CoinType;
  coinName: string;
  coinSymbol: string;
  /** The network. */
  chainLabel: string;
  /** What else people call it by. */
  searchKeywords: string;
  /** Empty for a network's own coin. */
  tokenAddress: string;
}

/** A coin that can be added to the current wallet, or what stands in its way. */
export interface UiAddCoinItem extends AddableCoin {
  itemStatus: Status;
}

/** Every coin, each network's own before the tokens. */
function listCoins(coinMap: CoinConfigMap): AddableCoin[] {
  const mainCoins = Object.values(coinMap)
    .filter(({ isTestnet }) => !isTestnet)
    .map(({ coinType, name, symbol, uiChainLabel }) => ({
      coinType,
      coinName: name,
      coinSymbol: symbol,
      chainLabel: uiChainLabel,
      searchKeywords: '',
      tokenAddress: '',
    }));
  const tokens = getTokenMapValues().flatMap(({ coinType, mainCoinType, name, symbol }) => {
    const chain = coinMap[mainCoinType];
    if (!chain || chain.isTestnet) return [];
    return {
      coinType,
      coinName: name,
      coinSymbol: symbol,
      chainLabel: chain.uiChainLabel,
      searchKeywords: chain.symbol,
      tokenAddress: getTokenAddress(coinType),
    };
  });
  return [...mainCoins, ...tokens].filter(({ coinType }) => !isDeprecatedCoin(coinType));
}

/** Who types a coin's own name or symbol wants that coin, before those that merely mention it. */
function nearestFirst(items: UiAddCoinItem[], searchText: string): UiAddCoinItem[] {
  const wanted = searchText.trim().toLowerCase();
  if (!wanted) return items;
  const groups: [UiAddCoinItem[], UiAddCoinItem[], UiAddCoinItem[]] = [[], [], []];
  for (const item of items) {
    const names = [item.coinSymbol.toLowerCase(), item.coinName.toLowerCase()];
    const distance = names.includes(wanted) ? 0 : names.some(name => name.startsWith(wanted)) ? 1 : 2;
    groups[distance].push(item);
  }
  return groups.flat();
}

const NONE: UiAddCoinItem[] = [];

/** What can be added to the current wallet, the best known networks first; none without a wallet. */
export function useUiCoinItems(selectedCoinTypes: readonly CoinType[], searchText: string): UiAddCoinItem[] {
  const coinMap = useCoinConfigMap();
  const card = useCurrentCard();
  const wallets = useCurrentWalletsByFilter({});
  const coins = useMemo(() => listCoins(coinMap), [coinMap]);

  const offered = useMemo(() => {
    if (!card) return NONE;
    const { cardId, seVersion, hasCardanoSeed } = card;
    const flowType = getQDFlowTypeByCardId(cardId);
    const added = new Set(wallets.map(({ coinType }) => coinType.toLowerCase()));
    const firmware =
      flowType === QDFlowType.SWFlow || seVersion === undefined
        ? undefined
        : new CardVersionSupport(CardTypeMapper.mapFromCardId(cardId), seVersion);
    const places = new Map(getNetworkChips(flowType).map((coinType, place) => [coinType, place]));
    const canHold = ({ coinType }: AddableCoin) => hasWallet(coinType, flowType);
    const placeOf = (coin: AddableCoin) => {
      if (!canHold(coin)) return places.size + 2;
      const { coinType, tokenAddress } = coin;
      return tokenAddress ? places.size + 1 : (places.get(getNetworkChipCoinType(coinType)) ?? places.size);
    };
    return [...coins]
      .sort((a, b) => placeOf(a) - placeOf(b))
      .map(coin => ({
        ...coin,
        itemStatus: added.has(coin.coinType.toLowerCase())
          ? Status.HaveAddedInWallet
          : UiCoinItemStatusMapper.fromCoin(coin.coinType, [], !hasCardanoSeed, flowType, coinMap, firmware),
      }))
      .filter(
        // Who looks for a coin of the newer cards is told so, and doesn't look for its contract.
        item => canHold(item) || item.itemStatus === Status.CannotSelect_UvoOnly,
      );
  }, [coins, coinMap, card, wallets]);

  // The others keep their objects, and so their rows.
  const items = useMemo(
    () =>
      offered.map(item =>
        selectedCoinTypes.includes(item.coinType) && item.itemStatus !== Status.HaveAddedInWallet
          ? { ...item, itemStatus: Status.CanSelect_Selected }
          : item,
      ),
    [offered, selectedCoinTypes],
  );
  return useMemo(() => nearestFirst(items, searchText), [items, searchText]);
}
