import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { latePart } from '@/ui/late/latePart';
import { subscribeToDismissKey } from '@/ui/overlay/dismissKey';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { CommonTestIds } from '@/ui/testIds.table';
import { SECOND } from '@/utils/time';

const LoadingVeil = latePart(async () => (await import('./LoadingVeil')).LoadingVeil, { isEarly: true });

/** Don't show an indicator if loading is faster than this. */
const GRACE_MS = 200;
/** After that, somebody who can cancel is offered to. */
const PATIENCE_MS = 5 * SECOND;

interface Props {
  isLoading: boolean;
  title?: string;
  onCancel?: () => void;
}

/** Covers its parent while loading. From the first moment, nothing below can be pressed. */
export function LoadingView({ isLoading, title, onCancel }: Props) {
  const { t } = useTranslation();
  const isSlow = useIsLongerThan(GRACE_MS, isLoading);
  const isTiring = useIsLongerThan(PATIENCE_MS, isLoading);
  const cancel = isTiring ? onCancel : undefined;

  // The back key and Escape would close or confirm something below.
  useEffect(() => (isLoading ? subscribeToDismissKey(() => cancel?.()) : undefined), [isLoading, cancel]);

  const label = title ?? t('cmm_loading');
  useAnnounced(isLoading && isSlow ? label : undefined);

  if (!isLoading) return null;
  return (
    <View
      style={styles.cover}
      testID={CommonTestIds.cmm_loading_view}
      role="progressbar"
      aria-label={label}
      aria-live="polite"
    >
      {isSlow && <LoadingVeil title={title} onCancel={cancel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 300, elevation: 300 },
});
