/*
 * Draws the two groups of services on the explore page as wrapping grids of cards. Each container
 * asks its menu hook for the items and hands them to Section with a function that draws one card.
 * A press goes from the card to the caller's onPressItem with the whole item, so no checking,
 * tracking or navigation happens here. Both groups share one card, which differs only in its
 * minimum width.
 */
import { View } from 'react-native';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ExplorerMenuItem } from './explorerMenu';
import { useGetExplorerRecommendMenu, useGetExplorerWeb3Menu } from './menuHooks';
import { ServiceIcon } from './ServiceIcon';

interface SectionProps {
  navigation?: RootNavigationProp;
  onPressItem: (item: ExplorerMenuItem) => void;
}

/**
 * The hook sits in a prop, but it still runs as part of this component's own render. It must
 * therefore stay unconditional, and Section receives a plain array.
 */
export const ExplorerRecommendContainer = ({ navigation, onPressItem }: SectionProps) => (
  <Section
    titleKey="explorer_recommend_title"
    descriptionKey="marketplace_service_disclaimer"
    items={useGetExplorerRecommendMenu(navigation)}
    renderItem={item => <ExplorerCardView key={item.title} item={item} onPressItem={onPressItem} />}
  />
);

export const ExplorerWeb3Container = ({ navigation, onPressItem }: SectionProps) => (
  <Section
    titleKey="explorer_web3_title"
    descriptionKey="explorer_web3_des"
    items={useGetExplorerWeb3Menu(navigation)}
    renderItem={item => <ExplorerWeb3CardView key={item.title} item={item} onPressItem={onPressItem} />}
  />
);

/**
 * The result of renderItem goes straight into an array of children, so it has to carry its own
 * React key. The containers use the title, which must then be unique within a group.
 */
interface GridProps {
  titleKey: TextKey;
  descriptionKey: TextKey;
  items: readonly ExplorerMenuItem[];
  renderItem: (item: ExplorerMenuItem) => React.ReactElement;
}

/** A grid with three columns. */
function Section({ titleKey, descriptionKey, items, renderItem }: GridProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // This return has to stay below the hooks, because the number of hooks may not change when a
  // list becomes empty. It hides the heading together with the grid.
  if (!items.length) return null;
  return (
    <View style={styles.section}>
      <SectionTitle title={t(titleKey)} description={t(descriptionKey)} />
      <View style={styles.grid}>{items.map(renderItem)}</View>
    </View>
  );
}

/**
 * The double negation matters for an empty description: React Native accepts strings only inside a
 * Text, and a bare '' would otherwise become a child of the View.
 */
export function SectionTitle({ title, description }: { title: string; description?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.title}>
      <Text variant="heading" role="heading">
        {title}
      </Text>
      {!!description && (
        <Text variant="support" color="text3">
          {description}
        </Text>
      )}
    </View>
  );
}

interface CardProps {
  item: ExplorerMenuItem;
  onPressItem: (item: ExplorerMenuItem) => void;
}

/**
 * An item's own testIdPrefix wins. Without one the ID is built from the key, so the cross-chain
 * bridge gets "explorer_evm_cross_bridge".
 */
const testIdOf = ({ testIdPrefix, key }: ExplorerMenuItem) => testIdPrefix ?? `explorer_${key}`;

export function ExplorerCardView({ item, onPressItem, minWidth }: CardProps & { minWidth?: number }) {
  const styles = useStyles();
  return (
    <Touchable style={[styles.card, { minWidth }]} testID={testIdOf(item)} onPress={() => onPressItem(item)}>
      <ServiceIcon Icon={item.IconSvg} size={48} />
      <Text variant="supportStrong" numberOfLines={3} style={styles.name}>
        {item.title}
      </Text>
    </Touchable>
  );
}

/** Wide enough for "WalletConnect" on one line, even on narrow phones. */
export const ExplorerWeb3CardView = (props: CardProps) => <ExplorerCardView {...props} minWidth={104} />;

/**
 * Three cards take 3 × 31.5% = 94.5%, which leaves 5.5% for the two gaps between them. A larger
 * card width or gap can push the third card onto the next row.
 */
const useStyles = makeStyles(({ colors }) => ({
  section: { gap: space.s },
  title: { gap: space.xxs, paddingHorizontal: edge.text },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, paddingHorizontal: edge.card },
  card: {
    // A third of the width without the gaps.
    width: '31.5%',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.xxs,
    paddingVertical: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  name: { textAlign: 'center' },
}));
