import { useRootNavigation } from '@/features/navigation/hooks';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';
import { useIsBleCard } from './useIsBleCard';

const rightIcon = { iconType: SettingIconType.ARROW };

export function CardManagementOptionsContainer() {
  const navigation = useRootNavigation();
  if (!useIsBleCard()) return null;
  return (
    <SettingOptionListView
      options={{
        titleKey: 'cardSettings_title_card',
        items: [{ key: 'FullAddress', titleKey: 'tv_setting_show_full_address_str', rightIcon }],
      }}
      onOptionClicked={() => navigation.navigate(RouteName.CARD_FULL_ADDRESS)}
    />
  );
}
