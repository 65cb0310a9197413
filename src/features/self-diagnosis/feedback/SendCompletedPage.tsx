/*
 * Shows that the feedback has arrived and leads back to the settings. Attempts to remove the page
 * are held up until the user presses the button; `isDone` links the two, since the button sets it
 * and the guard reads it.
 */
import { usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePopToSetting, useRootNavigation } from '@/features/navigation/hooks';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

/** Confirms that the report was sent. There is no way back to the completed form. */
export function SendCompletedPage() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const popToSetting = usePopToSetting();
  // A ref and not a state: the guard must see the new value at once, while a state would change
  // only with the next render.
  const isDone = useRef(false);
  // The guard stays on for the life of the page and catches the button's own navigation too.
  // Dispatching the same action again lets it through, because React Navigation remembers that
  // this screen was already asked about it.
  usePreventRemove(true, ({ data }) => {
    if (isDone.current) navigation.dispatch(data.action);
  });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('ana_1_button_title_sendFeedback')} backBtnType={HeaderBtnType.none} />
      <View style={styles.center}>
        <Icon name="circle-check" size={64} color="success" />
        <Text variant="title" role="heading" style={styles.text}>
          {t('ana_2_title_feedbackSubmitted')}
        </Text>
        <Text color="text2" style={styles.text}>
          {t('ana_2_des_feedbackSubmitted')}
        </Text>
      </View>
      <ContainedButton
        testId="feedback_done"
        textKey="cmm_done"
        onClicked={() => {
          // Must come before `popToSetting`, or the guard would swallow that navigation as well.
          isDone.current = true;
          popToSetting();
        }}
        style={styles.button}
      />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  center: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: edge.text,
  },
  text: { textAlign: 'center' },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
