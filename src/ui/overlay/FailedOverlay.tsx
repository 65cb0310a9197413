/*
 * Draws a centred panel with an error message and a close button. It keeps no state: the button
 * only calls `onClose`, and the caller removes the overlay.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { corner, edge } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** Shown instead of a sheet or alert that failed to render. */
export function FailedOverlay({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The layer covers its whole parent, but `box-none` leaves touches beside the panel to what is
  // behind it.
  return (
    <View style={styles.layer} pointerEvents="box-none">
      <EmptyState
        icon="circle-alert"
        title={t('page_title_failed')}
        description={t('page_des_failed')}
        buttonText={t('cmm_close')}
        onPress={onClose}
        style={styles.panel}
      />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'center', padding: edge.text },
  panel: { borderRadius: corner.sheet, backgroundColor: colors.surface },
}));
