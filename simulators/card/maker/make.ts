/**
 * Writes what the simulated maker of the cards has signed into `maker-data/simulated`.
 *
 *   npx tsx simulators/card/maker/make.ts [--check]
 *
 * Run it again after a new script, token, chain, comment or firmware version. The same input gives the same files, and the
 * tests run it with `--check`: it then fails if a file was out of date. A chain's scripts are found by themselves
 * (`scripts/programs.ts`); if cards know its tokens by name, it has a line in `tokenTables`.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { blake2b } from '@noble/hashes/blake2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58, base64url, createBase58check } from '@scure/base';
import {
  BACKUP_AID,
  MAIN_AID_RO,
  MAIN_AID_UVO,
  SE_UPDATE_VER_RO,
  SE_UPDATE_VER_UVO,
} from 'card-sdk/ota/applets.table';
import { MAIN_AID, VERSION } from 'qdm-sdk/version.table';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import { CoinType } from '@/coins/coinType.table';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import { OFFICIAL_TOKENS, type OfficialToken } from '@/coins/tokens.table';
import { families, kindsOf } from '../scripts/programs';
import { signCardanoToken } from './cardanoToken';
import { signChain } from './chain';
import { signDenomination } from './denomination';
import { makeFirmwareScripts, makeMcuFirmware } from './firmware';
import { SIGNATURE_BYTES, signAsMaker } from './signature';
import { makeSigningScript } from './signingScript';
import { signToken, TOKEN_BYTES } from './token';

/**
 * Resolved from this module's own place, three folders up, so the working directory of the caller
 * does not matter.
 */
const FOLDER = path.resolve(import.meta.dirname, '../../../maker-data/simulated');

/** 8 hex digits, as the microcontroller reports it. */
const MCU_VERSION = '14030a01';

/** The written files, with their former content. */
const written = new Map<string, string>();

/**
 * A file that does not exist yet reads as an empty string, so one that is made for the first time
 * differs from its former content and is reported as changed.
 */
const read = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** A file that holds one record, or a list of them. */
function write(file: string, comment: string, name: string, record: object) {
  // Turns JSON into a TypeScript literal. The keys must lose their quotes first; the double quotes
  // that remain then belong to strings and become single ones: `{"symbol": "FTM"}` ends as
  // `{symbol: 'FTM'}`.
  const text = JSON.stringify(record, null, 2)
    .replace(/"([^"]+)":/g, '$1:')
    .replaceAll('"', "'");
  const note = 'Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.';
  const target = path.join(FOLDER, file);
  // The former content has to be kept before the file is overwritten, as the comparison at the end
  // needs both.
  written.set(target, read(target));
  mkdirSync(path.dirname(target), { recursive: true });
  writeFileSync(target, `/**\n * ${comment}\n * ${note}\n */\nexport const ${name} = ${text};\n`);
}

// The loop over the families leaves out `generic`, so its script gets a file here. Script and
// signature stay separate fields, whereas the families' tables store them joined.
write(
  'ecdsaScript.table.ts',
  'The signing script that signs any hash with a secp256k1 key.',
  'ECDSA',
  makeSigningScript('generic/ECDSA'),
);
write(
  'firmware/secureElements.table.ts',
  'The firmware of the secure elements, as scripts that delete the old main applet, load and install the new one.',
  'firmwareScripts',
  {
    Uvo: makeFirmwareScripts(SE_UPDATE_VER_UVO, MAIN_AID_UVO),
    Ro: makeFirmwareScripts(SE_UPDATE_VER_RO, MAIN_AID_RO),
  },
);
write(
  'firmware/uvoMicrocontroller.table.ts',
  "The firmware of the Uvo card's microcontroller.",
  'firmware',
  makeMcuFirmware(MCU_VERSION),
);
/**
 * Made apart from the record below, which takes just the load and install scripts of this applet
 * and not the whole result.
 */
