import { type PropsWithChildren, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { corner, edge, height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** What comes sooner than this needs no stand-in. */
const PATIENCE_MS = 200;

/** Takes its place at once, and shows only when the wait grows long. */
function Shape({ children }: PropsWithChildren) {
  const { t } = useTranslation();
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View role="progressbar" aria-label={t('wallet_con_loading')} style={{ opacity: isLong ? 1 : 0 }}>
      {children}
    </View>
  );
}

export function TotalSkeleton() {
  const styles = useStyles();
  return (
    <Shape>
      <View style={[styles.bar, styles.label]} />
      <View style={[styles.bar, styles.figure]} />
      <View style={[styles.bar, styles.change]} />
    </Shape>
  );
}

/** One row for each coin that is coming, as many as a screen holds. */
export function CoinsSkeleton({ count }: { count: number }) {
  const styles = useStyles();
  return (
    <Shape>
      {Array.from({ length: Math.min(count, 8) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <View key={index} style={styles.row}>
          <View style={[styles.bar, styles.coin]} />
          <View style={styles.texts}>
            <View style={[styles.bar, styles.name]} />
            <View style={[styles.bar, styles.price]} />
          </View>
          <View style={[styles.bar, styles.amount]} />
        </View>
      ))}
    </Shape>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  bar: { borderRadius: corner.tick, backgroundColor: colors.surface3 },
  label: { width: 88, height: 12, marginVertical: 4 },
  figure: { width: 220, height: 32, marginVertical: (textStyle.figure.lineHeight - 32) / 2 },
  change: { width: 140, height: 14, marginVertical: 5 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: height.row,
    paddingHorizontal: edge.text,
  },
  coin: { width: 42, height: 42, borderRadius: corner.round },
  texts: { flex: 1, gap: space.xs },
  name: { width: 96, height: 14 },
  price: { width: 64, height: 12 },
  amount: { width: 80, height: 14 },
}));
