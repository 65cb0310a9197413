import { ScrollView } from 'react-native';
import { useHasRecovered } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useNavigateToAddressBookList } from '@/features/recipient/addressBookNavigation';
import { useSecuritySettingUseCase } from '@/features/security/settings/useSecuritySettingUseCase';
import { useCardIdV2, useIsQuendalionM } from '@/state/currentCard';
import { flowActions } from '@/state/flow';
import { getStore } from '@/state/store';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { space } from '@/ui/theme/scale';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';

const rightIcon = { iconType: SettingIconType.ARROW };

/** The settings tab. */
export function SettingContainer() {
  const navigation = useRootNavigation();
  const { enterSecuritySetting } = useSecuritySettingUseCase();
  const openContacts = useNavigateToAddressBookList();
  const hasWallet = useHasRecovered(useCardIdV2());
  const isMCard = useIsQuendalionM();
  const isSoftware = useWalletMode() === WalletMode.Software;
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <ThemeHeader titleKey="setting_title" headerBtnType={HeaderBtnType.none} showBottomDivider={false} />
      <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>
        <SettingOptionListView
          options={{
            items: [
              {
                key: 'CardSettings',
                titleKey: 'cardSettings_title',
                contentKey: 'cardSettings_des',
                rightIcon,
                disabled: !hasWallet,
                hidden: isSoftware,
              },
              {
                key: 'UpdateBalance',
                titleKey: 'settings_title_updateCardBalances',
                disabled: !hasWallet,
                // No other card shows any.
                hidden: !isMCard,
              },
              {
                key: 'Security',
                titleKey: 'set_btn_title_txAuthentication',
                contentKey: 'set_btn_des_txAuthentication',
                rightIcon,
              },
              { key: 'AddressBook', titleKey: 'settings_title_addressBook', rightIcon },
              {
                key: 'CustomNetwork',
                titleKey: 'settings_title_customNetworks',
                rightIcon,
                hidden: isMCard,
              },
              {
                key: 'DeleteWallet',
                titleKey: 'deleteWallet_row',
                rightIcon,
                hidden: !hasWallet || !isSoftware,
              },
            ],
          }}
          onOptionClicked={({ key }) => {
            if (key === 'Security') enterSecuritySetting();
            else if (key === 'CardSettings') navigation.navigate(RouteName.CARD_SETTINGS);
            else if (key === 'UpdateBalance') getStore().dispatch(flowActions.updateCardBalancesRequested());
            else if (key === 'AddressBook') openContacts({});
            else if (key === 'CustomNetwork') navigation.navigate(RouteName.MANAGE_CUSTOM_NETWORK);
            else navigation.navigate(RouteName.SETTING_RESET_WALLET);
          }}
        />
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}
