/*
 * Draws the row for the security settings and, for some wallets, the one for deleting the wallet.
 * The first hands over to the security use case, the second navigates to the reset page. Whether
 * the second appears is decided from the current card ID and the wallet mode.
 */
import { useHasRecovered } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useSecuritySettingUseCase } from '@/features/security/settings/useSecuritySettingUseCase';
import { useCardIdV2 } from '@/state/currentCard';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

const rightIcon = { iconType: SettingIconType.ARROW };

/** The settings section for protecting and removing the wallet. */
export function SecurityOptionsContainer() {
  const navigation = useRootNavigation();
  const { enterSecuritySetting } = useSecuritySettingUseCase();
  // Deletion is offered if this and `isSoftware` are both true. A software wallet that hasn't been
  // recovered yet has no such row, and neither has a card, recovered or not.
  const hasWallet = useHasRecovered(useCardIdV2());
  const isSoftware = useWalletMode() === WalletMode.Software;
  const open = {
    Security: enterSecuritySetting,
    DeleteWallet: () => navigation.navigate(RouteName.SETTING_RESET_WALLET),
  };
  // The press handler discards what the chosen function returns, so nothing here waits for the
  // security flow or handles its failure.
  return (
    <SettingOptionListView<keyof typeof open>
      options={{
        titleKey: 'settings_title_security',
        items: [
          {
            key: 'Security',
            titleKey: 'set_btn_title_txAuthentication',
            contentKey: 'set_btn_des_txAuthentication',
            leftIcon: { iconType: SettingIconType.SECURITY },
            rightIcon,
          },
          {
            key: 'DeleteWallet',
            titleKey: 'deleteWallet_row',
            leftIcon: { iconType: SettingIconType.DELETE_WALLET },
            rightIcon,
            hidden: !hasWallet || !isSoftware,
          },
        ],
      }}
      onOptionClicked={({ key }) => void open[key]()}
    />
  );
}
