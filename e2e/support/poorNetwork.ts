/**
 * Answers of the services that come late, or only at the second question. Also collects what the pages say meanwhile.
 *
 * To try all tests with it: `LATE=3 npx vitest run --project roads --silent=false`, and the same with `REFUSE=1`.
 */
import type { APIResponse, Page, Request, Route } from 'playwright-core';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';

/** With LATE=3, every answer comes three seconds late. */
export const LATE_MS = Number(process.env.LATE ?? 0) * SECOND;

/** With REFUSE=1, the first question of each kind is refused, and every later one answered. */
export const REFUSES = !!process.env.REFUSE;

declare global {
  var notePassingLine: (line: string) => Promise<void>;
  /** When the last request was refused. */
  var refusedAt: number;
}

/**
 * The answer to a request, as late as the network makes it. Holds back the answer, and not the request: browsers only have six
 * open at a time for each host. Absent if the page was closed in the meantime.
 */
export async function fetchLate(route: Route, lateMs = LATE_MS): Promise<APIResponse | undefined> {
  const answer = await route.fetch({ timeout: 0 }).catch(() => undefined);
  await delay(lateMs);
  return answer;
}

/** Questions of one kind differ in what they ask about. */
export function kindOf(request: Request): string {
  const [name] = /"(query|method)":"[^"]*/.exec(request.postData() ?? '') ?? [];
  return `${request.method()} ${request.url()} ${name}`;
}

/** Returns the lines that came and went, see below. */
export async function makePoor(page: Page, servicesUrl: string, lateMs: number): Promise<Set<string>> {
  if (!lateMs && !REFUSES) return new Set();
  const asked = new Set<string>();
  await page.context().route(`${servicesUrl}/**`, async route => {
    const kind = kindOf(route.request());
    if (REFUSES && !asked.has(kind)) {
      asked.add(kind);
      await page.evaluate(() => Object.assign(globalThis, { refusedAt: Date.now() })).catch(() => {});
      return route.fulfill({ status: 503 }).catch(() => {});
    }
    const response = await fetchLate(route, lateMs);
    // The page may have gone meanwhile.
    await (response ? route.fulfill({ response }) : route.abort()).catch(() => {});
  });
  if (REFUSES) await page.addInitScript(pressAgain);
  return collectPassingLines(page);
}

/**
 * Runs in the page. Does what a person would who has read an error: tries again, or closes it, presses the last button once
 * more, and confirms that with a finger. Errors that a test closes itself are left to it.
 */
function pressAgain(): void {
  let last: HTMLElement | undefined;
  let failedAt: number | undefined;
  let isAgain = false;
  const note = ({ target, isTrusted, type }: Event) => {
    if (!isTrusted) return;
    failedAt = undefined;
    isAgain = false;
    last = type === 'click' ? ((target as Element).closest<HTMLElement>('[role=button]') ?? last) : undefined;
  };
  const look = () => {
    if (!(Date.now() - globalThis.refusedAt < 30_000)) return;
    const buttons = [...document.querySelectorAll<HTMLElement>('button, [role=button]')].filter(
      button => button.checkVisibility() && !button.closest('[inert]'),
    );
    const find = (name: string) => buttons.findLast(({ textContent }) => textContent === name);
    const toast = [...document.querySelectorAll('[role=status]')].at(-1)?.textContent ?? '';
    const close = find('Try again') ?? find('Got it');
    if (isAgain) find('Touch the sensor')?.click();
    if (close || /(can|didn|couldn)’t/.test(toast)) failedAt ??= Date.now();
    if (!failedAt || Date.now() - failedAt < 4000) return;
    failedAt = undefined;
    close?.click();
    if (close?.textContent === 'Try again') return;
    isAgain = true;
    // Buttons ignore a second press within half a second.
    setTimeout(() => last?.checkVisibility() && !last.closest('[inert]') && last.click(), 600);
  };
  addEventListener('click', note, true);
  addEventListener('input', note, true);
  setInterval(look, 1000);
}

/**
 * Collects each line that appears and disappears within ten seconds without a press, with "#" for its numbers. Somebody
 * may have read it, and believed it.
 */
async function collectPassingLines(page: Page): Promise<Set<string>> {
  const lines = new Set<string>();
  await page.exposeFunction('notePassingLine', (line: string) => {
    if (!lines.has(line)) console.log(`came and went: ${line}`);
    lines.add(line);
  });
  await page.addInitScript(() => {
    // Only the wallet itself, and no page inside it.
    if (window !== top) return;
    /** When each visible line has appeared. */
    const shown = new Map<string, number>();
    let pressedAt = 0;
    const press = () => {
      pressedAt = performance.now();
    };
    for (const event of ['pointerdown', 'click', 'input', 'keydown']) addEventListener(event, press, true);
    const look = () => {
      const now = performance.now();
      const lines = [...document.querySelectorAll<HTMLElement>('[dir=auto]:not([inert] *)')]
        .filter(text => text.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
        .map(text => text.textContent.replace(/[\d.,\s]*\d/g, '#').trim());
      for (const [line, since] of shown) {
        if (lines.includes(line)) continue;
        shown.delete(line);
        if (since > pressedAt && now - since < 10_000) void notePassingLine(line);
      }
      for (const line of lines) if (line && !shown.has(line)) shown.set(line, now);
    };
    setInterval(look, 200);
  });
  return lines;
}
