/** The backend's coins and tokens, by its names for them. */
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP } from '@/coins/backendSymbols.table';
import { type Coin, coinTypeToCoinMap } from '@/coins/coins.table';
import { CoinType } from '@/coins/coinType.table';
import { EVM_COINTYPE_TO_CHAINID_MAP } from '@/coins/evmChains.table';
import { OFFICIAL_TOKENS, type OfficialToken } from '@/coins/tokens.table';
import { isSameText } from '@/utils/texts';

export interface Asset {
  /** The backend's symbol of the chain. */
  chain: string;
  /** As in the request; absent for a chain's own coin. */
  tokenId?: string;
  symbol: string;
  name: string;
  decimals: number;
  explorerTxUrl: string;
  /** Of EVM chains. */
  chainId?: number;
  isTestnet: boolean;
}

/** Where several coin types share a symbol, it means the first of them. */
const CHAINS = new Map<string, CoinType>(
  Object.entries(COIN_TYPE_VS_API_COIN_SYMBOL_MAP)
    .reverse()
    .map(([coinType, symbol]) => [symbol, coinType]),
);

export const chainSymbols: string[] = [...CHAINS.keys()];

function findChain(symbol: string): { coinType: CoinType; coin: Coin } | undefined {
  const coinType = CHAINS.get(symbol) ?? '';
  const coin = coinTypeToCoinMap[coinType];
  return coin && { coinType, coin };
}

/** On Solana, newer tokens have a program of their own. */
export const PYUSD = '2b1kV6DkPAnxd5ixfnxCpjxmKwqjjaYmCZfHsFu24GXo';

/** On the XRP Ledger. */
export const SOLO = '534F4C4F00000000000000000000000000000000.rsoLo2S1kiGeCcn6hCUXVrCpGMWLrRrLZz';

const rare = (contractAddress: string): OfficialToken[] => [
  { symbol: 'RARE', name: 'Rare Token', contractAddress, unit: '9' },
];

/** Tokens that people have to add themselves. */
export const OTHER_TOKENS: Readonly<Record<CoinType, readonly OfficialToken[]>> = {
  ...Object.fromEntries(
    Object.keys(EVM_COINTYPE_TO_CHAINID_MAP).map(chain => [chain, rare(`0x${'77'.repeat(20)}`)]),
  ),
  [CoinType.TRX]: [
    { symbol: 'TUSD', name: 'TrueUSD', contractAddress: 'TUpMhErZL2fhh4sVNULAbNKLokS4GjC1F4', unit: '18' },
  ],
  [CoinType.SOL]: [{ symbol: 'PYUSD', name: 'PayPal USD', contractAddress: PYUSD, unit: '6' }],
  [CoinType.XRP]: [{ symbol: 'SOLO', name: 'Sologenic', contractAddress: SOLO, unit: '15' }],
  [CoinType.ADA]: rare(`${'77'.repeat(28)}52415245`),
  [CoinType.SUI]: rare(`0x${'77'.repeat(32)}::rare::RARE`),
  [CoinType.TON]: rare('EQB3d3d3d3d3d3d3d3d3d3d3d3d3d3d3d3d3d3d3d3d3dxGx'),
};

/** The tokens of a chain, with the IDs that the backend uses. */
export function tokensOf(chain: string) {
  const coinType = findChain(chain)?.coinType ?? '';
  return [...(OFFICIAL_TOKENS[coinType] ?? []), ...(OTHER_TOKENS[coinType] ?? [])];
}

/** Both Terra chains name their main coin too. */
const MAIN_COIN_IDS = ['luna', 'uluna'];

export function findAsset(chain: string, tokenId?: string | null): Asset | undefined {
  const found = findChain(chain);
  if (!found) return undefined;
  const { coin, coinType } = found;
  const shared = {
    chain,
    explorerTxUrl: coin.explorer.tx,
    chainId: EVM_COINTYPE_TO_CHAINID_MAP[coinType],
    isTestnet: !!coin.isTestnet,
  };
  if (!tokenId || MAIN_COIN_IDS.includes(tokenId)) {
    return { ...shared, symbol: coin.symbol, name: coin.name, decimals: coin.decimals };
  }
  const token = tokensOf(chain).find(
    ({ contractAddress, symbol }) => isSameText(contractAddress, tokenId) || symbol === tokenId,
  );
  return (
    token && { ...shared, tokenId, symbol: token.symbol, name: token.name, decimals: Number(token.unit) }
  );
}

export const ETHEREUM = COIN_TYPE_VS_API_COIN_SYMBOL_MAP[CoinType.ETH];
