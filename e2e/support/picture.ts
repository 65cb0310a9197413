import { appendFileSync, mkdirSync } from 'node:fs';
import path from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { findFaults } from './fit';
import { language } from './language';

const SMALL = { width: 320, height: 568 };

/** In other languages, also writes layout errors to `faults.txt`. */
async function shoot(page: Page, folder: string, name: string): Promise<void> {
  await page.screenshot({ path: `${folder}/${name}.png` });
  const faults = language ? await findFaults(page) : [];
  for (const fault of faults) appendFileSync(`${folder}/faults.txt`, `${name}: ${fault}\n`);
}

/** With PICTURES=folder, tests save a picture of each page there. */
export async function picture(page: Page, name: string, isSmallToo = !!language): Promise<void> {
  const folder = process.env.PICTURES;
  if (!folder) return;
  mkdirSync(folder, { recursive: true });
  // Waits for the animations of sheets and pages.
  await page.waitForTimeout(600);
  await shoot(page, folder, name);
  const size = page.viewportSize();
  if (!isSmallToo || !size) return;
  await page.setViewportSize(SMALL);
  await page.waitForTimeout(400);
  await shoot(page, folder, `${name}-small`);
  await page.setViewportSize(size);
}

/** Identifies a page by its texts without numbers. */
const readPage = (page: Page) => page.evaluate(() => document.body.textContent.replace(/\d/g, ''));

let isKept = false;

/** In other languages, tests also save a picture whenever they press something. */
export async function keepBook(page: Page): Promise<void> {
  if (!language || !process.env.PICTURES || isKept) return;
  isKept = true;
  const { expect } = await import('vitest');
  const methods: Pick<Locator, 'click'> = Object.getPrototypeOf(page.locator('body'));
  const { click } = methods;
  const seen = new Set<string>();
  methods.click = async function (this: Locator, options) {
    await this.waitFor({ timeout: options?.timeout }).catch(() => {});
    const shown = await readPage(this.page()).catch(() => '');
    // Other roads use this module, too.
    const road = path.basename(expect.getState().testPath ?? 'road', '.test.ts');
    const pageOfRoad = `${road}: ${shown}`;
    if (shown && !seen.has(pageOfRoad)) {
      seen.add(pageOfRoad);
      await picture(this.page(), `${road}-${String(seen.size).padStart(3, '0')}`).catch(() => {});
    }
    return click.call(this, options);
  };
}
