import type { DismissKey } from './dismissKey';

const takers: ((key: DismissKey) => void)[] = [];

/** On the way down: a text field lets no key out again. */
const CAPTURE = true;

function onKeyDown(event: KeyboardEvent) {
  const take = takers.at(-1);
  // An input method closes its own list of proposals with Escape.
  if (event.key !== 'Escape' || event.isComposing || !take) return;
  event.preventDefault();
  take('escape');
}

/** A browser has no back key; Escape does its work. */
export function subscribeToDismissKey(take: (key: DismissKey) => void): () => void {
  if (!takers.length) document.addEventListener('keydown', onKeyDown, CAPTURE);
  takers.push(take);
  return () => {
    takers.splice(takers.indexOf(take), 1);
    if (!takers.length) document.removeEventListener('keydown', onKeyDown, CAPTURE);
  };
}
