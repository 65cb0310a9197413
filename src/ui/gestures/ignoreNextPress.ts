/** A phone takes the touch away from a button as soon as a gesture starts. */
export function ignoreNextPress() {}
