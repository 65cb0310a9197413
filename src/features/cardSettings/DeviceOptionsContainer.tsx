import { useCurrentCard } from '@/database/cards/cardHooks';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useAlertControllerRef } from '@/ui/alert/Alert';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { RouteName } from '@/utils/routeName.table';
import { PlzAllowNewPairingDeviceAlert } from './PlzAllowNewPairingDeviceAlert';
import { useIsBleCard } from './useIsBleCard';

const rightIcon = { iconType: SettingIconType.ARROW };

/** The paired phones, and the settings for pairing new ones. */
export function DeviceOptionsContainer() {
  const navigation = useRootNavigation();
  const hidden = !useIsBleCard();
  const isLocked = useCurrentCard()?.locked === true;
  const allowFirst = useAlertControllerRef();
  const allowNewPhones = () => navigation.navigate(RouteName.CARD_ALLOW_NEW_PAIRING);
  return (
    <>
      <SettingOptionListView
        options={{
          titleKey: 'cardSettings_title_devices',
          items: [
            { key: 'PairedDevices', titleKey: 'deviceManagement_title', rightIcon },
            { key: 'PairingPassword', titleKey: 'st_title_pairing_password', rightIcon, hidden },
            { key: 'AllowNewPairing', titleKey: 'tv_setting_allow_new_pairing_str', rightIcon, hidden },
          ],
        }}
        onOptionClicked={({ key }) => {
          if (key === 'PairedDevices') navigation.navigate(RouteName.CARD_PAIRED_DEVICES);
          else if (key === 'AllowNewPairing') allowNewPhones();
          // The pairing password is useless while the card refuses new phones.
          else if (isLocked) allowFirst.current?.showAlert();
          else navigation.navigate(RouteName.CARD_PAIRING_PASSWORD);
        }}
      />
      <PlzAllowNewPairingDeviceAlert alertControllerRef={allowFirst} onGoingTo={allowNewPhones} />
    </>
  );
}
