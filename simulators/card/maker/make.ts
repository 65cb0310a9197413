/**
 * The maker's desk: writes the data that the simulated maker has signed into the rooms that send it to a card.
 *
 *   npx tsx simulators/card/maker/make.ts
 *
 * Run it again after a new script, token or firmware version. The same input gives the same files. A chain's scripts
 * are found by themselves (`scripts/programs.ts`); if cards know its tokens by name, it has a line in `tokenTables`.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { createBase58check } from '@scure/base';
import { MAIN_AID_RO, MAIN_AID_UVO, SE_UPDATE_VER_RO, SE_UPDATE_VER_UVO } from 'card-sdk/ota/applets.table';
import { CoinType } from '@/coins/coinType.table';
import { OFFICIAL_TOKENS, type OfficialToken } from '@/coins/tokens.table';
import { families, kindsOf } from '../scripts/programs';
import { makeFirmwareScripts, makeMcuFirmware } from './firmware';
import { makeSigningScript } from './signingScript';
import { signToken, TOKEN_BYTES } from './token';

const ROOT = path.resolve(import.meta.dirname, '../../..');

/** 8 hex digits, as the microcontroller tells it. */
const MCU_VERSION = '14030a01';

const written: string[] = [];

/** A file that holds one record, or a list of them. */
function write(file: string, comment: string, name: string, record: object) {
  const text = JSON.stringify(record, null, 2)
    .replace(/"([^"]+)":/g, '$1:')
    .replaceAll('"', "'");
  const note = 'Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.';
  const target = path.join(ROOT, file);
  mkdirSync(path.dirname(target), { recursive: true });
  writeFileSync(target, `/**\n * ${comment}\n * ${note}\n */\nexport const ${name} = ${text};\n`);
  written.push(file);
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
for (const family of Object.keys(families).filter(name => name !== 'generic')) {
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

const signed = ({ symbol, unit }: OfficialToken, contract: string) =>
  signToken({ symbol, decimals: Number(unit), contract });

/** The tokens that cards know by name, a line for each chain that has such: as its package wants to read them. */
const tokenTables: Record<string, { coinType: CoinType; toRow(token: OfficialToken): object }> = {
  ethereum: {
    coinType: CoinType.ETH,
    toRow: token => ({ ...token, signature: signed(token, token.contractAddress) }),
  },
  tron: {
    coinType: CoinType.TRX,
    toRow(token) {
      const contract = bytesToHex(createBase58check(sha256).decode(token.contractAddress).subarray(1));
      const signature = signed(token, `0x${contract}`).slice(TOKEN_BYTES * 2);
      return { contractAddress: contract, symbol: token.symbol, decimals: token.unit, signature };
    },
  },
};

for (const [family, { coinType, toRow }] of Object.entries(tokenTables)) {
  write(
    `coin-packages/${family}/tokens.table.ts`,
    'The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.',
    'TOKENTYPE',
    (OFFICIAL_TOKENS[coinType] ?? []).map(toRow),
  );
}

execFileSync('npx', ['biome', 'check', '--write', ...written], { cwd: ROOT, stdio: 'inherit' });
