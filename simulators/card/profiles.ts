import { MAIN_AID_RO, MAIN_AID_UVO, SE_UPDATE_VER_RO, SE_UPDATE_VER_UVO } from 'card-sdk/ota/applets.table';
import { BACKUP_VERSION, MAIN_AID as MAIN_AID_M, VERSION } from 'qdm-sdk/version.table';
import type { CommandSet } from './commands/handler';
import { uvoAndRoCommands } from './commands/uvoAndRo';
import { mCommands } from './m/commands';
import { type CardState, emptyRegisters } from './state';

/** What one card model has that another lacks. */
export interface Profile {
  /** How card IDs of this model begin. */
  idPrefix: string;
  commands: CommandSet;
  mainAid: string;
  newestVersion: number;
  /** Of the microcontroller: 8 hex digits. */
  newestMcuVersion: string;
  /** A screen, buttons and the microcontroller that drives them. Its battery keeps it going without a link. */
  hasScreen: boolean;
  passwordDigits: RegExp;
  /** Whether firmware of a version keeps a Cardano master key, runs signing scripts, lets the password be changed. */
  keepsCardanoKey(version: number): boolean;
  runsScripts(version: number): boolean;
  changesPassword(version: number): boolean;
  /** Whether it takes a script's argument in several chunks, long data in several segments, and a backup. */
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

/** A card as it leaves the factory, but for what `known` says of it. */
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
