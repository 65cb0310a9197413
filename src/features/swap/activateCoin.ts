import { getTokenInfoNetwork } from '@/coins/backendSymbols';
import { TokenInfoNetworkVsCoinType } from '@/coins/backendSymbols.table';
import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import { includes } from '@/coins/lists';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { getCustomEvmTokenInfo, getSingleTokenInfoWithoutBase64Icon } from '@/services/backend/tokenInfo';
import { findCoin } from '@/services/coins/coinLookup';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { getStore } from '@/state/store';
import { walletActions } from '@/state/wallet';
import type { SwapCoin } from './swapCoins';

/** Without its decimals, no wallet can add a token. It can still be sent to an address elsewhere. */
export const canActivate = ({ coinType, decimals }: SwapCoin): boolean =>
  !isToken(coinType) ||
  !!decimals ||
  !!findCoin(coinType) ||
  isCustomEvm(coinType) ||
  includes(Object.values(TokenInfoNetworkVsCoinType), getMainCoin(coinType));

/** Adds a coin to the wallet. Missing decimals of a token are fetched. */
export async function activateCoin(coin: SwapCoin): Promise<boolean> {
  const { coinType, name, symbol, iconUrl } = coin;
  if (!TokenUtils.hasTokenAddress(coinType)) return callAddCoins([coinType]);
  if (iconUrl) getStore().dispatch(walletActions.IconUrlsChange({ [coinType]: iconUrl }));
  return callAddCoins([coinType], async () => {
    const decimals =
      coin.decimals ?? TokenUtils.getTokenInfo(coinType)?.decimals ?? (await askForDecimals(coin));
    return { [coinType]: { tokenName: name, symbol, decimals } };
  });
}

async function askForDecimals({ coinType }: SwapCoin): Promise<string> {
  const address = TokenUtils.getTokenAddress(coinType);
  const { decimals } = await (isCustomEvm(coinType)
    ? getCustomEvmTokenInfo({ address, coinType })
    : getSingleTokenInfoWithoutBase64Icon({ address, network: getTokenInfoNetwork(coinType) }));
  return decimals;
}
