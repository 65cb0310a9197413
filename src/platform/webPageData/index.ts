/** `modules/web-page-data`. Not imported from Expo's package, because tools in Node.js can't load that. */
interface NativeWebPageData {
  erase(): Promise<void>;
}

/** Deletes cookies, storage and caches of all web pages, so that nobody stays logged in. */
export async function eraseWebPageData(): Promise<void> {
  const native = globalThis.expo.modules.WebPageData as unknown as NativeWebPageData;
  await native.erase();
}
