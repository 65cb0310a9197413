/** Browsers move the focus when the mouse goes down, which would hide buttons that depend on it. */
export const keepFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};
