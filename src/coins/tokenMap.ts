/** The official tokens by coin type. */
import { COIN_MAP } from './coinConfig';
import { getTokenType, getTokenTypePrefix } from './coinType';
import { CoinType } from './coinType.table';
import { OFFICIAL_TOKENS, type OfficialToken } from './tokens.table';

export interface TokenItem {
  coinType: CoinType;
  mainCoinType: CoinType;
  name: string;
  symbol: string;
  decimals: number;
  /** The transaction ID is appended. */
  explorerTxUrl: string;
  /** The maker's signature over name, decimals and contract, which cards check. Empty if there is none. */
  signature: string;
}

/** A row in the token table of a coin package. */
export interface SdkToken extends OfficialToken {
  signature?: string;
}

export type TokenMap = Readonly<Record<string, TokenItem>>;

/** Contracts that only differ in case are the same token; the later row is used. */
export function createTokenMapFromSdk(
  mainCoinType: CoinType,
  { sdkTokenType, tokenTypePrefix }: { sdkTokenType: readonly SdkToken[]; tokenTypePrefix: string },
): TokenMap {
  const explorerTxUrl = COIN_MAP[mainCoinType]?.explorerTxUrl;
  if (explorerTxUrl === undefined) throw new Error(`createTokenMapFromSdk: no coin ${mainCoinType}`);
  return Object.fromEntries(
    sdkTokenType.map(({ contractAddress, name, symbol, unit, signature = '' }) => {
      const coinType = tokenTypePrefix + contractAddress;
      const decimals = Number(unit);
      return [
        coinType.toLowerCase(),
        { coinType, mainCoinType, name, symbol, decimals, explorerTxUrl, signature },
      ];
    }),
  );
}

const TOKEN_MAP: TokenMap = Object.assign(
  {},
  ...Object.entries(OFFICIAL_TOKENS).map(([mainCoinType, sdkTokenType]) =>
    createTokenMapFromSdk(mainCoinType, { sdkTokenType, tokenTypePrefix: getTokenTypePrefix(mainCoinType) }),
  ),
);

export const getTokenItemFromMap = (coinType: CoinType): TokenItem | undefined =>
  TOKEN_MAP[coinType.toLowerCase()];

export const getTokenMapValues = (): TokenItem[] => Object.values(TOKEN_MAP);

export const getTokenMapKeys = (): CoinType[] => getTokenMapValues().map(({ coinType }) => coinType);

/** The stable coins of Terra Classic. They belong to the chain itself and have no contracts. */
export const LUNC_STABLE_COIN_MAP: Readonly<Record<CoinType, string>> = Object.fromEntries(
  (OFFICIAL_TOKENS[CoinType.LUNC] ?? []).map(({ contractAddress, symbol }) => [
    getTokenType(CoinType.LUNC, contractAddress),
    symbol,
  ]),
);

export const getLUNCStableCoinSymbol = (coinType: CoinType): string | undefined =>
  LUNC_STABLE_COIN_MAP[coinType];

export const isTerraStableCoin = (coinType: CoinType): boolean => coinType in LUNC_STABLE_COIN_MAP;
