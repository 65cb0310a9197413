/*
 * Shows the title bar of the firmware update and, for testers, a button that switches test mode.
 * The mode itself belongs to the parent; the button only reports the press. During an update, both
 * the back action and the button are gone.
 */
import { useGoBack } from '@/features/navigation/hooks';
import { Config } from '@/platform/config/config';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { TextButton } from '@/ui/button/TextButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  testMode: boolean;
  onPressTestMode: () => void;
  /** Disables the back button, because leaving would interrupt the update. */
  isUpdating: boolean;
}

/** In test mode, the same firmware can be installed again. */
export function FirmwareUpdateHeaderContainer({ testMode, onPressTestMode, isUpdating }: Props) {
  const { t } = useTranslation();
  const goBack = useGoBack();
  // Either switch is enough. The hook must stay on the left: after `||`, it would be skipped
  // whenever the configuration is true, and hooks have to run on every render.
  const isForTesters = useFeatureOn(FeatureKey.FeaturesOnForTesting) || Config.isTestingEnabled();
  return (
    <BackHeader
      title={t('title_firmware_update')}
      onBackPressed={isUpdating ? undefined : goBack}
      rightComponent={
        isForTesters &&
        !isUpdating && (
          <TextButton
            text={testMode ? 'Cancel' : 'TestMode'}
            onColor="onSecondary2"
            onClicked={onPressTestMode}
          />
        )
      }
    />
  );
}
