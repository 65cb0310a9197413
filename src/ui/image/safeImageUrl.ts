/** Pictures are named by applications and collections: nothing but a picture may be loaded for them. */
export const isSafeImageUrl = (url: string | undefined | null): url is string =>
  !!url && /^(https:\/\/|data:image\/)/i.test(url);
