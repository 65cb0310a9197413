/** The switcher and what it leads to share one sheet, which changes in place. */
export const ACCOUNTS_SHEET = 'accounts';
