/** The most traded coins and tokens, with all their chains. */
import { type Asset, chainSymbols, findAsset, tokensOf } from './assets';
import { marketOf } from './market';
import { seededFraction } from './random';

/**
 * The order is the rank, from which figuresOf derives the market value. These are the backend's
 * names of chains, hence BSC and APTOS.
 */
const COINS = 'BTC ETH XRP SOL BSC DOGE ADA TRX SUI TON DOT LTC BCH APTOS ATOM'.split(' ');

const CATEGORIES: Readonly<Record<string, readonly string[]>> = {
  MEME_TOKEN: ['DOGE', 'SHIB', 'PEPE', 'FLOKI', 'BONK'],
  DECENTRALIZED_FINANCE_DEFI: ['UNI', 'AAVE', 'LINK', 'MKR', 'CRV', 'COMP', 'CAKE', 'JUP'],
  REAL_WORLD_ASSETS_RWA: ['PAXG', 'XAUT', 'KAU', 'KAG', 'ONDO'],
  TOKENIZED_STOCK: [],
};

interface Platform {
  networkId: string;
  contractAddress: string;
}

/** Tokens of one symbol are one coin on several chains. */
function findTokens(): { asset: Asset; platforms: Platform[] }[] {
  // Keyed by symbol alone: tokens with the same symbol merge, even if their names differ.
  const bySymbol = new Map<string, { asset: Asset; platforms: Platform[] }>();
  for (const networkId of chainSymbols) {
    if (findAsset(networkId)?.isTestnet) continue;
    for (const { contractAddress, symbol } of tokensOf(networkId)) {
      // Entries without a contract address are left out: findAsset would take an empty ID for the
      // chain's own coin.
      const asset = contractAddress ? findAsset(networkId, contractAddress) : undefined;
      if (!asset) continue;
      // The first chain with the symbol supplies the name; later ones just add a platform.
      const known = bySymbol.get(symbol) ?? { asset, platforms: [] };
      known.platforms.push({ networkId, contractAddress });
      bySymbol.set(symbol, known);
    }
  }
  return [...bySymbol.values()];
}

/** Larger coins are worth more, in an order that stays. */
export function figuresOf(symbol: string, rank = Math.max(0, COINS.indexOf(symbol))) {
  // The first rank gets 1.8 to 2.2 trillion, the second about 0.59 to 0.73, depending on the
  // symbol's fraction. Volume is 2 to 10 percent of that. A symbol outside COINS counts as first
  // if no rank is given, as -1 is raised to 0.
  const marketCap = Math.round((2e12 / (rank + 1) ** 1.6) * (0.9 + 0.2 * seededFraction(symbol)));
  return {
    marketCap,
    marketCapRank: rank + 1,
    totalVolume: Math.round(marketCap * (0.02 + 0.08 * seededFraction(`${symbol} volume`))),
  };
}

export function getPopularCoins({ category = 'ALL', sort }: { category?: string; sort?: string }) {
  const coins = COINS.flatMap(chain => {
    const asset = findAsset(chain);
    return asset ? [{ asset, platforms: [] as Platform[] }] : [];
  });
  /** The application doesn't know it yet. */
  const newcomer = { ...coins[0], asset: { symbol: 'NEWCOIN', name: 'Coin of tomorrow', chain: 'TOMORROW' } };
  // Ranks are positions in this joined list, so coins come before tokens and the newcomer is last.
  // Having no platforms is what makes a row a coin.
  const rows = [...coins, ...findTokens(), newcomer].map(
    ({ asset: { symbol, name, chain }, platforms = [] }, rank) => {
      const market = marketOf(symbol);
      return {
        symbol,
        name,
        currentPrice: Number(market.priceUsd),
        priceChangePercentage24h: Number(market.priceChangeIn24Hours),
        qdNetworkId: platforms.length ? null : chain,
        assetType: platforms.length ? 'TOKEN' : 'COIN',
        platforms: Object.fromEntries(
          platforms.map(({ networkId, contractAddress }) => [networkId, contractAddress]),
        ),
        assetTags: [],
        ...figuresOf(symbol, rank),
      };
    },
  );
  // Any sort but MARKET_CAP, or none, means volume. Filtering comes after ranking, so a row keeps
  // its rank within a category. An unknown category gives an empty list.
  const by = sort === 'MARKET_CAP' ? 'marketCap' : 'totalVolume';
  return rows
    .filter(({ symbol }) => category === 'ALL' || CATEGORIES[category]?.includes(symbol))
    .sort((a, b) => b[by] - a[by]);
}
