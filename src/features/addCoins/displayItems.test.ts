/*
 * Runs a table of search queries against a few sample coins and checks which coins are listed and
 * which network hint appears.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UiAddCoinWalletItemStatus } from '@/services/wallets/canHold';
import { type CoinQuery, findNetworkHint, getDisplayItems, NetworkHint } from './displayItems';
import type { UiAddCoinItem } from './useUiCoinItems';

const { BTC, BTC86, ETH, ETH_USDT, ADA } = CoinType;
const ADA_TOKEN = `${ADA}:f43a62fdc3965df486de8a0d32fe800963589c41b38946602a0dc535`;

/**
 * The token address is the part of the coin type after the colon, and empty for a native coin. The
 * keywords stay empty, so matches come from the name, symbol and chain label.
 */
const item = (
  coinType: CoinType,
  coinName: string,
  coinSymbol: string,
  chainLabel: string,
): UiAddCoinItem => ({
  coinType,
  coinName,
  coinSymbol,
  chainLabel,
  searchKeywords: '',
  tokenAddress: coinType.split(':')[1] ?? '',
  itemStatus: UiAddCoinWalletItemStatus.CanSelect_Unselected,
});
const ITEMS = [
  item(BTC86, 'Bitcoin Taproot', 'BTC', 'Bitcoin'),
  item(ETH, 'Ethereum', 'ETH', 'Ethereum'),
  item(ADA, 'Cardano', 'ADA', 'Cardano'),
  item(ETH_USDT, 'Tether USD', 'USDT', 'Ethereum'),
  item(ADA_TOKEN, 'AGIX', 'AGIX', 'Cardano'),
];

// A row without a third entry expects no hint. Part of an address finds nothing, since only a
// complete one matches. With the ADA chip, "btc" still gives the BTC hint, because that text is
// checked before the chip. "taproot bitcoin" gives none, as the whole text must equal a network's
// name.
test.each<[CoinQuery, CoinType[], NetworkHint?]>([
  [{ searchText: '' }, ITEMS.map(({ coinType }) => coinType)],
  [{ searchText: ' usd ' }, [ETH_USDT]],
  [{ searchText: ETH_USDT.split(':')[1]?.toUpperCase() ?? '' }, [ETH_USDT]],
  [{ searchText: ETH_USDT.split(':')[1]?.slice(0, 8) ?? '' }, []],
  [{ searchText: '', chip: BTC }, [BTC86], NetworkHint.BTC],
  [{ searchText: '', chip: ETH }, [ETH, ETH_USDT]],
  [{ searchText: '', chip: ADA }, [ADA], NetworkHint.ADA],
  [{ searchText: 'agix', chip: ADA }, [], NetworkHint.ADA],
  [{ searchText: 'btc', chip: ADA }, [], NetworkHint.BTC],
  [{ searchText: 'BitCoin' }, [BTC86], NetworkHint.BTC],
  [{ searchText: 'taproot bitcoin' }, [BTC86]],
  [{ searchText: 'usdt ether' }, [ETH_USDT]],
  [{ searchText: 'usdt cardano' }, []],
])('%o shows %o', (query, coinTypes, hint) => {
  expect(getDisplayItems(ITEMS, query).map(({ coinType }) => coinType)).toEqual(coinTypes);
  expect(findNetworkHint(query)).toBe(hint);
});
