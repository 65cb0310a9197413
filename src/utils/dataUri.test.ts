/*
 * Checks which URIs are rewritten as base64 and which come back unchanged.
 */
import { expect, test } from 'vitest';
import { toBase64Uri } from './dataUri';

/**
 * The bare per cent sign makes `decodeURIComponent` throw, so the first case needs the fallback to
 * the undecoded text.
 */
const SVG = '<svg width="100%">';

test.each([
  ['bare text', `data:image/svg+xml;utf8,${SVG}`, `data:image/svg+xml;base64,${btoa(SVG)}`],
  ['encoded text', `data:image/svg+xml,${encodeURIComponent(SVG)}`, `data:image/svg+xml;base64,${btoa(SVG)}`],
  ['base64', 'data:image/png;base64,AA==', 'data:image/png;base64,AA=='],
  ['a web address', 'https://a.b/c.png?d=data:,', 'https://a.b/c.png?d=data:,'],
])('%s becomes base64 where it is data', (_, uri, made) => {
  expect(toBase64Uri(uri)).toBe(made);
});
