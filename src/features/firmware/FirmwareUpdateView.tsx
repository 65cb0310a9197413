/*
 * Draws the firmware page for an offer, a running update or a finished one. The caller decides the
 * state and supplies the picture, the text keys and the actions, while the flow supplies the
 * progress, the current version and the test mode switch. A running update blocks leaving the page
 * and keeps the phone awake. Once it is done, the single button restores the wallet if a restore
 * handler was passed, and goes back otherwise.
 */
import { usePreventRemove } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toPercentText } from '@/ui/numbers/percentText';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import type { CardType } from '@/utils/cardId';
import { HOUR } from '@/utils/time';
import { FirmwareUpdateHeaderContainer } from './FirmwareUpdateHeaderContainer';
import { FirmwareUpdateState } from './firmwareUpdateRules';
import { ProgressBar } from './ProgressBar';
import type { useFirmwareUpdateFlow } from './useFirmwareUpdateFlow';

interface Props {
  flow: ReturnType<typeof useFirmwareUpdateFlow>;
  picture: ReactNode;
  cardType: CardType;
  /**
   * Selects the texts, the buttons and the guards against leaving and sleep, so it must stay
   * InProgress for as long as the card is being written.
   */
  state: FirmwareUpdateState;
  /** How to place the card during the update. */
  offerKey: TextKey;
  /** A warning about data that the update erases. */
  warningKey?: TextKey | undefined;
  progressKey: TextKey;
  /**
   * Called from the button that shows in the Available state alone, so this page can't start a
   * second update while one runs.
   */
  onPressUpdate: () => void;
  /** Restores the wallet after an update that has erased it. */
  onPressRestore?: (() => void) | undefined;
  /** Shown below the offer. */
  children?: ReactNode;
}

/** Offers new firmware, shows the progress, and then the result. */
export function FirmwareUpdateView({
  flow,
  picture,
  cardType,
  state,
  offerKey,
  warningKey,
  progressKey,
  onPressUpdate,
  onPressRestore,
  children,
}: Props) {
  const { t } = useTranslation();
  const goBack = useGoBack();
  // At most one of these flags is true, so the page shows at most one of its own buttons, and none
  // during the update.
  const isUpdating = state === FirmwareUpdateState.InProgress;
  const isDone = state === FirmwareUpdateState.FullyUpdated;
  const isOffer = state === FirmwareUpdateState.Available;
  // Leaving could leave the card without firmware. No alert, as the user has no alternative.
  usePreventRemove(isUpdating, () => {});
  // A phone that falls asleep cuts off the connection, and nobody touches it for minutes.
  useKeepAwake(2 * HOUR, isUpdating);
  // All three entries are built on each render, and the state picks one, so the keys must equal
  // the names in FirmwareUpdateState. At InProgress the title is the percentage itself. At
  // FullyUpdated the title carries the installed version, such as 103, and the description tells
  // whether the wallet has to be restored.
  const texts = {
    Available: { title: t('firmwareUpdate_available_title'), description: t(offerKey) },
    InProgress: { title: toPercentText(flow.progress), description: t(progressKey) },
    FullyUpdated: {
      title: t('firmwareUpdate_des_seVersion', { number: flow.current.seVersion }),
      description: onPressRestore
        ? t('firmwareUpdate_emptied_des')
        : t('firmwareUpdate_des_latestNoltSE', { cardType }),
    },
  }[state];
  return (
    <BackgroundSafeAreaView>
      <FirmwareUpdateHeaderContainer
        testMode={flow.testMode}
        onPressTestMode={flow.toggleTestMode}
        isUpdating={isUpdating}
      />
      <View style={styles.body}>
        {picture}
        <Text variant="title" role="heading" numeric style={styles.title}>
          {texts.title}
        </Text>
        {isOffer && !!warningKey && (
          <Text variant="bodyStrong" color="error" style={styles.warning}>
            {t(warningKey)}
          </Text>
        )}
        <Text color="text2" style={styles.centred}>
          {texts.description}
        </Text>
        {isUpdating && <ProgressBar style={styles.bar} progress={flow.progress} />}
      </View>
      {isOffer && children}
      {isOffer && <ContainedButton style={styles.button} textKey="btn_update" onClicked={onPressUpdate} />}
      {isDone && !!onPressRestore && (
        <ContainedButton
          style={styles.button}
          textKey="firmwareUpdate_emptied_btn"
          onClicked={onPressRestore}
        />
      )}
      {isDone && !onPressRestore && (
        <ContainedButton style={styles.button} color="secondary" textKey="cmm_done" onClicked={goBack} />
      )}
    </BackgroundSafeAreaView>
  );
}

/**
 * The body takes the height that is left over, which centres the picture and the texts and keeps
 * the buttons at the bottom.
 */
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: edge.text },
  title: { marginTop: space.xl, marginBottom: space.xs },
  centred: { textAlign: 'center' },
  warning: { textAlign: 'center', marginBottom: space.s },
  bar: { alignSelf: 'stretch', marginTop: space.l },
  button: { marginHorizontal: edge.card, marginBottom: space.m },
});
