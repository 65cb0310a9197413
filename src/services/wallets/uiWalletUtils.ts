export const UiWalletUtils = {
  /** Replaces amounts that the user has hidden. */
  makeAssetHidden: (isHidden: boolean, text: string, length = 6): string =>
    isHidden ? '*'.repeat(length) : text,
};
