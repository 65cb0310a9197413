import { randomUUID } from 'node:crypto';
import { type Browser, type BrowserContext, chromium, type Locator, type Page } from 'playwright-core';
import { controlServices, type ServicesControl } from 'simulators/services/control';
import { QDFlowType } from '@/utils/cardId';
import { SECOND } from '@/utils/time';
import { findBrowser } from '../../tools/install.mjs';
import * as spoken from './language';
import { JUST_PRESSED, pressLikePeople } from './patience';
import { keepBook } from './picture';
import { LATE_MS, makePoor, REFUSES } from './poorNetwork';

let browser: Promise<Browser> | undefined;

/** All tests of a run share one browser. Each phone has its own storage. */
function getBrowser(): Promise<Browser> {
  browser ??= chromium.launch({
    executablePath: findBrowser(),
    args: [
      '--disable-quic',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      // As in a whole browser: other sites in a page have a process of their own.
      '--site-per-process',
    ],
  });
  return browser;
}

/** One-time notices can appear at any time and take a press. So new phones start with all of them already read. */
const NEWER_THAN_ANY = 999;
const readNotices = {
  'sync:PRIVACY_POLICY_VERSION': String(NEWER_THAN_ANY),
  'sync:persist:featureVersion': JSON.stringify(
    JSON.stringify({
      featureVersion: JSON.stringify(String(NEWER_THAN_ANY)),
      featureMap: JSON.stringify({
        Wallet_AssetChartHint: {
          version: NEWER_THAN_ANY,
          supportedWallets: Object.values(QDFlowType),
          hasUserVisitedWallets: Object.values(QDFlowType),
        },
      }),
      _persist: JSON.stringify({ version: NEWER_THAN_ANY }),
    }),
  ),
};

export interface Phone {
  page: Page;
  context: BrowserContext;
  /** The simulated services, with requests and failures for this phone only. */
  services: ServicesControl;
  /** The page's console messages, one per line. */
  console: string[];
  /** Uncaught errors. A test with any of them fails. */
  errors: string[];
  /** On a poor network: the lines that came and went within ten seconds without a press, with "#" for their numbers. */
  passingLines: Set<string>;
  close(): Promise<void>;
}

export interface PhoneOptions {
  width?: number;
  height?: number;
  locale?: string;
  /** The browser's name, which sites read. By default, a computer's. */
  userAgent?: string;
  /** The URL of the simulated services, if the phone is opened outside of a test run. */
  servicesUrl?: string;
  /** How late each answer of the services comes. */
  lateMs?: number;
}

/** A new phone without any data, 390 × 844 points. */
export async function openPhone(url: string, options: PhoneOptions = {}): Promise<Phone> {
  const {
    width = 390,
    height = 844,
    locale = spoken.locale ?? 'en-US',
    userAgent,
    lateMs = LATE_MS,
  } = options;
  const context = await (await getBrowser()).newContext({
    viewport: { width, height },
    locale,
    userAgent,
    deviceScaleFactor: 2,
  });
  const servicesUrl = options.servicesUrl ?? (await import('vitest')).inject('servicesUrl');
  const services = controlServices(`${servicesUrl}/for/${randomUUID()}`);
  // The loader of our tools names functions by a helper that a page lacks.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(url => {
    globalThis.simulatedServices = url;
  }, services.url);
  await context.addInitScript(
    ([origin, entries]) => {
      if (location.origin === origin) Object.assign(localStorage, { ...entries, ...localStorage });
    },
    [new URL(url).origin, readNotices] as const,
  );
  const page = await context.newPage();
  await spoken.speak(page);
  await keepBook(page);
  await pressLikePeople(page);
  const passingLines = await makePoor(page, services.url, lateMs);
  // Long enough for a busy machine. Some pages need several answers, one after the other.
  page.setDefaultTimeout((lateMs || REFUSES ? 60 : 30) * SECOND);
  // Closes notices that appear after a reset.
  for (const testId of [
    'release-note-ok-button',
    'privacy-policy-confirm-button',
    'wallet_period_hint_got_it_btn',
  ]) {
    // Not while the lock screen covers it.
    const button = page.locator(`[data-testid="${testId}"]:not([inert] *)`);
    const read = () => button.click({ timeout: 1000 }).catch(() => {});
    await page.addLocatorHandler(button, read, { noWaitAfter: true });
  }
  // Playwright can't tell whether something covers a web page, and such a press would be lost.
  await page.addLocatorHandler(
    page.locator(`:has(iframe:not([inert] *)) > ${JUST_PRESSED}`).first(),
    async () => {},
  );
  const lines: string[] = [];
  const errors: string[] = [];
  page.on('console', message => lines.push(message.text()));
  page.on('pageerror', error => errors.push(String(error)));
  await page.goto(url);
  const close = () => closeContext(context);
  return { page, context, services, console: lines, errors, passingLines, close };
}

