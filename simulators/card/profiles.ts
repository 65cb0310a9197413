import { MAIN_AID_RO, MAIN_AID_UVO, SE_UPDATE_VER_RO, SE_UPDATE_VER_UVO } from 'card-sdk/ota/applets.table';
import { BACKUP_VERSION, MAIN_AID as MAIN_AID_M, VERSION } from 'qdm-sdk/version.table';
import type { CommandSet } from './commands/handler';
import { uvoAndRoCommands } from './commands/uvoAndRo';
import { mCommands } from './m/commands';
import { type CardState, emptyRegisters } from './state';

/** The differences between the card models. */
export interface Profile {
  /** The start of this model's card IDs. */
  idPrefix: string;
  commands: CommandSet;
  mainAid: string;
  newestVersion: number;
  /** Of the microcontroller: 8 hex digits. */
  newestMcuVersion: string;
  /** It has a screen, buttons and a microcontroller. Its battery keeps it running without a connection. */
  hasScreen: boolean;
  passwordDigits: RegExp;
  /**
   * What firmware of this version supports: storing a Cardano master key, running signing scripts, changing the
   * password.
   */
  keepsCardanoKey(version: number): boolean;
  runsScripts(version: number): boolean;
  changesPassword(version: number): boolean;
  /** Whether it accepts a script's argument in several chunks, long data in several segments, and a backup. */
  joinsChunks(version: number): boolean;
  joinsSegments(version: number): boolean;
  hasBackupArea(version: number): boolean;
}

const always = () => true;
const never = () => false;

export const profiles = {
  Uvo: {
    idPrefix: 'QDU',
    commands: uvoAndRoCommands,
    mainAid: MAIN_AID_UVO,
    newestVersion: SE_UPDATE_VER_UVO,
    newestMcuVersion: '14030a01',
    hasScreen: true,
    passwordDigits: /^f{0,2}\d{6,8}$/,
    keepsCardanoKey: version => version >= 317,
    runsScripts: always,
    changesPassword: never,
    joinsChunks: version => version >= 314,
    joinsSegments: version => version >= 320,
    hasBackupArea: version => version >= 76,
  },
  /** Firmware from 100 on signs digests and messages, and runs no scripts. */
  Ro: {
    idPrefix: 'QDR',
    commands: uvoAndRoCommands,
    mainAid: MAIN_AID_RO,
    newestVersion: SE_UPDATE_VER_RO,
    newestMcuVersion: '00000000',
    hasScreen: false,
    passwordDigits: /^\d{8}$/,
    keepsCardanoKey: always,
    runsScripts: version => version < 100,
    changesPassword: version => version >= 103,
    joinsChunks: always,
    joinsSegments: always,
    hasBackupArea: always,
  },
  /** The oldest. It reads records in place of scripts. */
  M: {
    idPrefix: 'QDM',
    commands: mCommands,
    mainAid: MAIN_AID_M.toLowerCase(),
    newestVersion: VERSION.SE_UPDATE,
    newestMcuVersion: VERSION.MCU_UPDATE.toLowerCase(),
    hasScreen: true,
    passwordDigits: /^f{0,2}\d{6,8}$/,
    keepsCardanoKey: never,
    runsScripts: never,
    changesPassword: never,
    joinsChunks: never,
    joinsSegments: never,
    hasBackupArea: version => version >= BACKUP_VERSION,
  },
} satisfies Record<string, Profile>;

export type CardModel = keyof typeof profiles;

/** A card as it leaves the factory, except for the `known` part. */
export function newCardState(model: CardModel, known: Partial<CardState> = {}): CardState {
  const { idPrefix, newestVersion, newestMcuVersion } = profiles[model];
  return {
    model,
    cardId: `${idPrefix}0000001`,
    seVersion: newestVersion,
    mcuVersion: newestMcuVersion,
    main: emptyRegisters,
    ...known,
  };
}