const backupApplet = makeFirmwareScripts(1, BACKUP_AID);
write(
  'firmware/m.table.ts',
  'The firmware of the M card: scripts for the secure element, and two builds for the microcontroller.',
  'firmware',
  {
    main: makeFirmwareScripts(VERSION.SE_UPDATE, MAIN_AID.toLowerCase()),
    backupApplet: { loadScript: backupApplet.loadScript, installScript: backupApplet.installScript },
    mcu: {
      A: makeMcuFirmware(VERSION.MCU_UPDATE.toLowerCase(), 'M card, build A', 39),
      B: makeMcuFirmware(VERSION.MCU_UPDATE.toLowerCase(), 'M card, build B', 39),
    },
  },
);
// Finding the kinds is asynchronous. It is awaited here, one family after another, so that each
// table is on disk before the formatter and the comparison run.
for (const family of Object.keys(families).filter(name => name !== 'generic')) {
  const scripts = (await kindsOf(family)).map(kind => {
    // The name put into the script is the one that `readSigningScript` gives back.
    // "ethereum/TRANSFER" has 17 characters, so the script takes 4 + 1 + 17 = 22 bytes, or 44 hex
    // digits, and 144 digits of signature follow. The reader finds the border between them by the
    // length byte.
    const { script, signature } = makeSigningScript(`${family}/${kind}`);
    return [kind, script + signature];
  });
  write(
    `${family}/scripts.table.ts`,
    'Each signing script with the signature that the card checks.',
    'scripts',
    Object.fromEntries(scripts),
  );
}

/**
 * `contract` must start with "0x", since `signToken` cuts off its first two characters unseen.
 */
const signed = ({ symbol, unit }: OfficialToken, contract: string) =>
  signToken({ symbol, decimals: Number(unit), contract });

/** The maker's signature alone, without the token's data. */
const signatureOf = (token: OfficialToken, contract: Uint8Array) =>
  signed(token, `0x${bytesToHex(contract)}`).slice(-SIGNATURE_BYTES * 2);

/**
 * Keeps the whole result of `signToken`, data and signature. With a contract of 20 bytes that is
 * 29 + 72 = 101 bytes, or 202 hex digits.
 */
const signEvmToken = (token: OfficialToken) => ({
  ...token,
  signature: signed(token, token.contractAddress),
});

/** The tokens that cards know by name, a line for each chain that has such: as its package wants to read them. */
const tokenTables: Record<
  string,
  { coinType: CoinType; name?: string; toRow(token: OfficialToken): object }
> = {
  cardano: {
    coinType: CoinType.ADA,
    name: 'TOKEN_TYPE',
    // The address is the policy ID followed by the asset name, both in hex. A policy ID has 28
    // bytes, hence the cut at 56 digits; an asset without a name leaves an empty string.
    toRow({ symbol, unit, contractAddress }) {
      const token = {
        policyId: contractAddress.slice(0, 56),
        assetName: contractAddress.slice(56),
        symbol,
        decimals: Number(unit),
      };
      return { ...token, signature: signCardanoToken(token) };
    },
  },
  ethereum: { coinType: CoinType.ETH, toRow: signEvmToken },
  solana: {
    coinType: CoinType.SOL,
    name: 'TOKEN_INFO',
    toRow(token) {
      const { symbol, unit, contractAddress: address } = token;
      // A Solana address decodes to 32 bytes, not 20. `signatureOf` counts from the end of the
      // result, so the longer data in front does not shift the cut.
      const signature = signatureOf(token, base58.decode(address));
      return { address, symbol, decimals: Number(unit), signature };
    },
  },
  sui: {
    coinType: CoinType.SUI,
    name: 'TOKENS',
    toRow(token) {
      const { symbol, unit, contractAddress: suiCoinType } = token;
      // Types have no fixed length, and cards know their hash.
      const signature = signatureOf(token, blake2b(utf8ToBytes(suiCoinType), { dkLen: 32 }));
      // The row keeps the type as text although the signature covers its hash. Whoever checks it
      // must hash the UTF-8 bytes in the same way, and then has 9 + 32 = 41 bytes of signed data.
      return { suiCoinType, symbol, decimals: Number(unit), signature };
    },
  },
  ton: {
    coinType: CoinType.TON,
    name: 'TOKENS',
    toRow(token) {
      const { symbol, unit, contractAddress } = token;
      // All decoded bytes are signed. A user-friendly address of 48 characters gives 36 bytes, so
      // its flags and checksum are covered too.
      const signature = signatureOf(token, base64url.decode(contractAddress));
      return { contractAddress, symbol, unit, signature };
    },
  },
  tron: {
    coinType: CoinType.TRX,
    toRow(token) {
      // Decoding checks the four checksum bytes and removes them, and throws if they are wrong. Of
      // the 21 bytes left, the first is the network prefix; without it the contract has the 20
      // bytes of an EVM address.
      const contract = bytesToHex(createBase58check(sha256).decode(token.contractAddress).subarray(1));
      // Drops the token's data, 29 bytes or 58 hex digits, and leaves the signature. This cut from
      // the front is right only because the contract has 20 bytes here.
      const signature = signed(token, `0x${contract}`).slice(TOKEN_BYTES * 2);
      return {
        contractAddress: contract.toUpperCase(),
        symbol: token.symbol,
        decimals: token.unit,
        signature,
      };
    },
  },
};

