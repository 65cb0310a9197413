/** Phones cancel the press of a button as soon as a gesture starts. */
export function ignoreNextPress() {}
