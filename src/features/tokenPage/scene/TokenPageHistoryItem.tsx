/*
 * Draws one row of a payment history: an icon, a title with the time, and the amount with an
 * optional status. The transaction type picks the title, icon and sign from a fixed table. The
 * error message, the confirmations and the amount then decide about the status text, the colour
 * and whether the sign is shown.
 */
import { StyleSheet, View } from 'react-native';
import {
  getUpdatedAtDate,
  type HistoryEntity,
  HistoryTransactionType,
} from '@/database/transactions/historyEntity';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { readDecimal } from '@/utils/amounts';
import { DateUtils } from '@/utils/dates';

const { SEND, RECEIVE, SMART_CONTRACT, SEND_NFT, RECEIVE_NFT, TRUST_SET } = HistoryTransactionType;

/**
 * `sign` is put directly before the amount, so it brings its own space. It also decides the
 * colour: a sign that starts with '+' makes the amount green, and an empty one leaves it in the
 * normal text colour.
 */
interface Kind {
  textKey: TextKey;
  icon: IconName;
  sign: string;
}

/**
 * Being a Record over the whole enum, this fails to compile when a transaction type is added
 * without an entry. Types with the same look have entries of their own for that reason.
 */
const KINDS: Record<HistoryTransactionType, Kind> = {
  [SEND]: { textKey: 'tokenPage_history_sent', icon: 'arrow-up-right', sign: '− ' },
  [SEND_NFT]: { textKey: 'tokenPage_history_sent', icon: 'arrow-up-right', sign: '− ' },
  [RECEIVE]: { textKey: 'tokenPage_history_received', icon: 'arrow-down-left', sign: '+ ' },
  [RECEIVE_NFT]: { textKey: 'tokenPage_history_received', icon: 'arrow-down-left', sign: '+ ' },
  [SMART_CONTRACT]: { textKey: 'mk_smart_contract', icon: 'file-text', sign: '' },
  [TRUST_SET]: { textKey: 'mk_smart_contract', icon: 'file-text', sign: '' },
};

interface Props {
  historyEntity: HistoryEntity;
  showDivider: boolean;
  /** Absent while no page tells more of it. */
  onPress?: (historyEntity: HistoryEntity) => void;
}

/** One payment. What has come is green; what left is never red. */
export function TokenPageHistoryItem({ historyEntity, showDivider, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // An entity without a type is shown as a smart contract call, with no sign. The default applies
  // to undefined only; null would find no entry in KINDS.
  const {
    transactionType = SMART_CONTRACT,
    amountInfo,
    confirmations,
    errorMessage,
    timestamp,
  } = historyEntity;
  const { textKey, icon, sign } = KINDS[transactionType];
  // A failed payment or an amount of zero moved nothing, so it is grey and has no sign. A failed
  // sending of 5 reads "5", a successful one "− 5". If readDecimal gives undefined, the amount
  // isn't taken for zero and keeps its sign.
  const isNothing = !!errorMessage || !!readDecimal(amountInfo.amount)?.isZero();
  // The error is checked first: a failed transaction with 0 confirmations is shown as failed, not
  // as pending. From 1 confirmation on, without an error, there is no status line.
  const statusKey: TextKey | undefined = errorMessage
    ? 'tokenPage_history_failed'
    : confirmations <= 0
      ? 'tokenPage_history_pending'
      : undefined;
  return (
    <Touchable disabled={!onPress} onPress={() => onPress?.(historyEntity)} testID="token_history">
      <View style={styles.row}>
        <View style={styles.icon}>
          <Icon name={icon} size={20} />
        </View>
        <View style={styles.texts}>
          <Text variant="bodyStrong" numberOfLines={1}>
            {t(textKey)}
          </Text>
          <Text variant="support" color="text3" numeric numberOfLines={1}>
            {DateUtils.toFormatString(getUpdatedAtDate(timestamp).getTime(), 'YYYY/M/DD HH:mm')}
          </Text>
        </View>
        <View style={styles.amounts}>
          <Text
            variant="bodyStrong"
            numeric
            numberOfLines={1}
            color={isNothing ? 'text3' : sign.startsWith('+') ? 'success' : 'text1'}
          >
            {`${isNothing ? '' : sign}${toRowAmount(amountInfo.amount)} ${amountInfo.symbol}`}
          </Text>
          {statusKey && (
            <Text variant="support" color={errorMessage ? 'error' : 'warning'}>
              {t(statusKey)}
            </Text>
          )}
        </View>
      </View>
      {showDivider && <View style={styles.divider} />}
    </Touchable>
  );
}

/**
 * The limit of 50% keeps a long amount or symbol from pushing the title and the time out of the
 * row.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingHorizontal: space.m,
  },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  texts: { flex: 1 },
  amounts: { alignItems: 'flex-end', maxWidth: '50%' },
  divider: { height: StyleSheet.hairlineWidth, marginHorizontal: space.m, backgroundColor: colors.divider2 },
}));
