/*
 * Finds the symbol and decimals of a Cardano token, and shortens symbols to what a card can
 * display. A lookup asks the app's token map first and the backend second, and callers for the
 * same coin share one promise. If neither gives a complete answer, the wallet entry stored for the
 * card is used, and the original error is thrown if there is none.
 */
import { TokenInfoNetwork } from '@/coins/backendSymbols.table';
import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getSingleTokenInfo } from '@/services/backend/tokenInfo';

export interface TokenMetadata {
  symbol: string;
  /** As a decimal text. */
  decimals: string;
}

/** Running and finished requests. Failed ones are retried. */
const known = new Map<CoinType, Promise<TokenMetadata>>();

/** If nobody answers, a wallet still knows its own tokens. */
export async function getCardanoTokenMetadata(coinType: CoinType, cardId: string): Promise<TokenMetadata> {
  try {
    return await lookUpOnce(coinType);
  } catch (error) {
    // The stored values stay out of the map, and the failed lookup has already left it, so the
    // next call asks the backend again.
    const stored = readFromWalletRepositorySafely(coinType, cardId);
    if (stored) return stored;
    throw error;
  }
}

function lookUpOnce(coinType: CoinType): Promise<TokenMetadata> {
  const found = known.get(coinType);
  if (found) return found;
  // The promise is kept, not its result, so callers that arrive during a request share it. The
  // handler runs after the entry is set below, as promise callbacks are asynchronous, so a failure
  // can't leave its entry behind.
  const lookup = lookUp(coinType).catch(error => {
    known.delete(coinType);
    throw error;
  });
  known.set(coinType, lookup);
  return lookup;
}

/** For callers that know of changed metadata; otherwise it is kept until the application ends. */
export const clearCardanoTokenMetadataCache = (): void => known.clear();

async function lookUp(coinType: CoinType): Promise<TokenMetadata> {
  const official = getTokenItemFromMap(coinType);
  // Zero decimals count as known. An unlisted token, or one without decimals, goes on to the
  // backend.
  if (Number.isFinite(official?.decimals))
    return { symbol: official?.symbol ?? '', decimals: String(official?.decimals) };
  const address = getTokenAddress(coinType);
  const { symbol, decimals } = await getSingleTokenInfo({ address, network: TokenInfoNetwork.ADA });
  // Decimals must be plain digits: "6" passes, while "" or "6.5" throws and leads the caller to
  // the stored wallet.
  if (symbol && /^\d+$/.test(decimals)) return { symbol, decimals };
  throw new Error(
    `CardanoTokenMetadataSource >>> incomplete metadata from backend. coinType=${coinType}, symbol=${symbol}, decimals=${decimals}`,
  );
}

function readFromWalletRepositorySafely(coinType: CoinType, cardId: string): TokenMetadata | undefined {
  try {
    const wallet = getWalletRepository().findOneByFilter({ cardId, coinType });
    return wallet?.symbol ? { symbol: wallet.symbol, decimals: String(wallet.decimals) } : undefined;
  } catch (error) {
    console.log('CardanoTokenMetadataSource.readFromWalletRepositorySafely >>> error=', error);
    return undefined;
  }
}

const CARD_SYMBOL_LENGTH = 7;

/** A token symbol in the characters that cards can display. */
export function toCardanoCardSymbol(preferred?: string, fallback?: string): string {
  // Keeps the printable ASCII characters. The second trim removes a space left at the cut: "ABCDEF
  // GH" is cut to "ABCDEF " and ends as "ABCDEF".
  const reduce = (symbol = '') =>
    symbol
      .replace(/[^ -~]/g, '')
      .trim()
      .slice(0, CARD_SYMBOL_LENGTH)
      .trim();
  // A symbol without a single ASCII character is reduced to an empty text, so the next candidate
  // is tried.
  return reduce(preferred) || reduce(fallback) || 'CNT';
}
