import type { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType, toXrplCurrencyHex } from '@/coins/tokenId';
import { readDecimal } from '@/utils/amounts';
import type { XrplTrustLine } from './xrplRpcApi';

/** An account's line for a token of the XRP Ledger. */
export function findTrustLine(
  lines: readonly XrplTrustLine[],
  coinType: CoinType,
): XrplTrustLine | undefined {
  const { currency, issuer } = parseXrpTokenCoinType(coinType);
  return lines.find(
    line => line.account === issuer && toXrplCurrencyHex(line.currency) === toXrplCurrencyHex(currency),
  );
}

/** With a limit of 0, what is there stays, but nothing more arrives. */
export const letsTokenIn = (line: XrplTrustLine | undefined): boolean => !!readDecimal(line?.limit)?.gt(0);

/** What an account holds of a token. The issuer has a negative balance, and can't spend anything. */
export function readTokenBalance(lines: readonly XrplTrustLine[], coinType: CoinType): string {
  const line = findTrustLine(lines, coinType);
  if (!line) return '0';
  if (line.balance === undefined) throw new Error(`readTokenBalance >>> no balance of ${coinType}`);
  return line.balance.startsWith('-') ? '0' : line.balance;
}
