import { ScrollView } from 'react-native';
import { DeveloperEntry } from '@/features/developer/DeveloperEntry';
import { Config } from '@/platform/config/config';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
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
  const isSoftware = useWalletMode() === WalletMode.Software;
  return (
    <BackgroundSafeAreaView edges={['top', 'left', 'right']}>
      <ThemeHeader titleKey="setting_title" headerBtnType={HeaderBtnType.none} showBottomDivider={false} />
      <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>
        <DisplayOptionsContainer />
        {!isSoftware && <CardOptionsContainer />}
        <SecurityOptionsContainer />
        <AboutOptionsContainer featuresOnAfterAppReview={useFeatureOn(FeatureKey.FeaturesOnAfterAppReview)} />
        {/* Builds without the simulators have no such component. */}
        {Config.isTestingEnabled() && !!DeveloperEntry && <DeveloperEntry />}
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}
