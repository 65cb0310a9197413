/**
 * A window holds the database and the state in its memory and writes them back as a whole: of two windows, each would
 * undo what the other has stored, a new wallet included. So the latest one has the application, and the one before it
 * saves and leaves.
 */
import type { Farewell } from './farewell';

const NAME = 'quendalion';
/** A window that doesn't answer in time hangs or is suspended in the background: the new one goes on without it. */
const ANSWER_WITHIN_MS = 3000;

let claimed: Promise<void> | undefined;
let isHeld = true;
let sayFarewell: () => Promise<Farewell> = async () => ({ message: '', link: 'Quendalion' });

/** Resolves once no other window writes to the storage. */
export function claimOnlyWindow(): Promise<void> {
  claimed ??= globalThis.navigator?.locks && globalThis.document ? claim() : Promise.resolve();
  return claimed;
}

/** False once another window has taken over without asking: nothing may be written then. */
export const isOnlyWindow = (): boolean => isHeld;

/** Saves what is still to be saved, and says what stays in the window. */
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
      // A request that is older than the timeout: this window hung meanwhile, and the other one has taken over
      // without it.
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
  const style = 'font: 17px/1.5 system-ui; text-align: center; margin: 40vh 24px 0';
  page.body.setAttribute('style', style);
  const anchor = page.createElement('a');
  anchor.href = location.href;
  anchor.textContent = link;
  page.body.append(message, page.createElement('br'), anchor);
  const html = `<!doctype html><meta name="viewport" content="width=device-width">${page.documentElement.outerHTML}`;
  location.replace(URL.createObjectURL(new Blob([html], { type: 'text/html;charset=utf-8' })));
}
