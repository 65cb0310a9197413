import { expect, test } from 'vitest';
import { keepWordsWhole } from './thaiWords';

/** Shows joined letters with a dot, and possible line breaks with a bar. */
const visible = (text: string) =>
  text.replaceAll('\u2060', '·').replaceAll('\u200b', '|').replaceAll('\u00a0', '_');

test.each([
  ['ลบวอลเล็ตนี้', 'ลบ|วอลเล็ต|นี้'],
  ['ที่อยู่ของโทเค็นวอลเล็ต', 'ที่·อยู่ของ|โท·เค็น|วอลเล็ต'],
  ['อย่าส่ง อย่างน้อยไม่ได้', 'อย่า·ส่ง อย่างน้อยไม่·ได้'],
  ['ใน %{days} วัน', 'ใน %{days}_วัน'],
])('the Thai text %s can be broken as %s', (text, expected) => {
  expect(visible(keepWordsWhole(text))).toBe(expected);
});
