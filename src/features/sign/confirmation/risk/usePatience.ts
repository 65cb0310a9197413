import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { SECOND } from '@/utils/time';

/** How long the confirmation waits for a warning. A later one is still shown. */
const PATIENCE_MS = 4 * SECOND;

/** Whether an answer that is being loaded is still waited for. */
export function usePatience(isLoading: boolean): boolean {
  const isLate = useIsLongerThan(PATIENCE_MS, isLoading);
  return isLoading && !isLate;
}
