import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { Icon } from '@/ui/icon/Icon';
import { NameWithChain } from '@/ui/names/NameWithChain';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { isNftEntry, UiHistoryItemMapper, UiHistoryTransactionStatus } from './historyItem';
import { useKnownFacts } from './useKnownFacts';

interface Props {
  historyEntity: HistoryEntity;
  /** Shown above the first entry of a day. */
  dayText?: string;
  showDivider?: boolean;
  /** On a coin's page, the title is the type of transaction, and days aren't shown. */
  isOnCoinPage?: boolean;
  /** The horizontal padding of the row's container. */
  inset?: number;
  onPress?: (historyEntity: HistoryEntity) => void;
}

const { Failed, Success } = UiHistoryTransactionStatus;

/** A transaction with its type, its counterparty and the amount. */
export const HistoryItem = memo(function HistoryItem(props: Props) {
  const { historyEntity, dayText, showDivider, isOnCoinPage, inset = edge.text, onPress } = props;
  const styles = useStyles();
  const known = useKnownFacts(historyEntity);
  const item = UiHistoryItemMapper.mapUiHistoryItem(historyEntity, known);
  const { transactionStatus: status, counterpartyText } = item;
  const chainLabel = useChainLabel(item.coinType);
  const formattedTime = isOnCoinPage ? item.formattedDate : item.formattedTime;
  return (
    <>
      {dayText && (
        <Text
          variant="supportStrong"
          color="text3"
          role="heading"
          style={[styles.day, { marginHorizontal: inset }]}
        >
          {dayText}
        </Text>
      )}
      <Touchable
        disabled={!onPress}
        onPress={() => onPress?.(historyEntity)}
        testID="history_item"
        style={[styles.row, { paddingHorizontal: inset }]}
      >
        {isOnCoinPage || isNftEntry(historyEntity) ? (
          <View style={styles.icon}>
            <Icon name={isOnCoinPage ? item.icon : 'image'} size={20} />
          </View>
        ) : (
          <WalletIcon coinType={item.coinType} size={36} style={styles.coin} />
        )}
        <View style={styles.lines}>
          <View style={styles.line}>
            <NameWithChain name={item.transactionTypeText} chain={isOnCoinPage ? undefined : chainLabel} />
            <Text
              variant="bodyStrong"
              numeric
              numberOfLines={1}
              color={item.amountColor}
              style={styles.amount}
            >
              {item.amountText}
            </Text>
          </View>
          <View style={[styles.line, known.isUnclear && styles.wrapping]}>
            <EndsText
              variant="support"
              color="text3"
              text={
                counterpartyText ||
                (!isOnCoinPage && chainLabel
                  ? ''
                  : CoinUtils.getMainCoinNameByCoinType(getMainCoin(item.coinType)))
              }
            />
            {status === Success ? (
              <Text variant="support" color="text3" numeric style={styles.time}>
                {formattedTime}
              </Text>
            ) : (
              <Text variant="support" color={status === Failed ? 'error' : 'warning'}>
                {item.transactionStatusText}
              </Text>
            )}
          </View>
        </View>
      </Touchable>
      {showDivider && <View style={[styles.divider, { marginHorizontal: inset }]} />}
    </>
  );
});

const useStyles = makeStyles(({ colors }) => ({
  day: { paddingTop: space.l, paddingBottom: space.xxs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingVertical: space.xs,
  },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  coin: { marginEnd: 0 },
  lines: { flex: 1 },
  // Each line shares its own width: an address has room below a long amount.
  line: { flexDirection: 'row', justifyContent: 'space-between', columnGap: space.s },
  // A sentence gets a line of its own, rather than the recipient's place.
  wrapping: { flexWrap: 'wrap' },
  amount: { flexShrink: 0, maxWidth: '67%' },
  time: { flexShrink: 0 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.divider2 },
}));
