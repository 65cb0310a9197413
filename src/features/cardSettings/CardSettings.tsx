import { disconnectIdleCard } from 'card/connection/cardConnection';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { useCurrentRoute } from '@/state/route';
import { BackHeader } from '@/ui/header/BackHeader';
import { useToBackgroundEffect } from '@/ui/hooks/appState';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { AccountOptionsContainer } from './AccountOptionsContainer';
import { CardManagementOptionsContainer } from './CardManagementOptionsContainer';
import { DeviceOptionsContainer } from './DeviceOptionsContainer';
import { cardSettingsScreens } from './routes';

/**
 * The settings of the current card. Its connection stays open until the user leaves this page, or puts the phone aside: no
 * other phone can use the card meanwhile.
 */
export function CardSettings() {
  const { t } = useTranslation();
  useEffect(() => () => void disconnectIdleCard(), []);
  const { routeName = '' } = useCurrentRoute() ?? {};
  useToBackgroundEffect(() => {
    // A set-up can lie above these pages, and the card may forget what is being entered on it.
    if (routeName in cardSettingsScreens) void disconnectIdleCard();
  });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('cardSettings_title')} onBackPressed={useGoBack()} />
      <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>
        <CardManagementOptionsContainer />
        <DeviceOptionsContainer />
        <AccountOptionsContainer />
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}
