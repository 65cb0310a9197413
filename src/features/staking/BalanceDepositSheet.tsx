/*
 * Offers up to three actions for a coin and an address. Buying and swapping are listed only if
 * their pages are available, while copying the address is always possible. Each press closes the
 * sheet first, then navigates or copies.
 */
import { setStringAsync } from 'expo-clipboard';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useHasPage } from '@/features/pageActions/useWalletPageActions';
import { getSymbol } from '@/services/coins/coinLookup';
import { ActionSheet } from '@/ui/actionSheet/ActionSheet';
import { actionAfterModalBackOverlayFix } from '@/ui/actionSheet/actionAfterModalBackOverlayFix';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { RouteName } from '@/utils/routeName.table';

interface Props {
  isVisible: boolean;
  coinType: CoinType;
  /**
   * Shown in full below the copy action, so one can see what will be copied.
   */
  address: string;
  onClose: () => void;
}

/** The ways to more of a coin: to buy it, to swap for it, or to have it sent. */
export function BalanceDepositSheet({ isVisible, coinType, address, onClose }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const navigation = useRootNavigation();
  const hasPage = useHasPage();
  return (
    <ActionSheet
      title={t('staking_topUp_title', { symbol: getSymbol(coinType) })}
      isModalVisible={isVisible}
      dismiss={onClose}
      actions={[
        ...(hasPage(RouteName.EXCHANGE_PURCHASE_NAVIGATOR)
          ? [{ key: 'buy', title: t('wallet_btn_buy') }]
          : []),
        ...(hasPage(RouteName.EXCHANGE) ? [{ key: 'swap', title: t('staking_topUp_swap') }] : []),
        { key: 'copy', title: t('staking_topUp_copy'), description: address },
      ]}
      onActionClicked={async key => {
        // Comes before the navigation, so the sheet isn't left open above the new page.
        onClose();
        if (key === 'buy') {
          // The purchase page lies in a navigator of its own, so the coin goes to the nested
          // screen.
          const params = { defaultCoinType: coinType };
          return actionAfterModalBackOverlayFix(() =>
            navigation.navigate('EXCHANGE_PURCHASE_NAVIGATOR', { screen: 'EXCHANGE_PURCHASE', params }),
          );
        }
        if (key === 'swap') {
          // The coin is the target of the swap. What is paid with stays open.
          const params = { defaultToCoin: { coinType } };
          return actionAfterModalBackOverlayFix(() => navigation.navigate('EXCHANGE', params));
        }
        // Reached by the remaining key, "copy". The toast waits for the clipboard, so it doesn't
        // appear if writing fails.
        await setStringAsync(address);
        showToast(t('cmm_copy_address'));
      }}
    />
  );
}
