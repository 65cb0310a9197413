/** The account switcher and the sheets it opens share this name, so that one replaces the other. */
export const ACCOUNTS_SHEET = 'accounts';
