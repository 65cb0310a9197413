import type { DismissKey } from './dismissKey';

const takers: ((key: DismissKey) => void)[] = [];

/** Listen in the capture phase, because text fields stop the event. */
const CAPTURE = true;

function onKeyDown(event: KeyboardEvent) {
  const take = takers.at(-1);
  // Input methods for languages like Japanese use Escape for their own suggestions.
  if (event.key !== 'Escape' || event.isComposing || !take) return;
  event.preventDefault();
  take('escape');
}

/** Browsers have no back key, so use Escape. */
export function subscribeToDismissKey(take: (key: DismissKey) => void): () => void {
  if (!takers.length) document.addEventListener('keydown', onKeyDown, CAPTURE);
  takers.push(take);
  return () => {
    takers.splice(takers.indexOf(take), 1);
    if (!takers.length) document.removeEventListener('keydown', onKeyDown, CAPTURE);
  };
}
