/**
 * Milliseconds since the page was opened, unaffected by changes to the clock.
 */
export const steadyNow = () => performance.now();
