/*
 * Turns a stored history entry into a row, optionally with a day heading above and a divider
 * below. Facts known about the entry are looked up first and passed to the mapper together with
 * it, and the mapper supplies the texts, icon and colour. The page type then decides what the row
 * emphasizes: a coin's page shows the transaction icon and the date, while the general list shows
 * the coin and its chain, and the time.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { HistoryEntity } from '@/database/transactions/historyEntity';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useChainLabel } from '@/services/wallets/walletListHooks';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { NameWithChain } from '@/ui/names/NameWithChain';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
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
  /**
   * Without it, the row gets no press handler at all.
   */
  onPress?: (historyEntity: HistoryEntity) => void;
}

const { Failed, Success } = UiHistoryTransactionStatus;

/** A transaction with its type, its counterparty and the amount. */
export const HistoryItem = memo(function HistoryItem(props: Props) {
  // `memo` compares the props shallowly, so the row is spared a render only if the parent passes
  // the same entry object and the same `onPress` function again.
  const { historyEntity, dayText, showDivider, isOnCoinPage, inset = edge.text, onPress } = props;
  const styles = useStyles();
  const known = useKnownFacts(historyEntity);
  const item = UiHistoryItemMapper.mapUiHistoryItem(historyEntity, known);
  const { transactionStatus: status, counterpartyText } = item;
  // Decides the fallback for a missing counterparty, too. In the general list, a chain label
  // already stands beside the title, so the detail stays empty; without a label, or on a coin's
  // page, the name of the main coin fills it.
  const chainLabel = useChainLabel(item.coinType);
  // Takes the place of the time for a transaction that is neither successful nor unclear. An
  // unclear one keeps its time and shows this text as a note instead, and a successful one doesn't
  // show it. Any status other than Failed gets the warning colour.
  const statusText = (
    <Text variant="support" color={status === Failed ? 'error' : 'warning'}>
      {item.transactionStatusText}
    </Text>
  );
  // A coin's page has no day headings, so each row needs the date; elsewhere the heading gives the
  // day and the time is enough.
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
      <Row
        cutsTitle
        icon={
          isOnCoinPage || isNftEntry(historyEntity) ? (
            <View style={styles.icon}>
              <Icon name={isOnCoinPage ? item.icon : 'image'} size={20} />
            </View>
          ) : (
            <WalletIcon coinType={item.coinType} size={36} />
          )
        }
        title={
          <NameWithChain name={item.transactionTypeText} chain={isOnCoinPage ? undefined : chainLabel} />
        }
        value={
          <Text variant="bodyStrong" numeric color={item.amountColor}>
            {item.amountText}
          </Text>
        }
        detail={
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
        }
        amount={status === Success || known.isUnclear ? formattedTime : statusText}
        // Beside it, this sentence would leave no room for the recipient.
        note={known.isUnclear && statusText}
        inset={inset}
        testID="history_item"
        onPress={onPress && (() => onPress(historyEntity))}
      />
      {showDivider && <View style={[styles.divider, { marginHorizontal: inset }]} />}
    </>
  );
});

/**
 * The round icon is 36 wide, like the `WalletIcon` used in its place, so titles line up in a list
 * that mixes both.
 */
const useStyles = makeStyles(({ colors }) => ({
  day: { paddingTop: space.l, paddingBottom: space.xxs },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.divider2 },
}));
