/** The language of the Uvo and Ro cards. */
import { commandNamed } from '../commandNames';
import { backupCommands } from './backup';
import { basicCommands } from './basics';
import type { CommandSet } from './handler';
import { keyCommands } from './keyReads';
import { microcontrollerCommands } from './microcontroller';
import { pairingCommands } from './pairing';
import { platformCommands } from './platform';
import { seedCommands } from './seed';
import { signingCommands } from './signing';

export const uvoAndRoCommands: CommandSet = {
  nameOf: commandNamed,
  ofApplet: {
    ...basicCommands,
    ...pairingCommands,
    ...seedCommands,
    ...keyCommands,
    ...signingCommands,
    ...backupCommands,
  },
  ofPlatform: { ...platformCommands, ...microcontrollerCommands },
};
