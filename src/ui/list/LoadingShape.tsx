import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** What comes sooner than this needs no stand-in. */
const PATIENCE_MS = 200;

/** The shape of what is coming, made of `ShapeBar`s. It takes its place at once, and shows when the wait grows long. */
export function LoadingShape({ label, children }: PropsWithChildren<{ label?: string }>) {
  const { t } = useTranslation();
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View role="progressbar" aria-label={label ?? t('cmm_loading')} style={{ opacity: isLong ? 1 : 0 }}>
      {children}
    </View>
  );
}

/** Stands for a line of text, or for a picture. */
export function ShapeBar({ style }: { style: StyleProp<ViewStyle> }) {
  return <View style={[useStyles().bar, style]} />;
}

interface RowsProps {
  /** As many as are coming, where that is known; no more are drawn than a screen holds. */
  count?: number;
  label?: string;
}

/** Rows of a coin or picture, two lines and an amount: the shape of most lists. */
export function LoadingRows({ count = 8, label }: RowsProps) {
  const styles = useStyles();
  return (
    <LoadingShape label={label}>
      {Array.from({ length: Math.min(count, 8) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <View key={index} style={styles.row}>
          <ShapeBar style={styles.picture} />
          <View style={styles.texts}>
            <ShapeBar style={styles.name} />
            <ShapeBar style={styles.support} />
          </View>
          <ShapeBar style={styles.amount} />
        </View>
      ))}
    </LoadingShape>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  bar: { borderRadius: corner.tick, backgroundColor: colors.surface4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: height.row,
    paddingHorizontal: edge.text,
  },
  picture: { width: 40, height: 40, borderRadius: corner.round },
  texts: { flex: 1, gap: space.xs },
  name: { width: 96, height: 14 },
  support: { width: 64, height: 12 },
  amount: { width: 80, height: 14 },
}));
