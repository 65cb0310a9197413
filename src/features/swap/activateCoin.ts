import { getTokenInfoNetwork } from '@/coins/backendSymbols';
import { isCustomEvm } from '@/coins/coinType';
import type { AddCoins } from '@/features/coinRecovery/addCoinsRef';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { getCustomEvmTokenInfo, getSingleTokenInfoWithoutBase64Icon } from '@/services/backend/tokenInfo';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { getStore } from '@/state/store';
import { walletActions } from '@/state/wallet';
import type { SwapCoin } from './swapCoins';

/** Adds a coin to the wallet. Missing decimals of a token are fetched. */
export async function activateCoin(coin: SwapCoin, addCoins: AddCoins): Promise<void> {
  const { coinType, name, symbol, iconUrl } = coin;
  try {
    if (!TokenUtils.hasTokenAddress(coinType)) return addCoins([coinType]);
    const decimals =
      coin.decimals ?? TokenUtils.getTokenInfo(coinType)?.decimals ?? (await askForDecimals(coin));
    if (iconUrl) getStore().dispatch(walletActions.IconUrlsChange({ [coinType]: iconUrl }));
    addCoins([coinType], { [coinType]: { tokenName: name, symbol, decimals } });
  } catch (error) {
    console.warn('useActivateWallet get an error=', error);
    reportErrorToSentry(error, SentryDomain.CryptoExchange, 'ExchangeMainHooks.useActivateWallet', { coin });
  }
}

async function askForDecimals({ coinType }: SwapCoin): Promise<string> {
  const address = TokenUtils.getTokenAddress(coinType);
  const { decimals } = await (isCustomEvm(coinType)
    ? getCustomEvmTokenInfo({ address, coinType })
    : getSingleTokenInfoWithoutBase64Icon({ address, network: getTokenInfoNetwork(coinType) }));
  return decimals;
}
