import type { GrowthBook } from '@growthbook/growthbook';
import { useEffect, useRef } from 'react';
import { firstFrame } from '@/utils/firstFrame';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { attributesOf, initGrowthBook, loadFeaturesAndPersist } from './growthBook';

/** Loads the flags once per app start. */
export function useInitGrowthBookEffect(installId: string): void {
  const loading = useRef<Promise<GrowthBook>>(undefined);

  useMountEffect(() => {
    loading.current = firstFrame.then(initGrowthBook);
    void loadFeaturesAndPersist(loading.current);
  });

  // Set a known install ID before the first flag is read.
  useEffect(() => {
    if (!installId) return;
    loading.current?.then(
      growthBook => growthBook.setAttributes(attributesOf(installId)),
      () => {}, // told by whoever reads the flags
    );
  }, [installId]);
}
