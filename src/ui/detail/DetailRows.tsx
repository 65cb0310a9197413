/*
 * Draws label and value rows with a line between neighbours. A row has the title on the left, the
 * value beside it and, if there is a `url`, a link icon at the end. Addresses and values with a
 * link move below that line, where they get the full width. A label stays beside the title unless
 * one of its words would be too wide there.
 */
import { Fragment } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { followLink } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { estimateWidth } from '@/ui/text/textWidth';
import { edge, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiDetailItem } from './detailItem';

interface Props {
  items: readonly UiDetailItem[];
  /** For short values like numbers: each on one line, aligned to the end. */
  areFigures?: boolean;
}

/** Never shortens or reorders the rows, because users compare them character by character. */
export function DetailRows({ items, areFigures }: Props) {
  const styles = useStyles();
  // Title and content form the key together, so two rows may share one of them but not both.
  return items.map((item, index) => (
    <Fragment key={`${item.title} ${item.content}`}>
      {index > 0 && <View style={styles.line} />}
      <DetailRow item={item} isFigure={areFigures} />
    </Fragment>
  ));
}

/**
 * The title's share of the row's width, used both for the style and for the estimate in
 * `useIsTooWide`.
 */
const TITLE = 0.31;
const LINK = 16;

/** Beside the title and the link, a long word of a name would break. */
function useIsTooWide(name = ''): boolean {
  const card = useWindowDimensions().width - 2 * (edge.card + space.m);
  // What is left beside the title, without the two gaps of the row and the link icon. A card of
  // 300 leaves 300 * 0.69 = 207 before these are taken off.
  const room = card * (1 - TITLE) - 2 * space.s - LINK;
  // Lines can wrap at spaces, so the widest word counts and not the whole name.
  return name.split(' ').some(word => estimateWidth(word, textStyle.supportStrong.fontSize) > room);
}

interface RowProps {
  item: UiDetailItem;
  isFigure?: boolean;
}

function DetailRow({ item: { title, content, element, url, isAddress, label }, isFigure }: RowProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // An `element` takes precedence: with one, the row keeps it beside the title even if there is a
  // `url`.
  const isWhole = !element && (!!url || !!isAddress);
  // The hook must stand first. After `isWhole &&` it would be skipped in some renders, which React
  // doesn't allow.
  const isLabelBelow = useIsTooWide(label) && isWhole;
  const value = element ?? (!isWhole && <TextContent variant="support" text={content} />);
  const name = !!label && <Text variant="supportStrong">{label}</Text>;
  const beside = !isLabelBelow && name;
  // Without anything beside it, or beside a figure, the title takes all the free width and pushes
  // the rest to the end.
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Text
          variant="support"
          color="text3"
          style={isFigure || !(beside || value) ? styles.content : styles.title}
        >
          {title}
        </Text>
        {(beside || value) && (
          <View style={!isFigure && styles.content}>
            {beside}
            {value}
          </View>
        )}
        {url && (
          <Touchable
            aria-label={`${title}: ${t('cmm_openInBrowser')}`}
            hitSlop={14}
            onPress={() => followLink(url)}
          >
            <Icon name="external-link" size={LINK} color="text3" />
          </Touchable>
        )}
      </View>
      {isLabelBelow && name}
      {isWhole && <WholeAddress text={content} />}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  line: { height: 1, backgroundColor: colors.divider2 },
  item: { gap: space.xxs, paddingVertical: space.s },
  row: { flexDirection: 'row', gap: space.s },
  title: { width: `${100 * TITLE}%`, marginEnd: -3 },
  content: { flex: 1 },
}));
