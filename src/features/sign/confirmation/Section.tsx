import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface SectionProps {
  title: string;
  /** Shown at the end of the title's line. */
  end?: ReactNode;
  children?: ReactNode;
}

/** A part of the sheet, with a title. */
export function Section({ title, end, children }: SectionProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text variant="supportStrong" color="text3" role="heading" style={styles.title}>
          {title}
        </Text>
        {end}
      </View>
      {children}
    </View>
  );
}

/** What a card tells, and what can be done about it. */
export function CardHead({ title, end }: Omit<SectionProps, 'children'>) {
  const styles = useStyles();
  return (
    <View style={styles.cardHead}>
      <Text variant="support" color="text3" style={styles.title}>
        {title}
      </Text>
      {end}
    </View>
  );
}

/** Whoever pays has to know on which network, also if the coin is on no other one. */
export const NetworkName = ({ coinType }: { coinType: CoinType }) => (
  <Text variant="label" color="text3" numberOfLines={1}>
    {CoinUiUtils.getUiChainLabelDefaultCoin(getMainCoin(coinType))}
  </Text>
);

export function Card({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return <View style={[styles.card, style]}>{children}</View>;
}

const useStyles = makeStyles(({ colors }) => ({
  section: { gap: space.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.xs },
  title: { flex: 1 },
  cardHead: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  card: {
    borderRadius: corner.card,
    paddingHorizontal: space.m,
    backgroundColor: colors.surface2Legacy,
  },
}));
