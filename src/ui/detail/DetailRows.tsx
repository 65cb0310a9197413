import { Fragment } from 'react';
import { View } from 'react-native';
import { followLink } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { space } from '@/ui/theme/scale';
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
  return items.map((item, index) => (
    <Fragment key={`${item.title} ${item.content}`}>
      {index > 0 && <View style={styles.line} />}
      <DetailRow item={item} isFigure={areFigures} />
    </Fragment>
  ));
}

interface RowProps {
  item: UiDetailItem;
  isFigure?: boolean;
}

function DetailRow({ item: { title, content, element, url, isAddress, label }, isFigure }: RowProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const isWhole = !element && (!!url || !!isAddress);
  const value = element ?? (!isWhole && <TextContent variant="support" text={content} />);
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Text
          variant="support"
          color="text3"
          style={isFigure || !(label || value) ? styles.content : styles.title}
        >
          {title}
        </Text>
        {(label || value) && (
          <View style={!isFigure && styles.content}>
            {!!label && <Text variant="supportStrong">{label}</Text>}
            {value}
          </View>
        )}
        {url && (
          <Touchable
            aria-label={`${title}: ${t('cmm_openInBrowser')}`}
            hitSlop={14}
            onPress={() => followLink(url)}
          >
            <Icon name="external-link" size={16} color="text3" />
          </Touchable>
        )}
      </View>
      {isWhole && <WholeAddress text={content} />}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  line: { height: 1, backgroundColor: colors.divider2 },
  item: { gap: space.xxs, paddingVertical: space.s },
  row: { flexDirection: 'row', gap: space.s },
  title: { width: '31%', marginEnd: -3 },
  content: { flex: 1 },
}));
