/** Scripts that run inside web pages on phones. They end with `true` because iOS must be able to return the result. */

/**
 * Old Android web views can run the script "before the content" too late, and then not in the page at all. So it is
 * injected twice, and runs only once per page, as soon as the page can send messages. It doesn't run in frames inside the
 * page, but these can send messages too, and older Android versions don't distinguish them. So each message from the page
 * starts with a key that frames don't know. The first message contains only the key: the page is shown.
 */
export const onceInPage = (script: string, key: string): string => `(() => {
  const mark = Symbol.for('quendalion');
  const app = window.ReactNativeWebView;
  if (window[mark] || !app?.postMessage) return;
  Object.defineProperty(window, mark, { value: true });
  // Pages can read the source text of all functions, so the key must not be in any of them.
  const key = ${JSON.stringify(key)};
  window.ReactNativeWebView = { postMessage: text => app.postMessage(key + String(text)) };
  app.postMessage(key);
  ${script}
})();
true;`;

/** A message from the page itself; undefined if it came from a frame. */
export const readFromPage = (message: string, key: string): string | undefined =>
  message.startsWith(key) ? message.slice(key.length) : undefined;

/** Runs the script only on this origin, which pages can't fake. */
export const onlyAt = (
  origin: string,
  script: string,
): string => `if (location.origin === ${JSON.stringify(origin)}) {
  ${script}
}
true;`;
