export const UiWalletUtils = {
  /** What people see of an amount that they have hidden. */
  makeAssetHidden: (isHidden: boolean, text: string, length = 6): string =>
    isHidden ? '*'.repeat(length) : text,
};
