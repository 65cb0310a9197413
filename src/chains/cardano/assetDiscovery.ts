/** Adds wallets for tokens that are found at a card's addresses, and keeps the decimals of known ones. */
import { isSameCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMarketDataService } from '@/services/market/marketDataService';
import { lazy } from '@/utils/singleton';
import { recoverWallets, type TokenInformation } from '../recoverWallets';
import type { CardanoTokenAsset } from './assets';

const NAME = 'CardanoAssetDiscovery';

/**
 * Picks the tokens that have no wallet yet. Those in the token map need only their coin type; for
 * others, name, symbol and decimals are returned in tokenInfoMap, so a coin type without an entry
 * there is a token the map knows.
 */
export function selectCardanoTokensToRegister(
  tokens: readonly CardanoTokenAsset[],
  known: readonly CoinType[],
) {
  const coinTypes: CoinType[] = [];
  const tokenInfoMap: Record<CoinType, TokenInformation> = {};
  for (const token of tokens) {
    const coinType = buildAdaTokenCoinType(token.contractAddress);
    if (known.includes(coinType)) continue;
    const { tokenSymbol: symbol, tokenName, decimals } = token;
    if (!getTokenItemFromMap(coinType)) {
      // Zero decimals are valid, so only null counts as missing. A missing name is no obstacle, as
      // the symbol replaces it.
      if (decimals === null || !symbol) {
        const text = 'skip custom token for incomplete metadata.';
        console.log(`selectCardanoTokensToRegister >>> ${text} asset=`, token);
        continue;
      }
      tokenInfoMap[coinType] = { name: tokenName || symbol, symbol, decimals };
    }
    coinTypes.push(coinType);
  }
  return { coinTypes, tokenInfoMap };
}

function report(caller: string, error: unknown): void {
  console.log(`${NAME}.${caller} >>> error=`, error);
  SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: `${NAME}.${caller}` });
}

/** The new balance is counted by these, so what is sent has to be, too. */
function updateDecimals(wallets: readonly WalletDTO[], tokens: readonly CardanoTokenAsset[]): void {
  for (const { contractAddress, decimals } of tokens) {
    const coinType = buildAdaTokenCoinType(contractAddress);
    // A contract that was typed may be in capitals.
    const wallet = wallets.find(known => isSameCoinType(known.coinType, coinType));
    // Null means that the decimals are unknown, which must not overwrite a known number. Equal
    // ones cause no write.
    if (wallet && decimals !== null && decimals !== wallet.decimals)
      getWalletRepository().updateDecimals(wallet.walletId, decimals);
  }
}

async function registerNewTokens(cardId: string, tokens: readonly CardanoTokenAsset[]): Promise<void> {
  if (!tokens.length) return;
  const repository = getWalletRepository();
  const wallets = repository.queryWalletsByFilter({ cardId, sameNetworkCoinType: CoinType.ADA });
  // Comes before the early returns below, so that known wallets are corrected even if there is no
  // ADA wallet or no new token.
  updateDecimals(wallets, tokens);
  const ada = wallets.find(({ coinType }) => coinType === CoinType.ADA);
  // The ADA wallet's addresses decide which tokens may be added, so without it none are.
  if (!ada) return;
  // What lies at a hidden address comes once that is shown again.
  const shown = new Set(ada.addresses.filter(({ hidden }) => !hidden).map(({ address }) => address));
  // One shown address that holds the token is enough. A token with an empty list of balances, such
  // as one with unknown decimals, is dropped here as well.
  const { coinTypes, tokenInfoMap } = selectCardanoTokensToRegister(
    tokens.filter(({ balances }) => balances.some(({ address }) => shown.has(address))),
    wallets.map(({ coinType }) => coinType),
  );
  if (!coinTypes.length) return;
  // The wallets are recovered before any is created, so a failure there leaves the database
  // without half of them. They have to exist before their balances are written below.
  repository.createWallets(cardId, await recoverWallets(cardId, coinTypes, tokenInfoMap));
  const balances = tokens
    .map(token => ({ coinType: buildAdaTokenCoinType(token.contractAddress), balances: token.balances }))
    .filter(output => coinTypes.includes(output.coinType) && output.balances.length);
  if (balances.length) repository.updateBalances(cardId, balances);
  // Not awaited, so slow prices don't hold up the discovery. It needs its own catch, because a
  // later rejection wouldn't reach the one in discover.
  getMarketDataService()
    .getMarketData(coinTypes)
    .catch(error => report('fetchMarketData', error));
}

export class CardanoAssetDiscovery {
  /**
   * The cards with a discovery under way. Without this, two overlapping runs could both find a
   * token without a wallet and both create one.
   */
  readonly #running = new Set<string>();

  /** Never rejects. While it runs for a card, further calls for that one do nothing. */
  async discover(cardId: string, tokens: readonly CardanoTokenAsset[]): Promise<void> {
    if (!cardId || this.#running.has(cardId)) return;
    // Nothing is awaited between the check and this line, so two calls can't both pass it.
    this.#running.add(cardId);
    try {
      // The await keeps the card marked until the work is done, and lets the catch see a
      // rejection.
      await registerNewTokens(cardId, tokens);
    } catch (error) {
      report('discover', error);
    } finally {
      // Also runs after a failure, or the card would be ignored until the app restarts.
      this.#running.delete(cardId);
    }
  }
}

/**
 * Callers have to share one instance, since the set of running cards belongs to the instance.
 */
export const getCardanoAssetDiscovery = lazy(() => new CardanoAssetDiscovery());
