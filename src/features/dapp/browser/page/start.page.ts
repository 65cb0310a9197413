/** Runs before the providers. Tells the application when a page has loaded. */
import { toHex } from './bytes';
import { post } from './channel';

declare global {
  interface Window {
    quendalionUuid: string;
  }
}

const tell = () => post({ type: 'loaded', navState: { url: location.href, title: document.title } });

// With `addEventListener`, the page's own `onload` is kept.
if (document.readyState === 'complete') tell();
else addEventListener('load', tell);

/** `crypto.randomUUID` is missing in pages without HTTPS. */
function makeUuid(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  return toHex(bytes).replace(/(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

window.quendalionUuid = makeUuid();
