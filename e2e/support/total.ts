/** What the home says of all money, at every moment that somebody could see it. */
import type { Phone } from './phone';

declare global {
  /** Every total that stood in sight, the oldest first. */
  var shownTotals: string[];
}

/** Whatever a price, so that a total tells coins: to the hundredth of a cent of one. */
const PRICE = 100;

/** Has every coin cost the same from now on, and notes each total that is shown. Ends with the application opened anew. */
export async function watchTotal({ page, services }: Phone): Promise<void> {
  await page.route(`${services.url}/api**`, async route => {
    if (!route.request().postData()?.includes('priceUsd')) return route.continue();
    const response = await route.fetch();
    const text = await response.text().catch(() => undefined);
    // The phone was closed meanwhile.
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

/** In coins; not a number while a part of it is unknown. */
const toCoins = (text: string): number => Number.parseFloat(text.replace(/[^\d.]/g, '')) / PRICE;

/** The totals that were shown since the last call, in coins. The last one is still there. */
export async function readTotals({ page }: Phone): Promise<number[]> {
  const texts = await page.evaluate(() =>
    globalThis.shownTotals.splice(0, globalThis.shownTotals.length - 1),
  );
  const [last = ''] = await page.evaluate(() => globalThis.shownTotals);
  return [...texts, last].map(toCoins).filter(total => !Number.isNaN(total));
}
