import { commands } from 'card-sdk/commands.table';

/** GlobalPlatform's commands to the secure element itself; all of them with CLA 80. */
export const platformInstructions = {
  INITIALIZE_UPDATE: '50',
  EXTERNAL_AUTHENTICATE: '82',
  DELETE: 'e4',
  INSTALL: 'e6',
  LOAD: 'e8',
} as const;

export type CommandName = keyof typeof commands | keyof typeof platformInstructions;

const names = new Map<string, CommandName>([
  ...Object.entries(commands).map(
    ([name, { CLA, INS }]) => [CLA + INS, name as CommandName] satisfies [string, CommandName],
  ),
  ...Object.entries(platformInstructions).map(
    ([name, INS]) => [`80${INS}`, name as CommandName] satisfies [string, CommandName],
  ),
]);

/** The command with these two bytes, or nothing. */
export const commandNamed = (CLA: number, INS: number): CommandName | undefined =>
  names.get(((CLA << 8) | INS).toString(16).padStart(4, '0'));