// A table without a `name` of its own exports `TOKENTYPE`. A coin that has no entry in
// `OFFICIAL_TOKENS` gives an empty list rather than an error.
for (const [family, { coinType, name = 'TOKENTYPE', toRow }] of Object.entries(tokenTables)) {
  write(
    `${family}/tokens.table.ts`,
    'The official tokens. The signature covers the token as cards have it: decimals, symbol, contract.',
    name,
    (OFFICIAL_TOKENS[coinType] ?? []).map(toRow),
  );
}

/**
 * What a chain needs before signing: its symbol is signed with the chain ID, and its tokens one by
 * one.
 */
interface CardChain {
  symbol: string;
  tokens: readonly OfficialToken[];
}

/**
 * Fills an entry in the shape of the official tokens. `unit` is the number of decimals as a
 * string, so '18' becomes 18 only when the token is signed.
 */
const coreToken = (symbol: string, name: string, unit: string, contractAddress: string) => ({
  name,
  symbol,
  unit,
  contractAddress,
});

/** By chain ID. Ethereum has a package of its own. */
const evmChains: Record<number, CardChain> = {
  ...Object.fromEntries(
    Object.entries(EVM_CHAIN_MAP)
      .filter(([, { coinType }]) => coinType !== CoinType.ETH)
      .map(([id, { coinType }]): [string, CardChain] => [
        id,
        { symbol: coinTypeToCoinMap[coinType]?.symbol ?? '', tokens: OFFICIAL_TOKENS[coinType] ?? [] },
      ]),
  ),
  // Not in the application's list, but users may add them.
  250: { symbol: 'FTM', tokens: [] },
  1116: {
    symbol: 'CORE',
    tokens: [
      coreToken('stCORE', 'Liquid staked CORE', '18', '0xb3a8f0f0da9ffc65318aa39e55079796093029ad'),
      coreToken('USDT', 'Tether USD', '6', '0x900101d06a7426441ae63e9ab3b9b0f63be145f1'),
      coreToken('USDC', 'USD Coin', '6', '0xa4151b2b3e269645181dccf2d426ce75fcbdeca9'),
    ],
  },
};

// Object keys are strings, so '250' is turned back into the number 250 for `signChain`. Tokens are
// keyed by symbol: if two on one chain had the same, the later one would replace the earlier.
write(
  'evm/chains.table.ts',
  'EVM chains by chain ID, with the coin symbol that cards display and the tokens that they know.',
  'chains',
  Object.fromEntries(
    Object.entries(evmChains).map(([id, { symbol, tokens }]) => [
      id,
      {
        symbol,
        signature: signChain(Number(id), symbol),
        tokens: Object.fromEntries(tokens.map(token => [token.symbol, signEvmToken(token)])),
      },
    ]),
  ),
);

