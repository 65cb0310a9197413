/** Functions that only need a coin type's text, and not the table of coins. */
import { isSameText } from '@/utils/texts';
import { btcCoin, btcFamily, CoinType, CUSTOM_EVM_COIN_TYPE_PREFIX } from './coinType.table';
import { EVM_CHAIN_MAP, EVM_COINTYPE_TO_CHAINID_MAP } from './evmChains.table';

/** The chain's own coin: the type itself for a main coin, the network's coin for a token. Case-sensitive. */
export function getMainCoin(coinType: CoinType): CoinType {
  if (coinType === CoinType.BTC_OMNI) return CoinType.BTC;
  if (coinType.startsWith(CoinType.BEP2_PREFIX)) return CoinType.BNB;
  if (coinType.startsWith(CoinType.ETH_PREFIX)) return CoinType.ETH;
  if (coinType.startsWith(CoinType.TT_PREFIX)) return CoinType.TT;
  return coinType.split(':', 1)[0] ?? coinType;
}

const PREFIXES: Record<CoinType, string> = {
  [CoinType.ETH]: CoinType.ETH_PREFIX,
  [CoinType.BNB]: CoinType.BEP2_PREFIX,
  [CoinType.BTC]: CoinType.BTC_OMNI_PREFIX,
};

/** The start of the coin types of a chain's tokens. */
export function getTokenTypePrefix(coinType: CoinType): string {
  const mainCoin = getMainCoin(coinType);
  return PREFIXES[mainCoin] ?? `${mainCoin}:`;
}

/** The ID stays as it is, so coin types are compared without regard to case. */
export function getTokenType(mainCoinType: CoinType, tokenId: string): CoinType {
  return getTokenTypePrefix(mainCoinType) + tokenId;
}

export function isToken(coinType: CoinType): boolean {
  return coinType === CoinType.BTC_OMNI || coinType.includes(':');
}

export function isBtcCoin(coinType: CoinType | undefined): boolean {
  return !!coinType && btcCoin.includes(coinType);
}

export const isBTC = isBtcCoin;

export function isBtcFamily(coinType: CoinType): boolean {
  if (!coinType) throw new Error(`isBtcFamily input coinType not found, coinType = ${coinType}`);
  return btcFamily.includes(coinType);
}

export function isBtcToken(coinType: CoinType): boolean {
  if (!coinType) throw new Error(`isBtcToken input coinType not found, coinType = ${coinType}`);
  return coinType === CoinType.BTC_OMNI;
}

const STELLAR_FAMILY: readonly CoinType[] = [CoinType.XLM, CoinType.KAU, CoinType.KAG];

export function isStellerFamily(coinType: CoinType): boolean {
  return STELLAR_FAMILY.includes(coinType);
}

const isTokenOf = (mainCoin: CoinType) => (coinType: CoinType) =>
  isToken(coinType) && getMainCoin(coinType) === mainCoin;

export const isERC20 = isTokenOf(CoinType.ETH);
export const isTRC20 = isTokenOf(CoinType.TRX);
export const isXrpToken = isTokenOf(CoinType.XRP);
export const isSolanaToken = isTokenOf(CoinType.SOL);
export const isAdaToken = isTokenOf(CoinType.ADA);

/** Whether it is Sui or a token on Sui. */
export const isSuiCoinType = (coinType: CoinType): boolean => getMainCoin(coinType) === CoinType.SUI;

export const isFlare = (coinType: CoinType): boolean => getMainCoin(coinType) === CoinType.FLR;

export const isBscOrBep20 = (coinType: CoinType): boolean => getMainCoin(coinType) === CoinType.BSC;

/** Whether it is an EVM chain, official or user-added, or a token on one. */
export function isEvm(coinType: CoinType): boolean {
  return getMainCoin(coinType) in EVM_COINTYPE_TO_CHAINID_MAP || isCustomEvm(coinType);
}

export const isEvmCoinType = isEvm;

export const isEvmToken = (coinType: CoinType): boolean => isToken(coinType) && isEvm(coinType);

/** EVM chains with their own derivation paths, so their addresses differ from Ethereum's. */
const OWN_EVM_KEYS: readonly CoinType[] = [CoinType.ETC, CoinType.FLR, CoinType.SGB];

/** Whether the address is the same as on Ethereum. These chains share an account key. */
export const isAddressSameAsEth = (coinType: CoinType): boolean =>
  isEvm(coinType) && !OWN_EVM_KEYS.includes(getMainCoin(coinType));

const SHARED_KEYS: Readonly<Record<CoinType, CoinType>> = {
  [CoinType.SGB]: CoinType.FLR,
  [CoinType.LUNC]: CoinType.LUNA,
};

function keysOf(coinType: CoinType): CoinType {
  if (isAddressSameAsEth(coinType)) return CoinType.ETH;
  const mainCoin = getMainCoin(coinType);
  if (isBtcCoin(mainCoin)) return CoinType.BTC;
  return isStellerFamily(mainCoin) ? CoinType.XLM : (SHARED_KEYS[mainCoin] ?? mainCoin);
}

/** Whether a wallet has the same addresses on both networks. Addresses with other keys may look the same. */
export const hasSameKeys = (one: CoinType, other: CoinType): boolean => keysOf(one) === keysOf(other);

/** Fees are paid in the chain's own coin. */
export const getFeeCoinType = getMainCoin;

/** Whether it is a user-added EVM network or a token on one. */
export function isCustomEvm(coinType: CoinType): boolean {
  return getMainCoin(coinType).includes(CUSTOM_EVM_COIN_TYPE_PREFIX);
}

export function getCustomEvmCoinTypeByChainId(chainId: number): CoinType {
  return `${CUSTOM_EVM_COIN_TYPE_PREFIX}${chainId}`;
}

export function parseCustomEvmChainId(coinType: CoinType): number {
  if (!isCustomEvm(coinType))
    throw new Error(`parseCustomEvmChainId: input should be customEvm. input=${coinType}`);
  return Number.parseInt(coinType.split(/[=:]/)[1] ?? '', 10);
}

/** Ignores case, because coin types from different sources differ in it. */
export const isSameCoinType: (a: CoinType, b: CoinType) => boolean = isSameText;

/** The part after the prefix: a contract address, or the chain's own kind of token ID. */
export function getTokenAddress(coinType: CoinType): string {
  const prefix = getTokenTypePrefix(coinType);
  return coinType.startsWith(prefix) ? coinType.slice(prefix.length) : '';
}

/** The official coin type for a user-added network that has since become official. Tokens keep their contract. */
export function mapToOfficialEvmCoinType(coinType: CoinType): CoinType {
  if (!isCustomEvm(coinType))
    throw new Error(`mapToOfficialEvmCoinType: input should be customEvm. input=${coinType}`);
  const chainId = parseCustomEvmChainId(coinType);
  const official = EVM_CHAIN_MAP[chainId]?.coinType;
  if (!official) throw new Error(`mapToOfficialEvmCoinType: chain ${chainId} is not official`);
  return isToken(coinType) ? getTokenType(official, getTokenAddress(coinType)) : official;
}

/** Ignores case only for hexadecimal addresses. */
export const isSameAddress = (coinType: CoinType, a: string, b: string): boolean =>
  isEvm(coinType) ? isSameText(a, b) : a === b;
