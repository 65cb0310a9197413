/**
 * Makes the built-in pictures of tokens from their drawings: 120 pixels square, with alpha.
 *
 *   npx tsx tools/tokenIcons.ts
 */
import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { closeBrowser, openPhone } from '../e2e/support/phone';
import { CoinType } from '../src/coins/coinType.table';
import { COIN_DRAWINGS } from '../src/ui/coinIcon/coinDrawings.table';
import { toSvgText } from '../src/ui/coinIcon/coinSvg';
import { Trc20 } from '../src/ui/coinIcon/tokenTypes.table';

const TOKENS = [
  ...Object.values(Trc20),
  CoinType.ETH_USDT,
  CoinType.ETH_USDC,
  CoinType.ETH_DAI,
  CoinType.ETH_RLUSD,
  CoinType.XRP_RLUSD,
  CoinType.ETH_LBTC,
];

/**
 * The screenshot takes the viewport, so 60 CSS pixels become 120 only at two device pixels each.
 */
const { page } = await openPhone('about:blank', { width: 60, height: 60 });
// Goes into the head, so it outlasts each change of the body. Without it, the default margin would
// shift the drawing.
await page.addStyleTag({ content: 'body { margin: 0 } svg { display: block }' });
/** Several tokens share a drawing, and so a picture. */
const names = new Map<string, string>();
const pictures: string[] = [];
const entries: string[] = [];
for (const token of TOKENS) {
  const drawing = COIN_DRAWINGS[token];
  if (!drawing) throw new Error(`${token} has no drawing`);
  const svg = toSvgText(drawing);
  // The size is read before the new name is added: the first drawing becomes PICTURE_0, the next
  // different one PICTURE_1.
  const name = names.get(svg) ?? `PICTURE_${names.size}`;
  if (!names.has(svg)) {
    names.set(svg, name);
    await page.evaluate(text => {
      document.body.innerHTML = text;
    }, svg);
    // Without `omitBackground`, the page's white would fill the transparent parts.
    const picture = (await page.screenshot({ omitBackground: true })).toString('base64');
    pictures.push(`const ${name} =\n  '${picture}';`);
  }
  entries.push(`  '${token}': ${name},`);
}
await closeBrowser();

/**
 * The pictures stand before the table, whose entries read these constants as the module loads.
 */
const lines = [
  '/** The built-in pictures of tokens, as base64 of a PNG. Made by `npx tsx tools/tokenIcons.ts`. */',
  ...pictures,
  '',
  'export const tokenIcons: Readonly<Record<string, string>> = {',
  ...entries,
  '};',
  '',
];
// Written last, so a token without a drawing leaves the former table untouched.
writeFileSync(path.join(import.meta.dirname, '../src/ui/coinIcon/tokenIcons.table.ts'), lines.join('\n'));
