/** Records the total on the home screen at every moment that a user could see it. */
import type { Phone } from './phone';
import { fetchLate } from './poorNetwork';

declare global {
  /** All totals that were visible, oldest first. */
  var shownTotals: string[];
}

/** All coins get the same high price, so that the total shows even tiny changes in coins. */
const PRICE = 100;

/** Sets the same price for all coins, restarts the application, and records each total from then on. */
export async function watchTotal({ page, services }: Phone): Promise<void> {
  await page.route(`${services.url}/api**`, async route => {
    if (!route.request().postData()?.includes('priceUsd')) return route.fallback();
    const response = await fetchLate(route);
    const text = await response?.text().catch(() => undefined);
    // The page was closed in the meantime.
    if (text === undefined) return;
    await route.fulfill({ response, body: text.replace(/"priceUsd":"[^"]*"/g, `"priceUsd":"${PRICE}"`) });
  });
  await page.addInitScript(() => {
    globalThis.shownTotals = [];
    const look = () => {
      const total = document.querySelector('[data-testid=wallet_total_amount]');
      const { x = 0, y = 0, height = 0 } = total?.getBoundingClientRect() ?? {};
      const isInSight = total?.contains(document.elementFromPoint(x + 8, y + height / 2));
      const text = total?.textContent ?? '';
      if (isInSight && text !== globalThis.shownTotals.at(-1)) globalThis.shownTotals.push(text);
      requestAnimationFrame(look);
    };
    look();
  });
  await page.reload();
}

/** In coins. Not a number if a part of the total is unknown. */
const toCoins = (text: string): number => Number.parseFloat(text.replace(/[^\d.]/g, '')) / PRICE;

/** The totals that were visible since the last call, in coins, including the one that still is. */
export async function readTotals({ page }: Phone): Promise<number[]> {
  const texts = await page.evaluate(() =>
    globalThis.shownTotals.splice(0, globalThis.shownTotals.length - 1),
  );
  const [last = ''] = await page.evaluate(() => globalThis.shownTotals);
  return [...texts, last].map(toCoins).filter(total => !Number.isNaN(total));
}
