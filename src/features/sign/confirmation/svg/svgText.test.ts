/*
 * Pins down how SVG text is taken from data URIs, resized and wrapped in a page, by comparing
 * exact strings, so even the order of added attributes matters.
 */
import { expect, test } from 'vitest';
import { addSvgScaleAttribute, getHTML, getSvgContentFromUri } from './svgText';

// A `viewBox` is derived only if both old sizes are lengths: 1in becomes 96 and 48px stays 48, but
// an empty size or a percentage gives none. Existing attributes are replaced in place, others are
// put right after the tag's name.
test.each([
  ['<svg width="100" height="50">', '<svg viewBox="0 0 100 50" width="30" height="30">'],
  [`<svg width='1in' height='48px'>`, '<svg viewBox="0 0 96 48" width="30" height="30">'],
  ['<svg width="" height="50">', '<svg width="30" height="30">'],
  ['<svg width="100%" height="50%">', '<svg width="30" height="30">'],
  ['<svg viewBox="0 0 24 24">', '<svg width="30" height="30" viewBox="0 0 24 24">'],
  ['<svg WIDTH="100">', '<svg height="30" width="30">'],
  ['<svg><path stroke-width="2"/>', '<svg width="30" height="30"><path stroke-width="2"/>'],
  [
    '<svg viewBox="0 0 9 9"><rect width="9" height="9"/>',
    '<svg width="30" height="30" viewBox="0 0 9 9"><rect width="9" height="9"/>',
  ],
])('%s scales to its box', (svg, scaled) => {
  expect(addSvgScaleAttribute(svg, 30, 30)).toBe(scaled);
});

// Whatever precedes the `<svg` tag is cut off, and a bare percent sign that starts no escape must
// survive.
test.each([
  ['data:image/svg+xml;base64,PHN2Zz7DpDwvc3ZnPg==', '<svg>ä</svg>'],
  ['data:image/svg+xml;utf8,%3C?xml?%3E%3Csvg%3E', '<svg>'],
  ['data:image/svg+xml;utf8,<svg width="100%">', '<svg width="100%">'],
  ['data:image/svg+xml,nothing', ''],
  ['', ''],
])('the text of %s', (uri, svg) => {
  expect(getSvgContentFromUri(uri)).toBe(svg);
});

test('an SVG’s page loads nothing else, and changes when its size does', () => {
  const page = getHTML('<svg/>', 30, 20);
  expect(page).toContain('data-key="key-20-30"');
  expect(page).toContain("default-src 'none'");
});
