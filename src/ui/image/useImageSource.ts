import { useMemo } from 'react';

/** An address as the source of a picture, the same one as long as the address is. */
export function useImageSource(uri: string | undefined): { uri: string } | undefined {
  return useMemo(() => (uri ? { uri } : undefined), [uri]);
}
