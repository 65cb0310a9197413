/**
 * Draws the application's icon and the picture that phones show while it starts, from the shield of the launch screen:
 *
 *   node tools/native/drawIcons.mjs
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { ensureBrowser, ROOT } from '../install.mjs';

const launchScreen = readFileSync(path.join(ROOT, 'src/app/LaunchScreen.tsx'), 'utf8');
const [, shield] = /SHIELD = '([^']+)'/.exec(launchScreen);
const [, amber] = /fill="(#\w+)"/.exec(launchScreen);

/** The share of the width that the shield's square takes. Android cuts a third off the edges of the second. */
const PICTURES = [
  { name: 'icon', share: 0.58, background: '#0e0e10' },
  { name: 'icon-foreground', share: 0.44 },
  { name: 'splash', share: 1 },
];
const SIZE = 1024;

const browser = await chromium.launch({ executablePath: ensureBrowser(), args: ['--no-sandbox'] });
const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE } });
for (const { name, share, background } of PICTURES) {
  const side = 64 / share;
  const viewBox = `${32 - side / 2} ${32 - side / 2} ${side} ${side}`;
  await page.setContent(
    `<body style="margin:0;background:${background ?? 'transparent'}">
      <svg width="${SIZE}" height="${SIZE}" viewBox="${viewBox}"><path d="${shield}" fill="${amber}"/></svg>`,
  );
  // Without transparency there is no alpha channel, which the App Store refuses.
  await page.screenshot({ path: path.join(ROOT, `assets/${name}.png`), omitBackground: !background });
}
await browser.close();
