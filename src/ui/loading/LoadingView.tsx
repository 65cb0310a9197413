import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { latePart } from '@/ui/late/latePart';
import { subscribeToDismissKey } from '@/ui/overlay/dismissKey';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { CommonTestIds } from '@/ui/testIds.table';

const LoadingVeil = latePart(async () => (await import('./LoadingVeil')).LoadingVeil, { isEarly: true });

/** Don't show an indicator if loading is faster than this. */
const GRACE_MS = 200;

interface Props {
  isLoading: boolean;
  title?: string;
}

/** Covers its parent while loading. From the first moment, nothing below can be pressed. */
export function LoadingView({ isLoading, title }: Props) {
  const { t } = useTranslation();
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsSlow(true), GRACE_MS);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isLoading]);

  // The back key and Escape would close or confirm something below.
  useEffect(() => (isLoading ? subscribeToDismissKey(() => {}) : undefined), [isLoading]);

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
      {isSlow && <LoadingVeil title={title} />}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 300, elevation: 300 },
});
