/**
 * A browser clicks what the mouse went down on, wherever it was dragged since. Called when a drag starts, this drops
 * the click that ends it.
 */
export function ignoreNextPress() {
  const ignore = (event: Event) => event.stopPropagation();
  window.addEventListener('click', ignore, { capture: true, once: true });
  const forget = () => window.removeEventListener('click', ignore, { capture: true });
  window.addEventListener('pointerdown', forget, { capture: true, once: true });
}
