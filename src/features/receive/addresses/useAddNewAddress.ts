import { deriveNewAddress } from '@/chains/deriveNewAddress';
import { getMainCoin } from '@/coins/coinType';
import { ReceivePage } from '@/coins/featureCoins';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useLoadWalletBalances } from '@/services/refresh/loadWallets';
import { canAddMoreEnabledAddresses, getAddressEnabledLimit } from '@/services/wallets/addressLimits';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { delay } from '@/utils/delay';
import { useTask } from '@/utils/hooks/useTask';
import { canAddMoreZeroBalanceAddresses } from './zeroBalanceLimit';

/** The minimum time for the spinner. Without it, users might not notice that an address was added. */
const ADDING_MS = 500;

/** Adds an address to a wallet and to all others on its chain. Errors contain a text for the user. */
export function useAddNewAddress(wallet: WalletEntity) {
  const { t } = useTranslation();
  const walletMode = useWalletMode();
  const loadBalances = useLoadWalletBalances();

  const findRefusal = (): string | undefined => {
    const { coinType, addresses } = wallet;
    if (!ReceivePage.checkIsSupportedNewAddress(walletMode, getMainCoin(coinType)))
      return t('receive_error_unsupportAddingAddress', {
        blockchain: CoinUtils.getMainCoinNameByCoinType(coinType),
      });
    if (!canAddMoreZeroBalanceAddresses(addresses)) return t('selectAddress_dialog_des_canNotAddAddress');
    if (!canAddMoreEnabledAddresses(addresses, coinType))
      return t('selectAddress_dialog_des_addressLimitReached', { max: getAddressEnabledLimit(coinType) });
    return undefined;
  };

  /** The address may have been used before, with the same recovery phrase in another wallet. */
  const refresh = async (address: string) => {
    const { cardId, coinType } = wallet;
    const filter = { cardId, sameNetworkCoinType: coinType, filterAddresses: [address] };
    try {
      await loadBalances(getWalletRepository().queryWalletsByFilter(filter));
    } catch (error) {
      console.error('useAddNewAddress loadBalances error=', error);
    }
  };

  const { fetch, loading, error, reset } = useTask(
    async () => {
      const refusal = findRefusal();
      if (refusal) throw new Error(refusal);
      await delay(ADDING_MS);
      const address = await deriveNewAddress(wallet.coinType, wallet.cardId);
      getWalletRepository().createAddressesForSameNetwork(wallet.walletId, address);
      void refresh(address);
    },
    { whileRunning: 'ignore' },
  );
  return { addNewAddress: fetch, loading, error: error?.message, clearError: reset };
}
