/*
 * Draws three grey bars in place of the total, under one label that says it is loading.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { textStyle } from '@/ui/theme/scale';

/** Placeholder for the total while it is loading. */
export function TotalSkeleton() {
  const { t } = useTranslation();
  return (
    <LoadingShape label={t('wallet_con_loading')}>
      <ShapeBar style={styles.label} />
      <ShapeBar style={styles.figure} />
      <ShapeBar style={styles.change} />
    </LoadingShape>
  );
}

/**
 * Bar plus margins make up a line of text, so nothing jumps when the total arrives: 12 + 2 × 4 =
 * 20, 14 + 2 × 5 = 24, and for the figure exactly its lineHeight.
 */
const styles = StyleSheet.create({
  label: { width: 88, height: 12, marginVertical: 4 },
  figure: { width: 220, height: 32, marginVertical: (textStyle.figure.lineHeight - 32) / 2 },
  change: { width: 140, height: 14, marginVertical: 5 },
});
