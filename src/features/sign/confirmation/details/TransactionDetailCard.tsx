import { Fragment, useState } from 'react';
import { View } from 'react-native';
import { openExternalUrl } from '@/platform/links';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { CollapsibleView } from '@/ui/collapse/CollapsibleView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { Card } from '../Section';
import type { UiDetailItem } from './detailItems';

interface Props {
  items: readonly UiDetailItem[];
  /** Whether a card that folds begins open. */
  isExpand?: boolean;
  /** Puts a head on the card that folds it. */
  dropdownButtonVisible?: boolean;
  /** On a page rather than in a sheet. */
  isOnPage?: boolean;
}

/** Every row whole and in the given order: these are compared character by character. */
export function TransactionDetailCard({
  items,
  isExpand = false,
  dropdownButtonVisible = false,
  isOnPage = false,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(isExpand);
  if (!items.length) return null;
  const rows = items.map((item, index) => (
    <Fragment key={`${item.title} ${item.content}`}>
      {index > 0 && <View style={styles.line} />}
      <DetailRow item={item} />
    </Fragment>
  ));
  if (!dropdownButtonVisible) return <Card style={isOnPage && styles.onPage}>{rows}</Card>;
  return (
    <Card>
      <Touchable aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(!isOpen)}>
        <Text variant="supportStrong" color="text3">
          {t('sk_1_con_des_moreDetail')}
        </Text>
        <AnimatedChevron isExpanded={isOpen} />
      </Touchable>
      <CollapsibleView isVisible={isOpen} durationMs={300}>
        {rows}
      </CollapsibleView>
    </Card>
  );
}

function DetailRow({ item: { title, content, url, isAddress, label } }: { item: UiDetailItem }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Text variant="support" color="text3" style={styles.title}>
        {title}
      </Text>
      <View style={styles.content}>
        {!!label && <Text variant="supportStrong">{label}</Text>}
        {url || isAddress ? (
          <WholeAddress text={content} />
        ) : (
          <TextContent variant="support" text={content} />
        )}
      </View>
      {url && (
        <Touchable
          aria-label={`${title}: ${t('cmm_openInBrowser')}`}
          hitSlop={14}
          onPress={() => openExternalUrl(url)}
        >
          <Icon name="external-link" size={16} color="text3" />
        </Touchable>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  onPage: { backgroundColor: colors.surface },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: height.touch,
  },
  line: { height: 1, backgroundColor: colors.divider2 },
  row: { flexDirection: 'row', gap: space.s, paddingVertical: space.s },
  title: { width: '30%' },
  content: { flex: 1 },
}));
