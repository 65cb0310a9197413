import { COIN_MAP } from './coinConfig';
import { isEvm } from './coinType';
import { CoinType, CUSTOM_EVM_COIN_TYPE_PREFIX } from './coinType.table';
import { getTokenItemFromMap } from './tokenMap';

const prefixes = [CoinType.ETH_PREFIX, CoinType.BEP2_PREFIX, CoinType.TT_PREFIX, CoinType.BTC_OMNI_PREFIX];

/** Coins, and what their tokens begin with. */
const HEADS = new Map(
  [...Object.keys(COIN_MAP), ...prefixes.map(prefix => prefix.replace(':', ''))].map(head => [
    head.toLowerCase(),
    head,
  ]),
);

/** The same coin in the official letters. Contracts on EVM chains are written in lower case. */
export function toOfficialCoinType(coinType: CoinType): CoinType {
  const token = getTokenItemFromMap(coinType);
  if (token) return token.coinType;
  const end = coinType.indexOf(':');
  const head = end < 0 ? coinType : coinType.slice(0, end);
  const official =
    HEADS.get(head.toLowerCase()) ??
    head.replace(new RegExp(`^${CUSTOM_EVM_COIN_TYPE_PREFIX}`, 'i'), CUSTOM_EVM_COIN_TYPE_PREFIX);
  if (end < 0) return official;
  const rest = coinType.slice(end);
  return official + (isEvm(`${official}:`) ? rest.toLowerCase() : rest);
}
