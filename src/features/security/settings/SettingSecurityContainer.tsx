/*
 * Lays out the sections for screen lock, card signatures, software wallet signatures and the
 * password, with one alert that they share. Three of the sections get its setter, and the one for
 * the software wallet calls it when the phone reports no usable biometrics. The text of the alert
 * depends on fresh facts about the sensor: refused to this application, or not ready for another
 * reason.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useHasCard } from '@/database/cards/cardHooks';
import { useGoBack } from '@/features/navigation/hooks';
import { biometrics } from '@/platform/biometrics';
import { openSecuritySettings } from '@/platform/links/securitySettings';
import { Alert } from '@/ui/alert/Alert';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SetupSoftwareWalletHeader } from '@/ui/setupPage/SetupSoftwareWalletHeader';
import { space } from '@/ui/theme/scale';
import { HardwareWalletTxAuthenticationOptionContainer } from './HardwareWalletTxAuthenticationOptionContainer';
import { PasswordManagementContainer } from './PasswordManagementContainer';
import { ScreenLockOptionContainer } from './ScreenLockOptionContainer';
import { SoftwareWalletTxAuthenticationOptionContainer } from './SoftwareWalletTxAuthenticationOptionContainer';

/** The security settings. Each change takes effect at once. */
export function SettingSecurityContainer() {
  const { t } = useTranslation();
  const hasCard = useHasCard();
  // Also the key for asking the phone again, since a change of it makes useAnswer run getFacts
  // once more. Until a first answer has come, isRefused is undefined and the alert shows its
  // general text.
  const [isAlertVisible, setIsAlertVisible] = useState(false);
  // Asked anew for each alert: iPhones ask for Face ID when it is first used, which may have been on this page.
  const isRefused = useAnswer(biometrics.getFacts, [isAlertVisible]).data?.isSensorRefused;
  // useGoBack is a hook that is called within the markup, so that line must stay outside
  // conditions and callbacks.
  return (
    <BackgroundSafeAreaView>
      <SetupSoftwareWalletHeader titleKey="set_btn_title_txAuthentication" goBack={useGoBack()} />
      <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>
        <ScreenLockOptionContainer setSystemSettingModalVisible={setIsAlertVisible} />
        {hasCard && (
          <HardwareWalletTxAuthenticationOptionContainer setSystemSettingModalVisible={setIsAlertVisible} />
        )}
        <SoftwareWalletTxAuthenticationOptionContainer setSystemSettingModalVisible={setIsAlertVisible} />
        <PasswordManagementContainer />
      </ScrollView>
      <Alert
        isVisible={isAlertVisible}
        title={t(isRefused ? 'biometry_faceId' : 'securitySettings_con_tittle_bioAuthDisable')}
        message={t(
          isRefused ? 'securitySettings_con_des_faceIdRefused' : 'securitySettings_con_des_bioAuthOpenDes',
        )}
        leftButtonText={t('menu_add_cancel')}
        onLeftButtonClicked={() => setIsAlertVisible(false)}
        rightButtonText={t('securitySettings_btn_systemSettings')}
        onRightButtonClicked={() => {
          // The alert is closed first, so it is gone when the user comes back from the system's
          // settings. The next failed choice then turns the flag from false to true again, which
          // also renews the facts about the sensor.
          setIsAlertVisible(false);
          openSecuritySettings();
        }}
      />
    </BackgroundSafeAreaView>
  );
}
