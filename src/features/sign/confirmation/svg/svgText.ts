/** SVGs as text: extracted from data URIs, and scaled to the available space. */
import { readDataText } from '@/utils/dataUri';

/** The SVG text of a data URI, or an empty string. */
export function getSvgContentFromUri(uri?: string): string {
  if (!uri) return '';
  const text = readDataText(uri);
  const start = text.indexOf('<svg');
  return start < 0 ? '' : text.slice(start);
}

/** The white space before the name excludes attributes such as `stroke-width`. */
const attribute = (name: string) => new RegExp(`(\\s)${name}=(["'])(.*?)\\2`, 'is');

/** How many pixels a unit of CSS has. A size without a unit is in pixels. */
const PIXELS: { [unit: string]: number } = { in: 96, cm: 96 / 2.54, mm: 9.6 / 2.54, pt: 96 / 72, pc: 16 };

/** Undefined for a share of the page, such as "100%". */
function toPixels(size = ''): number | undefined {
  const [, value, unit = ''] = /^\s*([\d.]+)\s*([a-z]*)\s*$/i.exec(size) ?? [];
  return value ? Number(value) * (PIXELS[unit.toLowerCase()] ?? 1) : undefined;
}

/** Makes the SVG scale to a box, whatever its own size. */
export function addSvgScaleAttribute(svg: string, width: number, height: number): string {
  // Only the outer tag: the elements inside have their own sizes.
  return svg.replace(/<svg\b[^>]*>/i, tag => scaleTag(tag, width, height));
}

function scaleTag(svg: string, width: number, height: number): string {
  const oldWidth = attribute('width').exec(svg)?.[3];
  const oldHeight = attribute('height').exec(svg)?.[3];
  const additions: string[] = [];
  let sized = svg;
  for (const [name, value, old] of [
    ['width', width, oldWidth],
    ['height', height, oldHeight],
  ] as const) {
    if (old === undefined) additions.push(`${name}="${value}"`);
    else sized = sized.replace(attribute(name), `$1${name}="${value}"`);
  }
  const [drawnWidth, drawnHeight] = [toPixels(oldWidth), toPixels(oldHeight)];
  if (!attribute('viewBox').test(svg) && drawnWidth && drawnHeight)
    additions.push(`viewBox="0 0 ${drawnWidth} ${drawnHeight}"`);
  return additions.length ? sized.replace(/<svg/i, () => `<svg ${additions.join(' ')}`) : sized;
}

/** The HTML page around an SVG. It can't load or run anything. */
export const getHTML = (svg: string, width: number, height: number): string => `<!DOCTYPE html>
<html data-key="key-${height}-${width}">
<head>
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; style-src 'unsafe-inline'; img-src data:">
<style>
html, body { margin: 0; padding: 0; height: 100%; width: 100%; overflow: hidden; background-color: transparent; }
svg { position: fixed; top: 0; left: 0; height: 100%; width: 100%; overflow: hidden; }
</style>
</head>
<body>${svg}</body>
</html>`;
