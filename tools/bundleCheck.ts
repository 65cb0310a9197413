/**
 * Proves that a bundle made without the simulators holds nothing of them: none of their keys, none of their
 * addresses, and none of the developers' pages. Run with the folders of the bundles.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { simulatedSettings } from 'simulators/settings';

/** Stands on the page that leads to all that developers try out. */
const DEVELOPERS_TEXT = 'Signed here, sent nowhere';

/** Every text that only a simulator has, and one of the developers' pages. */
const forbidden = [...Object.values(simulatedSettings).filter(value => value.length > 15), DEVELOPERS_TEXT];

const folders = process.argv.slice(2);
const files = folders.flatMap(folder =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile() && /\.(js|hbc|html|json)$/.test(entry.name))
    .map(entry => path.join(entry.parentPath, entry.name)),
);
const faults = files.flatMap(file => {
  // Byte for byte: a compiled bundle keeps its texts as they are.
  const content = readFileSync(file, 'latin1');
  return forbidden.filter(text => content.includes(text)).map(text => `${file} holds "${text}"`);
});
if (!files.length) faults.push(`no bundle in ${folders.join(', ')}`);
for (const fault of faults) console.error(`bundle: ${fault}`);
if (!faults.length) console.log(`bundle: ${files.length} files hold nothing of the simulators`);
process.exitCode = faults.length ? 1 : 0;
