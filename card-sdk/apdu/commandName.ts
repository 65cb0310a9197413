import { commands } from 'maker-data/commands.table';
import type { CommandEntry } from '../commands.table';

/** The name of a command for people: its row in the table, or its first two bytes when it has none. */
export function commandName(command: CommandEntry): string {
  const row = Object.entries(commands).find(([, entry]) => entry === command);
  return row ? row[0] : command.CLA + command.INS;
}
