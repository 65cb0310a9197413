/**
 * Inter replaces an x between two digits by a multiplication sign, even in addresses, and React Native can't switch
 * that off. So the rule gets a name in the font that nothing asks for:
 *
 *   node tools/native/plainFonts.mjs Inter_400Regular.ttf …    writes them into assets/fonts
 */
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const FOLDER = path.join(import.meta.dirname, '../../assets/fonts');
const CONTEXTUAL = 'calt';
const NEVER_ASKED_FOR = 'cal0';
/** What the sum of a whole font must be: https://learn.microsoft.com/typography/opentype/spec/otff */
const WHOLE = 0xb1b0afba;

const textAt = (font, at) => font.toString('latin1', at, at + 4);

function sum(font, start = 0, length = font.length) {
  let total = 0;
  for (let at = start; at < start + length; at += 4) {
    total = (total + Buffer.concat([font.subarray(at, at + 4), Buffer.alloc(4)]).readUInt32BE()) >>> 0;
  }
  return total;
}

function toPlain(font) {
  const tables = new Map();
  for (let entry = 12; entry < 12 + font.readUInt16BE(4) * 16; entry += 16) {
    tables.set(textAt(font, entry), {
      entry,
      start: font.readUInt32BE(entry + 8),
      length: font.readUInt32BE(entry + 12),
    });
  }
  const { entry, start, length } = tables.get('GSUB');
  const features = start + font.readUInt16BE(start + 6);
  for (let number = 0; number < font.readUInt16BE(features); number++) {
    const at = features + 2 + number * 6;
    if (textAt(font, at) === CONTEXTUAL) font.write(NEVER_ASKED_FOR, at, 'latin1');
  }
  font.writeUInt32BE(sum(font, start, length), entry + 4);
  const adjustment = tables.get('head').start + 8;
  font.writeUInt32BE(0, adjustment);
  font.writeUInt32BE((WHOLE - sum(font)) >>> 0, adjustment);
  return font;
}

for (const file of process.argv.slice(2)) {
  writeFileSync(path.join(FOLDER, path.basename(file)), toPlain(readFileSync(file)));
}
