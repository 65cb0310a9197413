import { disconnectCard } from 'card/connection/cardConnection';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';
import { AccountOptionsContainer } from './AccountOptionsContainer';
import { CardManagementOptionsContainer } from './CardManagementOptionsContainer';
import { DeviceOptionsContainer } from './DeviceOptionsContainer';

/** All that can be set on the current card. Its link stays up from page to page, until this one is left. */
export function CardSettings() {
  useEffect(() => () => void disconnectCard(), []);
  return (
    <BackgroundSafeAreaView>
      <ThemeHeader titleKey="cardSettings_title" onPressed={useGoBack()} showBottomDivider={false} />
      <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>
        <CardManagementOptionsContainer />
        <DeviceOptionsContainer />
        <AccountOptionsContainer />
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}
