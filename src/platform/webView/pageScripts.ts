/** What a phone's web view is handed to run in a page. Each ends as iOS wants it: with a value that it can bring back. */

/**
 * Android runs what comes "before the content" a moment too late at times, and then not in the page at all. So a
 * script is handed over twice, and runs in each page once.
 */
export const onceInPage = (script: string): string => `(() => {
  const key = Symbol.for('quendalion');
  if (window[key]) return;
  Object.defineProperty(window, key, { value: true });
  ${script}
})();
true;`;

/** No page can pretend to be of another origin. */
export const onlyAt = (
  origin: string,
  script: string,
): string => `if (location.origin === ${JSON.stringify(origin)}) {
  ${script}
}
true;`;
