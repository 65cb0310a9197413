import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { CollapsibleView } from '@/ui/collapse/CollapsibleView';
import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { height } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { Card } from '../Section';

interface Props {
  items: readonly UiDetailItem[];
  /** Whether a collapsible card starts open. */
  isExpand?: boolean;
  /** Makes the card collapsible. */
  dropdownButtonVisible?: boolean;
}

/** The details of a request, besides its amount. */
export function TransactionDetailCard({ items, isExpand = false, dropdownButtonVisible = false }: Props) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(isExpand);
  if (!items.length) return null;
  const rows = <DetailRows items={items} />;
  if (!dropdownButtonVisible) return <Card>{rows}</Card>;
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

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: height.touch,
  },
});
