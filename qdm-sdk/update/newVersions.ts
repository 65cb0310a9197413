import { firmware } from 'maker-data/firmware/m.table';
import { VERSION } from '../version.table';

/** The versions that updates install: 0 and an empty text, which nothing is older than, if the build has no firmware. */
export const newVersions =
  'main' in firmware
    ? { secureElement: VERSION.SE_UPDATE, microcontroller: VERSION.MCU_UPDATE }
    : { secureElement: 0, microcontroller: '' };

/** An update must not begin without its firmware: its first step deletes the one that the card has. */
export function requireFirmware(): typeof firmware {
  if (!newVersions.secureElement) throw new Error('This build has no firmware for the card');
  return firmware;
}
