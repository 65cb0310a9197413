/*
 * Lays out the sheet for a card with its own screen: the card's picture and status on top, then
 * the amount and the details, then warnings and the cancel button. It keeps no signing state;
 * status, texts and visibility come from the container, and closing the sheet has the same effect
 * as the button. Warnings and button stand outside the scrolled part, so long details can't push
 * them out of sight.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { type CardDisplayType, RiskLevel } from '@/chains/wallet/kinds';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { edge, space } from '@/ui/theme/scale';
import { TransactionDetailCard } from '../confirmation/details/TransactionDetailCard';
import { TxRiskInfoCard } from '../confirmation/risk/TxRiskInfoCard';
import { DetailCard } from '../DetailCard';
import type { SignStatus } from '../signing';
import { CardDisplayView } from './CardDisplayView';
import { isSignature } from './cardTexts.table';
import type { DetailItem } from './detailItems';

interface Props {
  visible: boolean;
  titleKey?: TextKey;
  cardDisplayType?: CardDisplayType;
  /** The signature expires within half a minute. */
  isUrgent?: boolean;
  amountWithSymbol: string;
  hideAmountWithSymbol?: boolean;
  /**
   * Decides which request is shown, and whether the picture has the display type: it does while
   * the status is PREPARED.
   */
  signStatus: SignStatus;
  /**
   * One message per line. With two lines the risk card lists two messages, and with an empty text
   * it isn't drawn.
   */
  dangers: string;
  detailItems: readonly DetailItem[];
  onCancel: () => void;
}

/** Shows the card's screen and the full details, to be compared before its button is pressed. */
export function CardSigningView({
  visible,
  titleKey,
  cardDisplayType,
  isUrgent = false,
  amountWithSymbol,
  hideAmountWithSymbol = false,
  signStatus,
  dangers,
  detailItems,
  onCancel,
}: Props) {
  const { t } = useTranslation();
  const title = useText(undefined, titleKey);
  const height = useModalViewHeight({ figmaModalHeight: 806 });
  // The amount is left out for plain signatures, for an unknown display type, and where the caller
  // hides it. A contract call that sends 0 coins is such a case, while one that sends 0.5 shows
  // its total.
  const movesAmount =
    !!cardDisplayType && !isSignature(cardDisplayType) && !!amountWithSymbol && !hideAmountWithSymbol;
  return (
    <Sheet visible={visible} title={title} onClose={onCancel} closesByButtonAlone style={{ height }}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <CardDisplayView displayType={cardDisplayType} signStatus={signStatus} isUrgent={isUrgent} />
        {movesAmount && <DetailCard title={t('cmm_totalAmount')} content={amountWithSymbol} />}
        <TransactionDetailCard items={detailItems} />
      </ScrollView>
      {dangers && (
        <TxRiskInfoCard
          riskInfo={{ riskLevel: RiskLevel.High, messages: dangers.split('\n') }}
          styles={styles.dangers}
        />
      )}
      <ContainedButton textKey="cmm_cancel" color="secondary" style={styles.button} onClicked={onCancel} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: edge.card, paddingVertical: space.m, gap: space.m },
  dangers: { marginHorizontal: edge.card, marginTop: space.m },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
