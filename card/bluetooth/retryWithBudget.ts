/** Repeats a failed operation until the time is up, if the error allows it. A running attempt is never interrupted. */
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
