/** Browsers take left and right at their word. The types know the words of phones only. */
export const textEnd = 'end' as 'right';
