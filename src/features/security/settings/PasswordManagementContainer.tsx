/*
 * Shows the settings row that leads to changing the password, disabled for guests. It passes
 * `isChangePassword: true`, as opposed to setting a first password. The click handler doesn't look
 * at which row was tapped, so a second row would have to be told apart by its key.
 */
import { useIsGuest } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';

export function PasswordManagementContainer() {
  const navigation = useRootNavigation();
  const disabled = useIsGuest();
  return (
    <SettingOptionListView
      options={{
        titleKey: 'securitySettings_title_passwordManagement',
        items: [
          {
            key: 'ChangePassword',
            titleKey: 'securitySettings_title_changePassword',
            rightIcon: { iconType: SettingIconType.ARROW },
            disabled,
          },
        ],
      }}
      onOptionClicked={() =>
        navigation.navigate(RouteName.SETTING_SECURITY_CHANGE_PASSWORD, { isChangePassword: true })
      }
    />
  );
}
