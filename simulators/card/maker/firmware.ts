/**
 * Firmware of the simulated cards.
 *
 * The secure element gets a load file (magic, version in 2 bytes, length and ID of the main applet, code) by
 * GlobalPlatform's commands; the first of them brings the maker's signature over the whole file. The
 * microcontroller gets an image: magic, version in 4 bytes, code.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { platformInstructions } from '../commandNames';
import { signAsMaker } from './signature';

/** P1 of INSTALL. */
export const INSTALL_FOR_LOAD = 0x02;
export const INSTALL_AND_MAKE_SELECTABLE = 0x0c;
/** P1 of LOAD. */
export const LAST_BLOCK = 0x80;

const SE_MAGIC = utf8ToBytes('QSE1');
const MCU_MAGIC = utf8ToBytes('QMC1');

const BLOCK_BYTES = 128;

/** Dummy code: the simulated cards don't run it. */
const codeOf = (name: string, blocks: number) =>
  concatBytes(...Array.from({ length: blocks * 4 }, (_, index) => sha256(utf8ToBytes(`${name} ${index}`))));

const hasMagic = (data: Uint8Array, magic: Uint8Array) => magic.every((byte, index) => data[index] === byte);

export interface FirmwareScripts {
  deleteScript: string;
  loadScript: string;
  installScript: string;
}

/** The scripts that replace a card's main applet: one command a line. */
export function makeFirmwareScripts(version: number, mainAid: string): FirmwareScripts {
  const aid = hexToBytes(mainAid);
  const head = Uint8Array.of(version >> 8, version & 0xff, aid.length);
  const file = concatBytes(SE_MAGIC, head, aid, codeOf(mainAid, 12));
  const line = (INS: string, P1: number, P2: number, data: Uint8Array) =>
    `80${INS}${bytesToHex(Uint8Array.of(P1, P2))}${bytesToHex(data)}`;
  const blocks = Array.from({ length: Math.ceil(file.length / BLOCK_BYTES) }, (_, index) =>
    file.subarray(index * BLOCK_BYTES, (index + 1) * BLOCK_BYTES),
  );
  const { DELETE, INSTALL, LOAD } = platformInstructions;
  return {
    deleteScript: line(DELETE, 0, 0, aid),
    loadScript: [
      line(INSTALL, INSTALL_FOR_LOAD, 0, signAsMaker(file)),
      ...blocks.map((block, index) => line(LOAD, index + 1 < blocks.length ? 0 : LAST_BLOCK, index, block)),
    ].join('\n'),
    installScript: line(INSTALL, INSTALL_AND_MAKE_SELECTABLE, 0, aid),
  };
}

export interface Applet {
  version: number;
  aid: string;
}

/** What a load file installs; undefined if it isn't a load file. */
export function readLoadFile(file: Uint8Array): Applet | undefined {
  const [high = 0, low = 0, length = 0] = file.subarray(SE_MAGIC.length);
  const start = SE_MAGIC.length + 3;
  if (!hasMagic(file, SE_MAGIC)) return undefined;
  return { version: high * 256 + low, aid: bytesToHex(file.subarray(start, start + length)) };
}

/** An image for the microcontroller, in hex; the version is 8 hex digits. */
export function makeMcuFirmware(version: string, name = 'microcontroller', blocks = 20) {
  const image = concatBytes(MCU_MAGIC, hexToBytes(version), codeOf(name, blocks));
  return { version, image: bytesToHex(image), signature: bytesToHex(signAsMaker(image)) };
}

export const readMcuVersion = (image: Uint8Array): string | undefined =>
  hasMagic(image, MCU_MAGIC) ? bytesToHex(image.subarray(MCU_MAGIC.length, MCU_MAGIC.length + 4)) : undefined;
