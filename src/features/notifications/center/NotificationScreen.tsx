/*
 * Shows a single notification from its route parameters alone, without the store or a request.
 * That is why it also works for a push notification, whose texts are passed on directly from the
 * message. The close button in the header and the button at the bottom both go back.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { trackViewedEvent } from '@/services/tracking/pages';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';

/** One notification with its full text. */
export function NotificationScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  // All three are texts that are ready to be shown. The timestamp is already formatted, so whoever
  // opens this page has to prepare it.
  const { title, message, timestamp } = useRouteParams(RouteName.NOTIFICATION_SCREEN).notify;
  // Reports the view once for each time the screen is mounted, not on every render.
  useMountEffect(() =>
    trackViewedEvent({
      eventName: ViewedEventName.NOTIFICATION_DETAIL_VIEW,
      fromRouteName: RouteName.NOTIFICATION_CENTER,
      currentRouteName: RouteName.NOTIFICATION_SCREEN,
      extraProperties: { notification_name: title },
    }),
  );
  // Only the middle part scrolls. The header and the button stay outside the ScrollView, so they
  // remain in reach however long the message is.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('notification_title')} backBtnType={HeaderBtnType.close} onBackPressed={goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <Icon name="bell" size={48} color="text2" />
        <Text variant="title" role="heading">
          {title}
        </Text>
        <Text variant="support" color="text3" numeric>
          {timestamp}
        </Text>
        <Text color="text2">{message}</Text>
      </ScrollView>
      <ContainedButton textKey="cmm_gotIt" onClicked={goBack} style={styles.button} />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.s, paddingHorizontal: edge.text, paddingVertical: space.l },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
