/*
 * Shows the details of a request as rows of a card, with a thin line between them. A row with a
 * url is taken for an address: its ends are set in bold, and a button opens the url outside the
 * app. Nothing is shortened, so that the user can compare the full text.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { openExternalUrl } from '@/platform/links';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { face, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { UiDetailItem } from './detailItems';
import { Card } from './Section';

/** Every row whole and in the given order: these are compared character by character. */
export function TransactionDetailCard({ items }: { items: readonly UiDetailItem[] }) {
  const styles = useStyles();
  // Without items there is no empty card. The hook has to stay above this return, so that it runs
  // on each render.
  if (!items.length) return null;
  return (
    <Card>
      {items.map((item, index) => (
        <Fragment key={`${item.title} ${item.content}`}>
          {index > 0 && <View style={styles.line} />}
          <DetailRow item={item} />
        </Fragment>
      ))}
    </Card>
  );
}

/**
 * The url decides two things: how the content is drawn, and whether there is a link button. The
 * label, if there is one, stands above the content and does not replace it.
 */
function DetailRow({ item: { title, content, url, label } }: { item: UiDetailItem }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Text variant="support" color="text3" style={styles.title}>
        {title}
      </Text>
      <View style={styles.content}>
        {!!label && <Text variant="supportStrong">{label}</Text>}
        {url ? <AddressText address={content} /> : <Text variant="support">{content}</Text>}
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

const FIRST = 6;
const LAST = 6;

/** People compare the ends. */
function AddressText({ address }: { address: string }) {
  const styles = useStyles();
  // The three slices always add up to the whole address. With 16 characters, abcdefghijklmnop
  // becomes abcdef, ghij and klmnop. With 8, the middle slice(6, -6) is empty, and Math.max(6, 2)
  // starts the end at 6, so abcdefgh becomes abcdef and gh. Without Math.max, the end would start
  // at 2 and repeat cdef.
  return (
    <Text variant="support" color="text2" selectable>
      <Text variant="support" style={styles.end}>
        {address.slice(0, FIRST)}
      </Text>
      {address.slice(FIRST, -LAST)}
      <Text variant="support" style={styles.end}>
        {address.slice(Math.max(FIRST, address.length - LAST))}
      </Text>
    </Text>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  line: { height: 1, backgroundColor: colors.divider2 },
  row: { flexDirection: 'row', gap: space.s, paddingVertical: space.s },
  title: { width: 72 },
  content: { flex: 1 },
  end: face.bold,
}));
