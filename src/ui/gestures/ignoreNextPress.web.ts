/**
 * Browsers click the element where the mouse went down, even after a drag. Call this when a drag starts, to
 * ignore the click at its end.
 */
export function ignoreNextPress() {
  const ignore = (event: Event) => {
    event.stopPropagation();
    // Links, like the tabs, would load the whole application again.
    event.preventDefault();
  };
  window.addEventListener('click', ignore, { capture: true, once: true });
  const forget = () => window.removeEventListener('click', ignore, { capture: true });
  window.addEventListener('pointerdown', forget, { capture: true, once: true });
}
