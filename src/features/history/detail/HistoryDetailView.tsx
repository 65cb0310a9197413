/*
 * Lays out the details of one transaction from texts and rows that are already prepared; it loads
 * and calculates nothing itself. The picture is that of the collectible if there is one, otherwise
 * the icon of the entry. Actions and the link to the explorer are passed in by the caller and
 * appear only if given.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { DetailIcon, DetailPage } from '@/ui/detail/DetailPage';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { Text } from '@/ui/text/Text';
import { corner } from '@/ui/theme/scale';
import { STATUS_COLORS, type UiHistoryItem } from '../historyItem';

interface Props {
  item: UiHistoryItem;
  /**
   * One inner list for each card, with its rows in the order in which they are shown.
   */
  cards: readonly (readonly UiDetailItem[])[];
  /** With all digits. */
  amountText: string;
  /**
   * Left out when no worth can be told, for example without an exchange rate.
   */
  fiatText?: string;
  /** The name and image of an NFT. */
  nft?: { symbol: string; imageUrl?: string };
  onPressBack: () => void;
  /** Undefined if no explorer can show the transaction. */
  onPressSeeMore?: () => void;
  /** Actions that are still possible. */
  children?: ReactNode;
}

/** The details of one transaction. */
export function HistoryDetailView(props: Props) {
  // The image address of a collectible is fetched separately, so nft can be present while its
  // imageUrl is still undefined. An icon is passed as the default picture for that.
  const { item, cards, amountText, fiatText, nft, onPressBack, onPressSeeMore, children } = props;
  return (
    <DetailPage
      titleKey="historyDetail_title"
      onPressBack={onPressBack}
      picture={
        nft ? (
          <>
            <CachedImage
              source={{ uri: nft.imageUrl }}
              style={styles.picture}
              defaultImageComponent={<Icon name="image" size={48} color="text3" />}
            />
            <Text variant="bodyStrong">{nft.symbol}</Text>
          </>
        ) : (
          <DetailIcon name={item.icon} />
        )
      }
      amountText={amountText}
      amountColor={item.amountColor}
      worthText={fiatText}
      status={{ text: item.transactionStatusText, color: STATUS_COLORS[item.transactionStatus] }}
      actions={children}
      cards={cards}
    >
      {onPressSeeMore && (
        <TextButton textKey="history_btn_explorer" testId="history_explorer" onClicked={onPressSeeMore} />
      )}
    </DetailPage>
  );
}

/**
 * React Native can't derive the size of an image from the network by itself, so both sides are
 * fixed.
 */
const styles = StyleSheet.create({ picture: { width: 160, height: 160, borderRadius: corner.card } });
