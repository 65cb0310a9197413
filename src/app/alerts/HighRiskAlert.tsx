/*
 * Asks the phone two questions when mounted, and shows one alert for whichever risk applies and
 * hasn't been confirmed yet.
 */
import { useState } from 'react';
import { deviceFacts } from '@/platform/device';
import { useDispatchNewFeatureHintHidden, useNewFeatureHintVisible } from '@/state/featureVersion';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useMountEffect } from '@/utils/hooks/lifecycle';

/** Warns once if the phone can't protect secrets because it is rooted or in developer mode. */
export function HighRiskAlert() {
  const { t } = useTranslation();
  const [isRooted, setIsRooted] = useState(false);
  const [isInDeveloperMode, setIsInDeveloperMode] = useState(false);
  // The hook has to stay on the left of `&&`. On the right, it would be skipped while the phone's
  // answer is false, and the order of hooks would change between renders.
  const warnsOfRoot = useNewFeatureHintVisible('All_RootDetected') && isRooted;
  const warnsOfDeveloperMode = useNewFeatureHintVisible('All_DevelopModeDetected') && isInDeveloperMode;
  const hideRoot = useDispatchNewFeatureHintHidden('All_RootDetected');
  const hideDeveloperMode = useDispatchNewFeatureHintHidden('All_DevelopModeDetected');

  useMountEffect(() => {
    // If a question fails, its state stays false and there is no warning. The other question isn't
    // affected.
    const unknown = (error: unknown) => console.warn('HighRiskAlert >>> the phone does not say', error);
    deviceFacts.isRooted().then(setIsRooted, unknown);
    deviceFacts.isInDeveloperMode().then(setIsInDeveloperMode, unknown);
  });

  // If both risks apply, rooting is shown first. Confirming it hides only that hint, and the same
  // alert then warns of the developer mode.
  return (
    <Alert
      isVisible={warnsOfRoot || warnsOfDeveloperMode}
      title={t('highRisk_title')}
      message={t(warnsOfRoot ? 'highRisk_des_rooted' : 'highRisk_des_developerMode')}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => (warnsOfRoot ? hideRoot() : hideDeveloperMode())}
    />
  );
}
