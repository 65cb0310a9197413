import type { commands } from 'maker-data/commands.table';
import type { CommandName as MCommandName } from 'qdm-sdk/commands.table';

/** GlobalPlatform's commands to the secure element itself; all of them with CLA 80. */
export const platformInstructions = {
  INITIALIZE_UPDATE: '50',
  EXTERNAL_AUTHENTICATE: '82',
  DELETE: 'e4',
  INSTALL: 'e6',
  LOAD: 'e8',
} as const;

export type CommandName = keyof typeof commands | keyof typeof platformInstructions | MCommandName;

interface Head {
  CLA: string;
  INS: string;
}

/** Returns a function that looks up a command's name by its two bytes. */
export function toNames(table: { readonly [name: string]: Head }) {
  const platform = Object.entries(platformInstructions).map(([name, INS]) => [`80${INS}`, name] as const);
  const own = Object.entries(table).map(([name, { CLA, INS }]) => [(CLA + INS).toLowerCase(), name] as const);
  const names = new Map([...own, ...platform]);
  return (CLA: number, INS: number): CommandName | undefined =>
    names.get(((CLA << 8) | INS).toString(16).padStart(4, '0')) as CommandName | undefined;
}
