import type { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType, toXrplCurrencyHex } from '@/coins/tokenId';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';

/**
 * Whether payments of a token arrive at this address. A trust line with a limit of 0 only holds what is there already.
 */
export async function acceptsToken(coinType: CoinType, address: string): Promise<boolean> {
  const { currency, issuer } = parseXrpTokenCoinType(coinType);
  if (address === issuer) return true;
  const lines = await getXrplRpcApi().getAccountLines(address, issuer);
  const line = lines.find(
    one => one.account === issuer && toXrplCurrencyHex(one.currency) === toXrplCurrencyHex(currency),
  );
  return Number(line?.limit) > 0;
}
