/**
 * Tries again at once after each failure that allows it, until so many milliseconds have passed. An attempt that has
 * begun runs to its end.
 */
export async function retryWithBudget<T>(
  operation: () => Promise<T>,
  shouldRetry: (error: unknown) => boolean,
  budget: number,
): Promise<T> {
  const deadline = Date.now() + budget;
  for (;;) {
    try {
      return await operation();
    } catch (error) {
      if (!shouldRetry(error) || Date.now() >= deadline) throw error;
    }
  }
}
