/*
 * Frames a developer page. The header is outside the scroll view and so stays in place, and the
 * children get no side padding, so they have to bring their own.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { BackHeader } from '@/ui/header/BackHeader';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { space } from '@/ui/theme/scale';

export const GroupsPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <BackgroundSafeAreaView>
    <BackHeader title={title} onBackPressed={useGoBack()} />
    <ScrollView contentContainerStyle={{ paddingBottom: space.l }}>{children}</ScrollView>
  </BackgroundSafeAreaView>
);
