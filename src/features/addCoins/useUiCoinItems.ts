import { useMemo } from 'react';
import type { CoinConfigMap } from '@/coins/coinConfig';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getTokenAddress, isBtcToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType, getNetworkChips } from '@/coins/featureCoins';
import { getTokenMapValues } from '@/coins/tokenMap';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { useCoinConfigMap } from '@/services/coins/useCoinConfigMap';
import {
  canHold,
  UiAddCoinWalletItemStatus as Status,
  UiCoinItemStatusMapper,
} from '@/services/wallets/canHold';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { getQDFlowTypeByCardId } from '@/utils/cardId';

interface AddableCoin {
  coinType: CoinType;
  coinName: string;
  coinSymbol: string;
  chainLabel: string;
  /** Another name of a native coin, or the symbol of a token's network; in a second line, what exchanges call that. */
  searchKeywords: string;
  /** Empty for the native coin of a network. */
  tokenAddress: string;
}

/** A coin, and whether it can be added to the current wallet. */
export interface UiAddCoinItem extends AddableCoin {
  itemStatus: Status;
}

const toKeywords = (name: string, network: CoinType): string =>
  `${name}\n${coinTypeToCoinMap[network]?.tokenStandard ?? ''}`;

/** All coins, native coins before tokens. */
function listCoins(coinMap: CoinConfigMap): AddableCoin[] {
  const mainCoins = Object.values(coinMap)
    .filter(({ isTestnet }) => !isTestnet)
    .map(({ coinType, name, symbol, uiChainLabel }) => ({
      coinType,
      coinName: name,
      coinSymbol: symbol,
      chainLabel: uiChainLabel,
      searchKeywords: toKeywords(coinTypeToCoinMap[coinType]?.knownAs ?? '', coinType),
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
      searchKeywords: toKeywords(chain.symbol, mainCoinType),
      tokenAddress: getTokenAddress(coinType),
    };
  });
  return [...mainCoins, ...tokens];
}

/** Exact matches of a name or symbol come before partial ones. */
function nearestFirst(items: UiAddCoinItem[], searchText: string): UiAddCoinItem[] {
  const wanted = searchText.trim().toLowerCase();
  if (!wanted) return items;
  const groups: [UiAddCoinItem[], UiAddCoinItem[], UiAddCoinItem[]] = [[], [], []];
  for (const item of items) {
    const { coinSymbol, coinName, searchKeywords, tokenAddress } = item;
    const [otherName = ''] = tokenAddress ? [] : searchKeywords.split('\n');
    const names = [coinSymbol, coinName, otherName].map(name => name.toLowerCase());
    const distance = names.includes(wanted) ? 0 : names.some(name => name.startsWith(wanted)) ? 1 : 2;
    groups[distance].push(item);
  }
  return groups.flat();
}

const NONE: UiAddCoinItem[] = [];

/** The coins for the current wallet, best known networks first. Empty without a wallet. */
export function useUiCoinItems(selectedCoinTypes: readonly CoinType[], searchText: string): UiAddCoinItem[] {
  const coinMap = useCoinConfigMap();
  const card = useCurrentCard();
  const wallets = useCurrentWalletsByFilter({});
  const coins = useMemo(() => listCoins(coinMap), [coinMap]);

  const offered = useMemo(() => {
    if (!card) return NONE;
    const flowType = getQDFlowTypeByCardId(card.cardId);
    const firmware = card.seVersion === undefined ? undefined : { cardSeVersion: card.seVersion };
    // A coin that has lost its addresses gets them back when it is added again.
    const held = wallets.filter(({ lacksAddresses }) => !lacksAddresses);
    // A hidden one is shown again. A site's request may have left it, and its owner doesn't know of it.
    const added = new Set(held.flatMap(({ coinType, enabled }) => (enabled ? coinType.toLowerCase() : [])));
    const needsCardanoReset = !card.hasCardanoSeed && !held.some(({ coinType }) => coinType === CoinType.ADA);
    const places = new Map(getNetworkChips(flowType).map((coinType, place) => [coinType, place]));
    const placeOf = ({ coinType, tokenAddress }: AddableCoin) => {
      if (!canHold(coinType, flowType, coinMap)) return places.size + 3;
      // Hardly anybody pays with USDT on Bitcoin.
      if (isBtcToken(coinType)) return places.size + 2;
      return tokenAddress ? places.size + 1 : (places.get(getNetworkChipCoinType(coinType)) ?? places.size);
    };
    return [...coins]
      .sort((a, b) => placeOf(a) - placeOf(b))
      .map(coin => ({
        ...coin,
        itemStatus: added.has(coin.coinType.toLowerCase())
          ? Status.HaveAddedInWallet
          : UiCoinItemStatusMapper.fromCoin(
              coin.coinType,
              [],
              needsCardanoReset,
              flowType,
              coinMap,
              firmware,
            ),
      }))
      .filter(
        // Also list coins that need a newer card. Otherwise users would search for their contracts.
        ({ coinType, itemStatus }) =>
          canHold(coinType, flowType, coinMap) || itemStatus === Status.CannotSelect_UvoOnly,
      );
  }, [coins, coinMap, card, wallets]);

  // Unchanged items keep their identity, so their rows don't re-render.
  const items = useMemo(
    () =>
      offered.map(item =>
        selectedCoinTypes.includes(item.coinType) && item.itemStatus === Status.CanSelect_Unselected
          ? { ...item, itemStatus: Status.CanSelect_Selected }
          : item,
      ),
    [offered, selectedCoinTypes],
  );
  return useMemo(() => nearestFirst(items, searchText), [items, searchText]);
}