const show = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate(visibilityState => {
    Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** The application goes to the background, and its scripts go on. */
export const putAway = (page: Page): Promise<void> => show(page, 'hidden');

export const takeUp = (page: Page): Promise<void> => show(page, 'visible');

async function closeContext(context: BrowserContext): Promise<void> {
  // A request that a test still holds back would fail its run, though the test is over.
  for (const page of context.pages()) await page.unrouteAll({ behavior: 'ignoreErrors' });
  await context.close();
}

export async function closeBrowser(): Promise<void> {
  const open = await browser;
  // A test that fails leaves its phone open.
  await Promise.all((open?.contexts() ?? []).map(closeContext));
  await open?.close();
  browser = undefined;
}

/**
 * For answers that a test awaits later. If it fails before that, its page closes, and an answer that nobody awaits would fail
 * the whole run, also if the second try succeeds.
 */
export function awaitedLater<T>(answer: Promise<T>): Promise<T> {
  answer.catch(() => {});
  return answer;
}

/**
 * Finds a text on the visible screen. The screens below it in the stack still exist.
 *
 * A press keeps the element that it has found first, and waits in vain if the next screen covers it a moment later. So a
 * press after a change of screens needs a text that only the new one has: the whole text, never a part of it.
 */
export const shownText = (page: Page, text: string): Locator =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last();

/** Presses what has this text on the visible screen. */
export const press = (page: Page, text: string): Promise<void> => shownText(page, text).click();

/** Presses the button with this name on the visible screen. */
export const pressButton = (page: Page, name: string): Promise<void> =>
  page.getByRole('button', { name, exact: true }).last().click();

/** Closes an alert, and waits until it has gone, because the next one could be taken for it. */
export async function closeAlert(page: Page, text: string | RegExp, button = 'Got it'): Promise<void> {
  const message = page.getByText(text);
  await message.waitFor();
  await pressButton(page, button);
  await message.waitFor({ state: 'detached' });
}

/** Buttons ignore a second press within half a second. */
export async function pressAgain(button: Locator): Promise<void> {
  await button.page().waitForTimeout(600);
  await button.click();
}

/** Right of the middle, like a thumb. Alerts have the button that does something there. */
async function placeOf(button: Locator, timeout?: number): Promise<[x: number, y: number]> {
  const { x, y, width, height } = (await button.boundingBox({ timeout })) ?? {
    x: 0,
    y: 0,
    width: 0,
    height: 0,
  };
  return [x + width * 0.7, y + height / 2];
}

/** Presses like a finger: whatever is there. */
export const pressWherever = async (button: Locator): Promise<void> =>
  button.page().mouse.click(...(await placeOf(button)));

/** Presses twice in the same place, whatever is there by then. */
export async function pressTwice(button: Locator, pauseMs = 250, timeout?: number): Promise<void> {
  // Waits until it takes presses.
  await button.click({ trial: true, timeout });
  const place = await placeOf(button, timeout);
  const page = button.page();
  await page.mouse.click(...place);
  await page.waitForTimeout(pauseMs);
  await page.mouse.click(...place);
}

/** Waits until the page has gone, because its button would take the next press. */
export async function goBack(page: Page): Promise<void> {
  const back = page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).last();
  const element = await back.elementHandle();
  await back.click();
  await element?.waitForElementState('hidden');
}

const comesWithin = (milliseconds: number, element: Locator): Promise<boolean> =>
  element.waitFor({ timeout: milliseconds }).then(
    () => true,
    () => false,
  );

/** Presses until the expected element appears, because a notice may take the press. */
export async function pressUntil(button: Locator, next: Locator): Promise<void> {
  await button.click();
  for (let turn = 0; turn < 3; turn += 1) {
    if (await comesWithin(5000, next)) return;
    await button.click({ timeout: 1000 }).catch(() => {});
  }
  await next.waitFor();
}

export const openTab = (page: Page, name: string): Promise<void> =>
  pressUntil(page.getByRole('tab', { name }), page.getByRole('tab', { name, selected: true }));

/**
 * Presses a button of a web page in a sheet. Playwright can't tell there whether something covers the page or whether the
 * sheet still moves, and such a press is lost. So it is repeated until the page has received it.
 */
export async function pressInSheet(page: Page, name: string): Promise<void> {
  const button = page.frameLocator('iframe:not([inert] *)').getByRole('button', { name });
  const seen = await button.evaluateHandle(element => {
    const state = { isPressed: false };
    element.addEventListener('click', () => Object.assign(state, { isPressed: true }), { once: true });
    return state;
  });
  // The press may have closed the page.
  const isPressed = () => seen.evaluate(state => state.isPressed).catch(() => true);
  do await button.click();
  while (!(await isPressed()));
}

export async function pullToRefresh(page: Page): Promise<void> {
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 500, { steps: 5 });
  await page.mouse.up();
}

/** Refreshes until the text appears: services learn of a payment a moment after the chain. */
export async function pullUntil(page: Page, news: Locator): Promise<void> {
  for (let turn = 0; turn < 20; turn += 1) {
    await pullToRefresh(page);
    if (await comesWithin(1000, news)) return;
  }
  await news.waitFor();
}
