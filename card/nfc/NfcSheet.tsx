/*
 * Tells the user what to do while a card is wanted or in use, and lets them cancel. The session's
 * phase is translated into an NFC state, which picks the animation and the default text. Preparing
 * and waiting come before a card is needed, so they have their own texts and a spinner, and appear
 * only if they take long. Where the system has a sheet of its own, this one stays hidden while a
 * card is looked for or used.
 */
import { ActivityIndicator } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LiveText } from '@/ui/status/Live';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { CardProgress } from '../connection/CardProgress';
import { CardSheet } from '../connection/CardSheet';
import type { SessionState } from '../connection/cardSessions';
import { useLongWait } from '../connection/useLongWait';
import { NfcAnimationView } from './NfcAnimationView';
import { NfcState } from './nfcManager';
import { useNfcLoadingText } from './useNfcLoadingText';

interface Props {
  session: SessionState;
  /** The action's progress, if it's known. */
  progressText?: string | undefined;
  warning?: string | undefined;
  /** The action is being prepared, and no card is needed yet. */
  isPreparing: boolean;
  /** iOS shows its own sheet while a card is held. */
  hasSystemSheet: boolean;
  onCancel: () => void;
}

/**
 * Waiting counts as idle because no card is looked for yet, so the animation draws nothing.
 */
const STATES: Record<SessionState['phase'], NfcState> = {
  idle: NfcState.Idle,
  waiting: NfcState.Idle,
  connecting: NfcState.Connecting,
  working: NfcState.Transceiving,
};

/** Shown while a card is in use or the app waits for one: what the user has to do, and a button to cancel. */
export function NfcSheet({ session, progressText, warning, isPreparing, hasSystemSheet, onCancel }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const nfcState = STATES[session.phase];
  // Outside the connecting phase all three are undefined, and the request falls back to the
  // general text.
  const { cardId, setOfCardId, hadOtherCard } = session.phase === 'connecting' ? session : {};
  // The first that applies wins: after a wrong card the user reads about that, even if cardId is
  // set too.
  const request =
    (hadOtherCard && t('nfc_des_otherCard')) ||
    (cardId && t('nfc_des_connecting_named', { cardId })) ||
    (setOfCardId && t('nfc_des_connecting_set', { cardId: setOfCardId })) ||
    t('nfc_des_connecting');
  const text = useNfcLoadingText(nfcState, request);
  const isWaiting = isPreparing || session.phase === 'waiting';
  const isLong = useLongWait(isWaiting);
  const isHeld = nfcState !== NfcState.Idle && !isWaiting;
  // A long wait is shown even where the system has its own sheet. The text is again the first that
  // applies, and progress counts only while the card is working; an empty progress text falls
  // through to the default.
  return (
    <CardSheet
      visible={isWaiting ? isLong : isHeld && !hasSystemSheet}
      title={t(isWaiting ? 'nfc_title_waiting' : 'nfc_title_connecting')}
    >
      <CardProgress
        text={
          (isPreparing && t('nfc_des_preparing')) ||
          (isWaiting && t('nfc_des_waiting')) ||
          (nfcState === NfcState.Transceiving && progressText) ||
          text
        }
        onCancel={onCancel}
      >
        {isWaiting && <ActivityIndicator size="large" color={colors.text1} />}
        <NfcAnimationView nfcState={nfcState} />
        {warning && (
          <LiveText
            variant="bodyStrong"
            color="error"
            style={{ textAlign: 'center', marginTop: space.m }}
            role="alert"
          >
            {warning}
          </LiveText>
        )}
      </CardProgress>
    </CardSheet>
  );
}
