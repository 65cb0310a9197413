import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { LiveText } from '@/ui/status/Live';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { CardSheet } from '../connection/CardSheet';
import type { SessionState } from '../connection/cardSessions';
import { NfcAnimationView } from './NfcAnimationView';
import { NfcState } from './nfcManager';
import { useNfcLoadingText } from './useNfcLoadingText';

interface Props {
  session: SessionState;
  /** The action's progress, if it's known. */
  progressText?: string | undefined;
  /** The action is being prepared, and no card is needed yet. */
  isPreparing: boolean;
  /** iOS shows its own sheet while a card is held. */
  hasSystemSheet: boolean;
  onCancel: () => void;
}

/** Don't show the waiting sheet for shorter waits. */
const GRACE_MS = 180;

const STATES: Record<SessionState['phase'], NfcState> = {
  idle: NfcState.Idle,
  waiting: NfcState.Idle,
  connecting: NfcState.Connecting,
  working: NfcState.Transceiving,
};

/** Shown while a card is in use or the app waits for one: what the user has to do, and a button to cancel. */
export function NfcSheet({ session, progressText, isPreparing, hasSystemSheet, onCancel }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const nfcState = STATES[session.phase];
  const { cardId, setOfCardId, hadOtherCard } = session.phase === 'connecting' ? session : {};
  const request =
    (hadOtherCard && t('nfc_des_otherCard')) ||
    (cardId && t('nfc_des_connecting_named', { cardId })) ||
    (setOfCardId && t('nfc_des_connecting_set', { cardId: setOfCardId })) ||
    t('nfc_des_connecting');
  const text = useNfcLoadingText(nfcState, request);
  const isWaiting = isPreparing || session.phase === 'waiting';
  const isLong = useIsLong(isWaiting);
  const isHeld = nfcState !== NfcState.Idle && !isWaiting;
  useRootLoadingDisplayingEffect(isWaiting && !isLong);
  return (
    <CardSheet
      visible={isWaiting ? isLong : isHeld && !hasSystemSheet}
      title={t(isWaiting ? 'nfc_title_waiting' : 'nfc_title_connecting')}
    >
      {isWaiting && <ActivityIndicator size="large" color={colors.text1} />}
      <NfcAnimationView nfcState={nfcState} />
      <LiveText color="text2" numeric style={styles.text} role="status">
        {(isPreparing && t('nfc_des_preparing')) ||
          (isWaiting && t('nfc_des_waiting')) ||
          (nfcState === NfcState.Transceiving && progressText) ||
          text}
      </LiveText>
      <ContainedButton
        style={styles.button}
        color="secondary"
        onColor="onSecondary"
        textKey="cancel"
        onClicked={onCancel}
      />
    </CardSheet>
  );
}

function useIsLong(isWaiting: boolean): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsLong(true), GRACE_MS);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isWaiting]);
  return isLong;
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', marginTop: space.m, marginBottom: space.l, marginHorizontal: space.m },
  button: { alignSelf: 'stretch' },
});
