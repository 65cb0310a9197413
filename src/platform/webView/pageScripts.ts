/** What a phone's web view is handed to run in a page. Each ends as iOS wants it: with a value that it can bring back. */

/**
 * Android runs what comes "before the content" a moment too late at times, and then not in the page at all. So a
 * script is handed over twice, and runs in each page once.
 *
 * It runs in no frame within a page, but those reach the application as well, and older Androids take their messages for
 * the page's. So each message of the page begins with a key that they don't have. The first one says nothing else: the
 * page is there.
 */
export const onceInPage = (script: string, key: string): string => `(() => {
  const mark = Symbol.for('quendalion');
  if (window[mark]) return;
  Object.defineProperty(window, mark, { value: true });
  // A page can read the text of every function that it finds: the key stands in none of them.
  const key = ${JSON.stringify(key)};
  const app = window.ReactNativeWebView;
  window.ReactNativeWebView = { postMessage: text => app.postMessage(key + String(text)) };
  app.postMessage(key);
  ${script}
})();
true;`;

/** What the page itself says; nothing where a frame speaks. */
export const readFromPage = (message: string, key: string): string | undefined =>
  message.startsWith(key) ? message.slice(key.length) : undefined;

/** No page can pretend to be of another origin. */
export const onlyAt = (
  origin: string,
  script: string,
): string => `if (location.origin === ${JSON.stringify(origin)}) {
  ${script}
}
true;`;
