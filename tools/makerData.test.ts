/*
 * Tries the checks of makerData.ts on a throwaway copy of the simulated data, made anew before
 * each test and removed after it. The copy first gets other bytes, so that it passes for a real
 * delivery; tests then spoil files in it and compare the sentences that come back.
 */
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { findMakerDataFaults, findMissingParts } from './makerData';

const SIMULATED = path.resolve(import.meta.dirname, '../maker-data/simulated');
let folder = '';

/** As the maker would deliver it: the same files, with other bytes. */
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'maker-'));
  cpSync(SIMULATED, folder, { recursive: true });
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    // The checker compares texts of more than 100 characters. A hexadecimal one of 130 digits has
    // two runs of 60 replaced and keeps its last 10, so it differs from the simulated one at the
    // same length.
    if (file.endsWith('.ts')) change(file, text => text.replaceAll(/[\da-f]{60}/g, 'ab'.repeat(30)));
  }
});
afterEach(() => rmSync(folder, { recursive: true }));

function change(file: string, edit: (text: string) => string) {
  const target = path.join(folder, file);
  writeFileSync(target, edit(readFileSync(target, 'utf8')));
}

test('complete data of the maker are accepted', async () => {
  expect(await findMakerDataFaults(folder)).toEqual([]);
  expect(findMissingParts(folder)).toEqual([]);
});

test('without firmware there is no update, and without anything there are no cards', async () => {
  rmSync(path.join(folder, 'firmware'), { recursive: true });
  expect(await findMakerDataFaults(folder)).toEqual([]);
  expect(findMissingParts(folder)).toEqual([expect.stringContaining('no update')]);
  expect(findMissingParts(undefined)).toEqual([expect.stringContaining("can't use cards")]);
});

test('missing files, and those copied from the simulated cards, are listed', async () => {
  rmSync(path.join(folder, 'tron/scripts.table.ts'));
  // One edit gives two of the faults below: mCommands.table.ts isn't touched, yet loses its
  // GET_NONCE with this row.
  change('commands.table.ts', text => text.replace('GET_NONCE:', 'NONCE:'));
  // Brings back the simulated bytes that beforeEach had replaced.
  cpSync(path.join(SIMULATED, 'firmware/m.table.ts'), path.join(folder, 'firmware/m.table.ts'));
  change('firmware/uvoMicrocontroller.table.ts', text => text.replace('signature:', 'sign:'));
  // Sorted, because the faults come in the order in which the folder was read.
  expect((await findMakerDataFaults(folder)).sort()).toEqual([
    'commands.table.ts lacks commands.GET_NONCE',
    expect.stringContaining('firmware/m.table.ts holds data of the simulated cards'),
    'firmware/uvoMicrocontroller.table.ts lacks firmware.signature',
    'mCommands.table.ts lacks COMMAND.GET_NONCE',
    'tron/scripts.table.ts is missing',
  ]);
});
