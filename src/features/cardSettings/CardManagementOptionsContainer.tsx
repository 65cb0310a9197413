/*
 * Builds the list of settings for the current card and opens the page behind the tapped row. Two
 * checks, Ro and Bluetooth, decide which rows are visible, and the key of a row selects its
 * handler.
 */
import { FirmwareUpdateRouteParamsService } from 'card/firmware/firmwareUpdateRouteParams';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCardIdV2 } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { CardTypeMapper } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { useIsBleCard } from './useIsBleCard';

const rightIcon = { iconType: SettingIconType.ARROW };

/** The settings on the card itself. For Ro cards, they include the whole set. */
export function CardManagementOptionsContainer() {
  const navigation = useRootNavigation();
  const isRo = CardTypeMapper.isRoCard(useCardIdV2() ?? '');
  const isBle = useIsBleCard();
  // The firmware row has no hidden flag, so this check is what keeps it away from other cards. It
  // must stay below the hooks, which have to run in the same order on every render.
  if (!isRo && !isBle) return null;
  // The keys of this object are also the type of the row keys, so a new row needs a handler here.
  // A Ro card without Bluetooth shows four rows, all but FullAddress. A Bluetooth card that is not
  // Ro shows FullAddress and Firmware.
  const open = {
    FullAddress: () => navigation.navigate(RouteName.CARD_FULL_ADDRESS),
    AddBackup: () => navigation.navigate(RouteName.ADD_BACKUP_CARD),
    ChangePrimary: () => navigation.navigate(RouteName.CHANGE_PRIMARY_CARD_START),
    ChangePassword: () => navigation.navigate(RouteName.CHANGE_RO_PWD_INTRO),
    // The parameters are built from the store at the moment of the tap, so they don't depend on
    // when this component last rendered.
    Firmware: () => {
      const { fromFirmwareUpdateRequiredAlert } = FirmwareUpdateRouteParamsService;
      const params = fromFirmwareUpdateRequiredAlert(getStore().getState(), getCardRepository());
      navigation.navigate(RouteName.FIRMWARE_UPDATE, params);
    },
  };
  return (
    <SettingOptionListView<keyof typeof open>
      options={{
        titleKey: 'cardSettings_title_card',
        items: [
          { key: 'FullAddress', titleKey: 'tv_setting_show_full_address_str', rightIcon, hidden: !isBle },
          { key: 'AddBackup', titleKey: 'addBackupCard_title', rightIcon, hidden: !isRo },
          { key: 'ChangePrimary', titleKey: 'changePrimaryCard_title', rightIcon, hidden: !isRo },
          { key: 'ChangePassword', titleKey: 'changeRoPwd_title', rightIcon, hidden: !isRo },
          { key: 'Firmware', titleKey: 'title_firmware_update', rightIcon },
        ],
      }}
      onOptionClicked={({ key }) => open[key]()}
    />
  );
}
