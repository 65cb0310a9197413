/** A browser takes the focus away as soon as the mouse goes down, and a button that shows only with it would be gone. */
export const keepFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};
