/**
 * Checks that a bundle without the simulators contains nothing of them: none of their keys or addresses, and none of
 * the developers' pages. Takes the folders of the bundles as arguments.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { ECDSA } from 'maker-data/ecdsaScript.table';
import { firmwareScripts } from 'maker-data/firmware/secureElements.table';
import { simulatedSettings } from 'simulators/settings';

/** A text from the developers' start page. */
const DEVELOPERS_TEXT = 'Signed here, sent nowhere';

/** Every text that only a simulator has, and one of the developers' pages. */
const forbidden = [
  ...Object.values(simulatedSettings).filter(value => value.length > 15),
  // What real cards would refuse.
  ECDSA.signature,
  firmwareScripts.Uvo.installScript,
  DEVELOPERS_TEXT,
];

const folders = process.argv.slice(2);
const files = folders.flatMap(folder =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile() && /\.(js|hbc|html|json)$/.test(entry.name))
    .map(entry => path.join(entry.parentPath, entry.name)),
);
const faults = files.flatMap(file => {
  // Read as single bytes: a compiled bundle contains its texts unchanged.
  const content = readFileSync(file, 'latin1');
  return forbidden.filter(text => content.includes(text)).map(text => `${file} holds "${text}"`);
});
if (!files.length) faults.push(`no bundle in ${folders.join(', ')}`);
for (const fault of faults) console.error(`bundle: ${fault}`);
if (!faults.length) console.log(`bundle: ${files.length} files hold nothing of the simulators`);
process.exitCode = faults.length ? 1 : 0;
