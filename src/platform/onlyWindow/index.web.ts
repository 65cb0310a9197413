/**
 * Each browser window keeps the database and the store in memory and saves them as a whole. Two windows would overwrite
 * each other's changes, such as a new wallet. So only the latest window runs the app: the one before it saves its data
 * and closes.
 */
import type { Farewell } from './farewell';

const NAME = 'quendalion';
/** If the old window doesn't respond in time, it hangs or is suspended. The new one then continues without it. */
const ANSWER_WITHIN_MS = 3000;

let claimed: Promise<void> | undefined;
let isHeld = true;
let sayFarewell: () => Promise<Farewell> = async () => ({ message: '', link: 'Quendalion' });

/** Resolves once no other window writes to the storage. */
export function claimOnlyWindow(): Promise<void> {
  claimed ??= globalThis.navigator?.locks && globalThis.document ? claim() : Promise.resolve();
  return claimed;
}

/** False if another window took over without waiting. This window must not save anything then. */
export const isOnlyWindow = (): boolean => isHeld;

/** Saves unsaved data and returns the text that stays in the window. */
export function setFarewell(farewell: () => Promise<Farewell>): void {
  sayFarewell = farewell;
}

function claim(): Promise<void> {
  const channel = new BroadcastChannel(NAME);
  return new Promise(resolve => {
    const patience = new AbortController();
    const timer = setTimeout(() => patience.abort(), ANSWER_WITHIN_MS);
    const hold = () => {
      clearTimeout(timer);
      // The request is older than the timeout: this window was frozen, and the other one has already taken over.
      channel.onmessage = ({ data: askedAt }) => (Date.now() - askedAt > ANSWER_WITHIN_MS ? lose() : leave());
      resolve();
      return new Promise<void>(() => {});
    };
    channel.postMessage(Date.now());
    navigator.locks.request(NAME, { signal: patience.signal }, hold).catch(() => {
      if (!patience.signal.aborted) return lose();
      navigator.locks.request(NAME, { steal: true }, hold).catch(lose);
    });
  });
}

function lose(): void {
  isHeld = false;
  leave();
}

/** Replaces the document, which ends all running scripts. */
async function leave(): Promise<void> {
  const { message, link } = await sayFarewell().catch(() => ({ message: '', link: 'Quendalion' }));
  const page = document.implementation.createHTMLDocument('Quendalion');
  page.documentElement.dir = document.documentElement.dir;
  const style = 'font: 17px/1.5 system-ui; text-align: center; margin: 40vh 24px 0';
  page.body.setAttribute('style', style);
  const anchor = page.createElement('a');
  anchor.href = location.href;
  anchor.textContent = link;
  page.body.append(message, page.createElement('br'), anchor);
  const html = `<!doctype html><meta name="viewport" content="width=device-width">${page.documentElement.outerHTML}`;
  location.replace(URL.createObjectURL(new Blob([html], { type: 'text/html;charset=utf-8' })));
}