/** The BEP2 tokens that cards know: length of the symbol, the symbol, and the maker's signature. */
const BEP2_TOKENS = [
  { name: 'Binance USD', symbol: 'BUSD', unit: '8', contractAddress: 'BUSD-BD1' },
  { name: 'Mithril', symbol: 'MITH', unit: '8', contractAddress: 'MITH-C76' },
];
write(
  'bsc/bep2.table.ts',
  'The tokens of the Beacon Chain that cards know by name.',
  'TOKEN_SIGS',
  BEP2_TOKENS.map(token => {
    // The signed data is just length and symbol. For BUSD that is 1 + 4 = 5 bytes, and with the
    // signature behind them 77 bytes, or 154 hex digits.
    const name = concatBytes(Uint8Array.of(token.symbol.length), utf8ToBytes(token.symbol));
    return { ...token, signature: bytesToHex(concatBytes(name, signAsMaker(name))) };
  }),
);

/** Contracts with several tokens number them. */
const TEZOS_TOKENS = [
  { symbol: 'USDt', unit: '6', contractAddress: 'KT1XnTn74bUtxHfDtBmm2bGZAQfhPbvKWR8o', token_id: '0' },
  { symbol: 'kUSD', unit: '18', contractAddress: 'KT1K9gCRgaLRFKTErYt1wVxA3Frb9FjasjTV', token_id: '' },
  { symbol: 'tzBTC', unit: '8', contractAddress: 'KT1PWx2mnDueood7fEmfbBDKx1D9BAnnXitn', token_id: '' },
];
write(
  'tezos/tokens.table.ts',
  'The tokens that cards know by name. Each signature is preceded by the data that it covers.',
  'TOKENTYPE',
  TEZOS_TOKENS.map(token => {
    // The address is signed as its text, not decoded: 36 characters give 36 bytes, so the signed
    // data is 9 + 36 = 45 bytes long. `token_id` is passed on in the row and is not part of it.
    const contract = `0x${bytesToHex(utf8ToBytes(token.contractAddress))}`;
    return {
      ...token,
      signature: signToken({ symbol: token.symbol, decimals: Number(token.unit), contract }),
    };
  }),
);

const DENOMINATIONS =
  'Coins of this chain by the name that cards show. The signature covers name and denomination.';
write('terra/denominations.table.ts', DENOMINATIONS, 'DENOMTYPE', {
  LUNA: signDenomination('LUNA', 'uluna'),
});
// The official list has denominations without their prefix for millionths, so "u" is put in front:
// a `contractAddress` of "krw" would be signed as "ukrw".
write('terra/classicDenominations.table.ts', DENOMINATIONS, 'DENOMTYPE_CLASSIC', {
  LUNC: signDenomination('LUNC', 'uluna'),
  ...Object.fromEntries(
    (OFFICIAL_TOKENS[CoinType.LUNC] ?? []).map(({ symbol, contractAddress }) => [
      symbol,
      signDenomination(symbol, `u${contractAddress}`),
    ]),
  ),
});

// Must run before the comparison: the stored files are formatted, while `write` leaves plain JSON
// layout. If the formatter fails, this throws and the run ends there, without its output being
// shown.
execFileSync('npx', ['biome', 'check', '--write', ...written.keys()], { cwd: FOLDER, stdio: 'ignore' });
/**
 * Reads each file again, now formatted. Signatures do not disturb the comparison, because the
 * signing is deterministic and equal data gives equal bytes.
 */
const changed = [...written].filter(([file, before]) => read(file) !== before).map(([file]) => file);
for (const file of changed) console.log(`written anew: ${path.relative(FOLDER, file)}`);
// The files are already rewritten at this point, with `--check` too. The flag only turns a
// difference into a failing exit code.
if (changed.length && process.argv.includes('--check')) process.exitCode = 1;
