import { disconnectIdleCard } from 'card/connection/cardConnection';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { AccountOptionsContainer } from './AccountOptionsContainer';
import { CardManagementOptionsContainer } from './CardManagementOptionsContainer';
import { DeviceOptionsContainer } from './DeviceOptionsContainer';

/** The settings of the current card. Its connection stays open until the user leaves this page. */
export function CardSettings() {
  const { t } = useTranslation();
  useEffect(() => () => void disconnectIdleCard(), []);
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
