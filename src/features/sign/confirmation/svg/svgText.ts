/** Drawings that come as text: taken out of a data URI, and sized to the place where they are shown. */
import { base64 } from '@scure/base';

/** The SVG text of a data URI; empty when there is none. */
export function getSvgContentFromUri(uri?: string): string {
  if (!uri) return '';
  const decoded = decodeURIComponent(uri);
  const [, encoded] = decoded.split(/base64,(.*)/s);
  if (encoded !== undefined) return new TextDecoder().decode(base64.decode(encoded));
  const start = decoded.indexOf('<svg');
  return start < 0 ? '' : decoded.slice(start);
}

/** White space before the name: `stroke-width` is another attribute. */
const attribute = (name: string) => new RegExp(`(\\s)${name}="([^"]+)"`, 'i');

/** Makes the drawing scale to a box, whatever size it names itself. */
export function addSvgScaleAttribute(svg: string, width: number, height: number): string {
  // What is drawn inside has sizes of its own.
  return svg.replace(/<svg\b[^>]*>/i, tag => scaleTag(tag, width, height));
}

function scaleTag(svg: string, width: number, height: number): string {
  const oldWidth = attribute('width').exec(svg)?.[2];
  const oldHeight = attribute('height').exec(svg)?.[2];
  const additions: string[] = [];
  let sized = svg;
  for (const [name, value, old] of [
    ['width', width, oldWidth],
    ['height', height, oldHeight],
  ] as const) {
    if (old === undefined) additions.push(`${name}="${value}"`);
    else sized = sized.replace(attribute(name), `$1${name}="${value}"`);
  }
  if (!attribute('viewBox').test(svg) && oldWidth && oldHeight)
    additions.push(`viewBox="0 0 ${oldWidth} ${oldHeight}"`);
  return additions.length ? sized.replace(/<svg/i, () => `<svg ${additions.join(' ')}`) : sized;
}

/** The page around a drawing. It may load nothing and run nothing. */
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
