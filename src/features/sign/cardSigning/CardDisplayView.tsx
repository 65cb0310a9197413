import { CardPicture } from 'card/connection/CardPicture';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CardDisplayType } from '@/chains/wallet/kinds';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LiveText } from '@/ui/status/Live';
import { space } from '@/ui/theme/scale';
import { SignStatus } from '../signing';
import { CARD_TEXTS } from './cardTexts.table';

interface Props {
  displayType?: CardDisplayType | undefined;
  /** Used if the type has no label of its own. */
  text?: string;
  width?: number;
  showsButton?: boolean;
}

/** The front of the card with its current screen. */
export function CardView({ displayType, text = '', width = 100, showsButton }: Props) {
  return (
    <CardPicture
      width={width}
      height={(width * 160) / 100}
      text={(displayType && CARD_TEXTS[displayType]) || text}
      showsButton={showsButton}
    />
  );
}

/** What the user has to do until the signature arrives. */
const REQUESTS: Partial<Record<SignStatus, TextKey>> = {
  [SignStatus.IDLE]: 'nfc_title_waiting',
  [SignStatus.PREPARED]: 'sk_1_button_title_pleasePressconfirm',
  [SignStatus.AUTHENTICATED]: 'cardSigning_des_approved',
};

interface DisplayProps extends Pick<Props, 'displayType'> {
  signStatus: SignStatus;
  isUrgent: boolean;
}

/** On lower screens, the card is drawn smaller, so that the whole recipient is in sight beside it. */
const LOW = 600;

/** The card's screen is empty until it gets the request, and after its button was pressed. */
export function CardDisplayView({ displayType, signStatus, isUrgent }: DisplayProps) {
  const { t } = useTranslation();
  const isAsking = signStatus === SignStatus.PREPARED;
  const width = useWindowDimensions().height < LOW ? 72 : 100;
  return (
    <View style={styles.row}>
      <CardView displayType={isAsking ? displayType : undefined} width={width} showsButton={isAsking} />
      <LiveText variant="heading" style={styles.text} role="status">
        {isAsking && isUrgent
          ? t('cardSigning_des_pressSoon')
          : t(REQUESTS[signStatus] ?? 'cardSigning_des_sending')}
      </LiveText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  text: { flex: 1 },
});
