/*
 * Draws one payment as a row with an optional detail area below it. It holds no state of its own:
 * the parent says whether the row is expanded and is told of presses. The detail area shows those
 * of the steps, bank account, note and receipt that the payment has, so deposits and payouts can
 * share it.
 */
import { View } from 'react-native';
import { openExternalUrl } from '@/platform/links';
import { TextButton } from '@/ui/button/TextButton';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { StatusLabel } from '@/ui/status/StatusLabel';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import {
  FundReceivingStatus,
  TAGS,
  type UiBridgeXyzActivityDetailItem,
  type UiBridgeXyzActivityItem,
} from './activityItems';

interface Props {
  uiActivity: UiBridgeXyzActivityItem;
  isExpanded: boolean;
  onToggle: () => void;
}

/** Shows a payment's status and amount. A press expands the details. */
export function BridgeXyzActivityListItem({ uiActivity, isExpanded, onToggle }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { tagType, amountText, symbolText, timestampText, detailItem } = uiActivity;
  // The tag decides both the wording and the label's status, so the two can't drift apart.
  const [textKey, label] = TAGS[tagType];
  // A payment without details yields undefined for the chevron, the press handler and
  // aria-expanded. The attribute is then absent; false would announce a row that can be opened.
  return (
    <View style={styles.item}>
      <Row
        title={<StatusLabel status={label} text={t(textKey)} />}
        value={`${amountText} ${symbolText}`}
        detail={timestampText}
        end={detailItem && <AnimatedChevron isExpanded={isExpanded} />}
        aria-expanded={detailItem && isExpanded}
        onPress={detailItem && onToggle}
      />
      {isExpanded && detailItem && <BridgeXyzActivityItemDetailView detailItem={detailItem} />}
    </View>
  );
}

/**
 * Listed in the order in which a deposit passes them. The detail view compares with >=, so the
 * values of FundReceivingStatus must rise in the same order.
 */
const STEPS = [
  [FundReceivingStatus.FUNDS_RECEIVED, 'bridgeXyz_history_process_fundsReceived'],
  [FundReceivingStatus.PAYMENT_SUBMITTED, 'bridgeXyz_history_process_paymentSubmitted'],
  [FundReceivingStatus.PAYMENT_PROCESSED, 'bridgeXyz_history_process_paymentProcessed'],
] as const;

function BridgeXyzActivityItemDetailView({ detailItem }: { detailItem: UiBridgeXyzActivityDetailItem }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fundReceivingStatus: reached, note, url, bankName, bankAccountNumberLast4 } = detailItem;
  // The reached step is compared with undefined, because a plain truth test would also hide the
  // steps for a status of 0. A bank name of "-" hides the bank line, while a "-" for the digits
  // leaves just the name. A receipt that can't be opened is logged and the page stays as it is.
  return (
    <View style={styles.detail}>
      {reached !== undefined &&
        STEPS.map(([step, textKey]) => {
          // With PAYMENT_SUBMITTED reached, the first two steps are done and the third is pending.
          // The icon's label says so in words, since colour and shape don't reach a screen reader.
          const isDone = reached >= step;
          return (
            <View key={step} style={styles.step}>
              <Icon
                name={isDone ? 'circle-check' : 'clock'}
                size={16}
                color={isDone ? 'success' : 'text4'}
                label={t(isDone ? 'cmm_done' : 'history_status_pending')}
              />
              <Text variant="support" color={isDone ? 'text2' : 'text4'}>
                {t(textKey)}
              </Text>
            </View>
          );
        })}
      {bankName && bankName !== '-' && (
        <Text variant="support" color="text2">
          {bankAccountNumberLast4 === '-' ? bankName : `${bankName} •••• ${bankAccountNumberLast4}`}
        </Text>
      )}
      {!!note && (
        <Text variant="support" color="text3">
          {note}
        </Text>
      )}
      {url && (
        <TextButton
          text={t('bridgeXyz_history_btn_receipt')}
          style={styles.receipt}
          onClicked={() =>
            void openExternalUrl(url).catch(error =>
              console.error(`ViewActivityReceiptButton >> open url error: ${String(error)}`),
            )
          }
        />
      )}
    </View>
  );
}

/**
 * Children of a column are stretched by default; flex-start keeps the receipt button as wide as
 * its text.
 */
const useStyles = makeStyles(({ colors }) => ({
  item: { borderBottomWidth: 1, borderBottomColor: colors.divider },
  detail: { gap: space.xs, paddingHorizontal: edge.text, paddingBottom: space.m },
  step: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  receipt: { alignSelf: 'flex-start' },
}));
