import type { Page } from 'playwright-core';

/** For who wants to look: with PICTURES=folder, a road leaves a picture of each of its pages there. */
export async function picture(page: Page, name: string): Promise<void> {
  const folder = process.env.PICTURES;
  if (!folder) return;
  // Sheets and pages slide in.
  await page.waitForTimeout(600);
  await page.screenshot({ path: `${folder}/${name}.png` });
}
