/**
 * The maker's desk: writes the data that the simulated maker has signed into the rooms that send it to a card.
 *
 *   npx tsx simulators/card/maker/make.ts
 *
 * Run it again after a new script or a new firmware version. The same input gives the same files.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { MAIN_AID_RO, MAIN_AID_UVO, SE_UPDATE_VER_RO, SE_UPDATE_VER_UVO } from 'card-sdk/ota/applets.table';
import { CoinType } from '@/coins/coinType.table';
import { OFFICIAL_TOKENS } from '@/coins/tokens.table';
import { kindsOf } from '../scripts/programs';
import { makeFirmwareScripts, makeMcuFirmware } from './firmware';
import { makeSigningScript } from './signingScript';
import { signToken } from './token';

const ROOT = path.resolve(import.meta.dirname, '../../..');

/** 8 hex digits, as the microcontroller tells it. */
const MCU_VERSION = '14030a01';

/** The chain families whose packages hand scripts to a card. */
const families = ['ethereum'];

/** A file that holds one record, or a list of them. Hex texts are longer than any line, and stay in one. */
function write(file: string, comment: string, name: string, record: object) {
  const text = JSON.stringify(record, null, 2)
    .replace(/"([^"]+)":/g, '$1:')
    .replaceAll('"', "'")
    .replace(/(['}])(\n\s*[}\]])/g, '$1,$2');
  const note = 'Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.';
  const target = path.join(ROOT, file);
  mkdirSync(path.dirname(target), { recursive: true });
  writeFileSync(target, `/**\n * ${comment}\n * ${note}\n */\nexport const ${name} = ${text};\n`);
  console.log(file);
}

write(
  'card-sdk/coin/ecdsaScript.table.ts',
  'The signing script that signs any hash with a secp256k1 key.',
  'ECDSA',
  makeSigningScript('generic/ECDSA'),
);
write(
  'card-sdk/ota/firmware.table.ts',
  'The firmware of the secure elements, as scripts that delete the old main applet, load and install the new one.',
  'firmwareScripts',
  {
    Uvo: makeFirmwareScripts(SE_UPDATE_VER_UVO, MAIN_AID_UVO),
    Ro: makeFirmwareScripts(SE_UPDATE_VER_RO, MAIN_AID_RO),
  },
);
write(
  'card-sdk/mcu/firmware.table.ts',
  "The firmware of the Uvo card's microcontroller.",
  'firmware',
  makeMcuFirmware(MCU_VERSION),
);
for (const family of families) {
  const scripts = (await kindsOf(family)).map(kind => {
    const { script, signature } = makeSigningScript(`${family}/${kind}`);
    return [kind, script + signature];
  });
  write(
    `coin-packages/${family}/scripts.table.ts`,
    'Each signing script with the signature that the card checks.',
    'scripts',
    Object.fromEntries(scripts),
  );
}

/** The tokens that cards know by name, for each family that has such. */
const tokensOf = { ethereum: CoinType.ETH };

for (const [family, coinType] of Object.entries(tokensOf)) {
  write(
    `coin-packages/${family}/tokens.table.ts`,
    'The official tokens. The signature covers the token as cards have it, which stands in front of it.',
    'TOKENTYPE',
    (OFFICIAL_TOKENS[coinType] ?? []).map(token => ({
      ...token,
      signature: signToken({
        symbol: token.symbol,
        decimals: Number(token.unit),
        contract: token.contractAddress,
      }),
    })),
  );
}
