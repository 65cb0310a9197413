import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { CollapsibleView } from '@/ui/collapse/CollapsibleView';
import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { useRevealed } from '@/ui/form/revealError';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { Card } from '../Section';

interface Props {
  items: readonly UiDetailItem[];
}

/** Who and what a request names, to be compared. */
export const TransactionDetailCard = ({ items }: Props) =>
  !!items.length && (
    <Card>
      <DetailRows items={items} />
    </Card>
  );

const OPENING_MS = 300;
/** A busy phone needs a little longer. */
const OPENED_MS = OPENING_MS + 50;

interface FieldProps extends Props {
  /** The user's own address, which its name tells as well. */
  from: { address: string; label?: string };
}

/** What the wallet knows itself. It opens on a press. */
export function TransactionDetailField({ items, from }: FieldProps) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const rows = useRevealed(useIsLongerThan(OPENED_MS, isOpen));
  return (
    <Card>
      <Touchable aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(!isOpen)}>
        <Text variant="support" color="text3" style={styles.title}>
          {t('cmm_details')}
        </Text>
        <Text variant="support" color="text2" numberOfLines={1} style={styles.from}>
          {t('history_from', { who: from.label || shortenAddress(from.address) })}
        </Text>
        <AnimatedChevron isExpanded={isOpen} />
      </Touchable>
      <CollapsibleView isVisible={isOpen} durationMs={OPENING_MS}>
        <View ref={rows} collapsable={false}>
          <DetailRows items={items} />
        </View>
      </CollapsibleView>
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: height.touch },
  // The address beside it is cut instead, and stands whole below.
  title: { flexGrow: 1, flexShrink: 0 },
  from: { flexShrink: 1 },
});
