import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { LONGEST_COVER_MS } from '@/utils/timeout';

/** Don't show a placeholder if loading is faster than this. */
const PATIENCE_MS = 200;

/** A placeholder made of `ShapeBar`s. It takes its space at once, but is only visible after a short delay. */
export function LoadingShape({ label, children }: PropsWithChildren<{ label?: string }>) {
  const { t } = useTranslation();
  const isLong = useIsLongerThan(PATIENCE_MS, true);
  return (
    <View
      collapsable={false}
      role="progressbar"
      aria-label={label ?? t('cmm_loading')}
      style={{ opacity: isLong ? 1 : 0 }}
    >
      {children}
    </View>
  );
}

/** A placeholder for a line of text or an image. */
export function ShapeBar({ style }: { style: StyleProp<ViewStyle> }) {
  return <View style={[useStyles().bar, style]} />;
}

interface RowsProps {
  /** The expected number of rows, if known. Never renders more than fit on a screen. */
  count?: number;
  label?: string;
}

/** Placeholder rows for most lists, with an icon, two lines and an amount. */
export function LoadingRows({ count = 8, label }: RowsProps) {
  const styles = useStyles();
  return (
    <LoadingShape label={label}>
      {Array.from({ length: Math.min(count, 8) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all items are the same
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

/** For a page that shows nothing else yet. If that takes long, it says so. */
export function LoadingPage(rows: RowsProps) {
  const { t } = useTranslation();
  const isLate = useIsLongerThan(LONGEST_COVER_MS, true);
  return (
    <View style={{ gap: space.m }}>
      <LoadingRows {...rows} />
      {isLate && <NoticeStrip role="status" icon="clock" text={t('wallet_con_title_awaited')} />}
    </View>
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
