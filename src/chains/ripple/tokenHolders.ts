/*
 * Decides from the trust lines of an address whether it can receive a token.
 */
import type { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { findTrustLine, letsTokenIn } from '@/services/nodes/xrplTrustLines';

/** Whether payments of a token arrive at this address. */
export async function acceptsToken(coinType: CoinType, address: string): Promise<boolean> {
  const { issuer } = parseXrpTokenCoinType(coinType);
  // An issuer needs no trust line for its own token, so this answers without a request to the
  // node.
  if (address === issuer) return true;
  return letsTokenIn(findTrustLine(await getXrplRpcApi().getAccountLines(address, issuer), coinType));
}
