/*
 * Lays out one page of details: a header, then a scrolling part with the picture, amount, worth,
 * status, actions and cards, and a foot that doesn't scroll. The caller supplies texts and rows
 * that are ready to show, and the page removes the empty ones. `DetailRows` draws what is left of
 * each card.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { useFittingSize } from '@/ui/numbers/useFittingSize';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, space, textStyle } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { makeStyles } from '@/ui/theme/useTheme';
import { DetailRows } from './DetailRows';
import type { UiDetailItem } from './detailItem';

interface Props {
  titleKey: TextKey;
  onPressBack: () => void;
  /** Usually a `DetailIcon`. */
  picture: ReactNode;
  /** The exact amount, not shortened. */
  amountText: string;
  /**
   * If this is undefined, `Text` chooses its own colour.
   */
  amountColor?: SolidColorRole;
  /**
   * An empty text is treated like a missing one, so no blank line is left under the amount.
   */
  worthText?: string;
  status: { text: string; color: SolidColorRole };
  /** Buttons for the available actions. */
  actions?: ReactNode;
  /** The rows of each card. Rows without content and cards without rows are hidden. */
  cards: readonly (readonly UiDetailItem[])[];
  /** Shown below the cards. */
  children?: ReactNode;
  /** Stays in sight below everything. */
  foot?: ReactNode;
}

/**
 * The details of a payment, order or position. If the rows depend on a status, use a table:
 * `cards={CARDS[order.status](order)}`.
 */
export function DetailPage(props: Props) {
  const { titleKey, onPressBack, picture, amountText, amountColor, worthText, status, actions } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  // The last argument is the padding that `content` has on its two sides. If that padding changes,
  // this must change too, or the amount is fitted to the wrong width.
  const size = useFittingSize(amountText, textStyle.title, 2 * edge.card);
  // Only `content` decides whether a row stays, so a row with an `element` but an empty `content`
  // is dropped too. For example, the cards [[A, empty], [empty]] become [[A], []], and the second
  // has no `first` below, so it isn't drawn.
  const cards = props.cards.map(items => items.filter(({ content }) => content));
  // The title of its first remaining row is the key of a card, so no two cards of a page may begin
  // with the same title.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t(titleKey)} onBackPressed={onPressBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          {picture}
          <Text variant="title" numeric color={amountColor} style={[styles.centred, size]}>
            {amountText}
          </Text>
          {!!worthText && (
            <Text color="text2" numeric>
              {worthText}
            </Text>
          )}
          <Text variant="supportStrong" color={status.color}>
            {status.text}
          </Text>
          {actions}
        </View>
        {cards.map(
          ([first, ...more]) =>
            first && (
              <View key={first.title} style={styles.card}>
                <DetailRows items={[first, ...more]} />
              </View>
            ),
        )}
        {props.children}
      </ScrollView>
      {props.foot}
    </BackgroundSafeAreaView>
  );
}

/** An icon on a circle. */
export const DetailIcon = ({ name }: { name: IconName }) => (
  <View style={useStyles().icon}>
    <Icon name={name} />
  </View>
);

/**
 * `DetailRows` works out the width of a card from the window, `edge.card` and `space.m`. The
 * horizontal paddings of `content` and `card` must stay in step with that sum.
 */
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
  centred: { textAlign: 'center' },
  card: { borderRadius: corner.card, paddingHorizontal: space.m, backgroundColor: colors.surface },
}));
