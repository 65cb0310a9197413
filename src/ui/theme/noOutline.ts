/** Phones draw no outline around what has the focus. */
export const noOutline = {};
