import { useMemo } from 'react';

/** Converts a URL to an image source. Returns the same object for the same URL. */
export function useImageSource(uri: string | undefined): { uri: string } | undefined {
  return useMemo(() => (uri ? { uri } : undefined), [uri]);
}
