/*
 * Puts the settings sections below each other in one scrolling page under a header without a back
 * button. It decides which sections appear: the card section depends on the wallet mode, and the
 * developer entry on the build. The sections fetch their own data, except for the flag of the
 * about section, which is read here and passed down.
 */
import { ScrollView } from 'react-native';
import { DeveloperEntry } from '@/features/developer/DeveloperEntry';
import { Config } from '@/platform/config/config';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { AboutOptionsContainer } from './AboutOptionsContainer';
import { CardOptionsContainer } from './CardOptionsContainer';
import { DisplayOptionsContainer } from './DisplayOptionsContainer';
import { SecurityOptionsContainer } from './SecurityOptionsContainer';

/** The settings tab. */
export function SettingContainer() {
  const { t } = useTranslation();
  const isSoftware = useWalletMode() === WalletMode.Software;
  // The bottom edge is left out of the safe area; the scrolled content has its own padding there.
  // `useFeatureOn` is called within the JSX, so the about section has to be rendered
  // unconditionally, or the order of hooks would change.
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <BackHeader title={t('setting_title')} backBtnType={HeaderBtnType.none} />
      <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>
        <DisplayOptionsContainer />
        {!isSoftware && <CardOptionsContainer />}
        <SecurityOptionsContainer />
        <AboutOptionsContainer featuresOnAfterAppReview={useFeatureOn(FeatureKey.FeaturesOnAfterAppReview)} />
        {/* Only builds for developers and testers have such a component. */}
        {Config.isTestingEnabled() && !!DeveloperEntry && <DeveloperEntry />}
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}
