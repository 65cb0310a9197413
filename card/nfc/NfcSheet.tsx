import { StyleSheet } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { CardSheet } from '../connection/CardSheet';
import type { SessionState } from '../connection/cardSessions';
import { NfcAnimationView } from './NfcAnimationView';
import { NfcState } from './nfcManager';
import { useNfcLoadingText } from './useNfcLoadingText';

interface Props {
  session: SessionState;
  /** How far the card is, where that is known. */
  progressText?: string | undefined;
  onCancel: () => void;
}

const STATES: Record<SessionState['phase'], NfcState> = {
  idle: NfcState.Idle,
  waiting: NfcState.Idle,
  connecting: NfcState.Connecting,
  working: NfcState.Transceiving,
};

/** While a card is held to the phone: what its owner has to do. On phones whose system doesn't say it. */
export function NfcSheet({ session, progressText, onCancel }: Props) {
  const { t } = useTranslation();
  const nfcState = STATES[session.phase];
  const cardId = session.phase === 'connecting' ? session.cardId : undefined;
  const text = useNfcLoadingText(
    nfcState,
    cardId ? t('nfc_des_connecting_named', { cardId }) : t('nfc_des_connecting'),
  );
  return (
    <CardSheet visible={nfcState !== NfcState.Idle} title={t('nfc_title_connecting')}>
      <NfcAnimationView nfcState={nfcState} />
      <Text color="text2" numeric style={styles.text} aria-live="polite">
        {(nfcState === NfcState.Transceiving && progressText) || text}
      </Text>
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

const styles = StyleSheet.create({
  text: { textAlign: 'center', marginTop: space.m, marginBottom: space.l, marginHorizontal: space.m },
  button: { alignSelf: 'stretch' },
});
