import { useEffect, useState } from 'react';
import { SECOND } from '@/utils/time';

/** How long the confirmation waits for a warning. A later one is still shown. */
const PATIENCE_MS = 4 * SECOND;

/** Whether an answer that is being loaded is still waited for. */
export function usePatience(isLoading: boolean): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isLoading]);
  return isLoading && !isLate;
}
