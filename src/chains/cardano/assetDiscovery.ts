/** Adds wallets for tokens that are found at a card's addresses. */
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMarketDataService } from '@/services/market/marketDataService';
import { lazy } from '@/utils/singleton';
import { recoverWallets, type TokenInformation } from '../recoverWallets';
import type { CardanoTokenAsset } from './assets';

const NAME = 'CardanoAssetDiscovery';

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

async function registerNewTokens(cardId: string, tokens: readonly CardanoTokenAsset[]): Promise<void> {
  if (!tokens.length) return;
  const repository = getWalletRepository();
  const known = repository
    .queryWalletsByFilter({ cardId, sameNetworkCoinType: CoinType.ADA })
    .map(({ coinType }) => coinType);
  if (!known.includes(CoinType.ADA)) return;
  const { coinTypes, tokenInfoMap } = selectCardanoTokensToRegister(tokens, known);
  if (!coinTypes.length) return;
  repository.createWallets(cardId, await recoverWallets(cardId, coinTypes, tokenInfoMap));
  const balances = tokens
    .map(token => ({ coinType: buildAdaTokenCoinType(token.contractAddress), balances: token.balances }))
    .filter(output => coinTypes.includes(output.coinType) && output.balances.length);
  if (balances.length) repository.updateBalances(cardId, balances);
  getMarketDataService()
    .getMarketData(coinTypes)
    .catch(error => report('fetchMarketData', error));
}

export class CardanoAssetDiscovery {
  readonly #running = new Set<string>();

  /** Never rejects. While it runs for a card, further calls for that one do nothing. */
  async discover(cardId: string, tokens: readonly CardanoTokenAsset[]): Promise<void> {
    if (!cardId || this.#running.has(cardId)) return;
    this.#running.add(cardId);
    try {
      await registerNewTokens(cardId, tokens);
    } catch (error) {
      report('discover', error);
    } finally {
      this.#running.delete(cardId);
    }
  }
}

export const getCardanoAssetDiscovery = lazy(() => new CardanoAssetDiscovery());
