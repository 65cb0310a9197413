import { useGoBack } from '@/features/navigation/hooks';
import { Config } from '@/platform/config/config';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { TextButton } from '@/ui/button/TextButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';

interface Props {
  testMode: boolean;
  onPressTestMode: () => void;
  /** Leaving would cut the update off. */
  isUpdating: boolean;
}

/** Testers can install the firmware again on a card that has it. */
export function FirmwareUpdateHeaderContainer({ testMode, onPressTestMode, isUpdating }: Props) {
  const goBack = useGoBack();
  const isForTesters = useFeatureOn(FeatureKey.FeaturesOnForTesting) || Config.isTestingEnabled();
  return (
    <ThemeHeader
      titleKey="title_firmware_update"
      onPressed={isUpdating ? undefined : goBack}
      showBottomDivider={false}
      rightButton={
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
