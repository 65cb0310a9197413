/*
 * Lets the user choose how the app locks, with one row for each ScreenLockType. The choice is read
 * from the settings and written back to them, so the tick and the note follow the store. Without a
 * password, only switching the lock off is possible.
 */
import { useHasPhoneWallet } from '@/database/cards/cardHooks';
import { ScreenLockType, settingActions, useHasPassword, useSettingState } from '@/state/setting';
import { getStore } from '@/state/store';
import { toSentences } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { useBiometryName } from '../useBiometryName';
import { type BiometricOptionProps, chooseWithBiometry } from './chooseWithBiometry';

/**
 * Biometrics have no entry, because their name comes from useBiometryName. The list falls back to
 * it for a type without a title.
 */
const TITLES: { [type in ScreenLockType]?: TextKey } = {
  [ScreenLockType.EnterPassword]: 'securitySettings_title_enterPassword',
  [ScreenLockType.Disable]: 'securitySettings_title_screenLockOff',
};

/** The lock requires a password, in case biometrics fail. */
export function ScreenLockOptionContainer(props: BiometricOptionProps) {
  const { t } = useTranslation();
  const { screenLockType } = useSettingState();
  const biometry = useBiometryName();
  const hasPassword = useHasPassword();
  const hasPhoneWallet = useHasPhoneWallet();
  // With a password and a phone wallet, a lock by biometrics shows both sentences, a lock by
  // password only the one about the time, and no lock only this offer.
  const canAlsoLock = hasPassword && hasPhoneWallet && screenLockType !== ScreenLockType.EnterPassword;
  const choose = (type: ScreenLockType) => getStore().dispatch(settingActions.screenLockTypeChange(type));
  return (
    <SettingOptionListView
      options={{
        titleKey: 'securitySettings_title_screenLock',
        note: toSentences(
          screenLockType !== ScreenLockType.Disable && t('securitySettings_des_lockTime'),
          canAlsoLock && t('securitySettings_des_screenLock'),
        ),
        items: Object.values(ScreenLockType).map(type => ({
          key: type,
          titleKey: TITLES[type] ?? biometry.titleKey,
          rightIcon: { iconType: SettingIconType.CHECK, isSelected: type === screenLockType },
          disabled: !hasPassword && type !== ScreenLockType.Disable,
        })),
      }}
      onOptionClicked={({ key }) => {
        // Tapping the current choice would otherwise start chooseWithBiometry again for nothing.
        if (key === screenLockType) return;
        // The choice is only handed over as a callback here, so the setting doesn't change before
        // chooseWithBiometry calls it.
        if (key === ScreenLockType.BiometricAuthentication) chooseWithBiometry(props, () => choose(key));
        else choose(key);
      }}
    />
  );
}
