/** These URLs come from dApps and collections, so only allow images over HTTPS or as data. */
export const isSafeImageUrl = (url: string | undefined | null): url is string =>
  !!url && /^(https:\/\/|data:image\/)/i.test(url);
