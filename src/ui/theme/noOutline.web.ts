/** For fields whose frame already shows the focus. */
export const noOutline = { outlineStyle: 'none' as 'solid' };
