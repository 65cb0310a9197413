import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { TransactionDetailCard } from '@/features/sign/confirmation/details/TransactionDetailCard';
import { TextButton } from '@/ui/button/TextButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { UiHistoryItem } from '../historyItem';
import { STATUS_COLORS } from '../historyItem';
import type { HistoryDetailRows } from './detailRows';

interface Props extends HistoryDetailRows {
  item: UiHistoryItem;
  /** Every digit of it. */
  amountText: string;
  fiatText?: string;
  /** The picture and name of what was sent, when that is no coin. */
  nft?: { symbol: string; imageUrl?: string };
  onPressBack: () => void;
  /** Absent where no page shows the payment. */
  onPressSeeMore?: () => void;
  /** What can still be done about it. */
  children?: ReactNode;
}

const PICTURE = 160;

/** All that is known of one payment. */
export function HistoryDetailView(props: Props) {
  const { item, amountText, fiatText, nft, facts, people, onPressBack, onPressSeeMore, children } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { transactionStatus, transactionStatusText } = item;
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('historyDetail_title')} onBackPressed={onPressBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          {nft ? (
            <>
              <CachedImage
                source={{ uri: nft.imageUrl }}
                style={styles.picture}
                defaultImageComponent={<Icon name="image" size={48} color="text3" />}
              />
              <Text variant="bodyStrong">{nft.symbol}</Text>
            </>
          ) : (
            <View style={styles.icon}>
              <Icon name={item.icon} size={24} />
            </View>
          )}
          <Text
            variant="title"
            numeric
            color={item.amountColor}
            style={styles.centred}
            testID="history_amount"
          >
            {amountText}
          </Text>
          {!!fiatText && (
            <Text color="text2" numeric>
              {fiatText}
            </Text>
          )}
          <Text variant="supportStrong" color={STATUS_COLORS[transactionStatus]} testID="history_status">
            {transactionStatusText}
          </Text>
          {children}
        </View>
        <TransactionDetailCard items={facts} isOnPage />
        <TransactionDetailCard items={people} isOnPage />
        {onPressSeeMore && (
          <TextButton textKey="history_btn_explorer" testId="history_explorer" onClicked={onPressSeeMore} />
        )}
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  content: { gap: space.m, paddingHorizontal: edge.card, paddingBottom: space.l },
  head: { alignItems: 'center', gap: space.xs, paddingVertical: space.m },
  icon: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: corner.card },
  centred: { textAlign: 'center' },
}));
