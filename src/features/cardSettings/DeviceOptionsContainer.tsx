/*
 * Lists the pages about paired phones and opens the one whose row is tapped. The list of paired
 * phones is offered for every card, while the pairing password and the switch for new phones need
 * a Bluetooth card.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';
import { useIsBleCard } from './useIsBleCard';

const rightIcon = { iconType: SettingIconType.ARROW };

/** The paired phones, and the settings for pairing new ones. */
export function DeviceOptionsContainer() {
  const navigation = useRootNavigation();
  // Applies to the last two rows only. The first row has no hidden flag, so the group is never
  // empty.
  const hidden = !useIsBleCard();
  // The row keys are typed by this object, so each row must have a handler here.
  const open = {
    PairedDevices: () => navigation.navigate(RouteName.CARD_PAIRED_DEVICES),
    PairingPassword: () => navigation.navigate(RouteName.CARD_PAIRING_PASSWORD),
    AllowNewPairing: () => navigation.navigate(RouteName.CARD_ALLOW_NEW_PAIRING),
  };
  return (
    <SettingOptionListView<keyof typeof open>
      options={{
        titleKey: 'cardSettings_title_devices',
        items: [
          { key: 'PairedDevices', titleKey: 'deviceManagement_title', rightIcon },
          { key: 'PairingPassword', titleKey: 'st_title_pairing_password', rightIcon, hidden },
          { key: 'AllowNewPairing', titleKey: 'tv_setting_allow_new_pairing_str', rightIcon, hidden },
        ],
      }}
      onOptionClicked={({ key }) => open[key]()}
    />
  );
}
