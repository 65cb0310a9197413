/*
 * Copies a card's registers, its wallet and pairings together, and puts them back. One way keeps
 * the copy in the card's own state, beside the main registers; the other hands it out encrypted,
 * for a card named by its ID. The checks come before any change, so a refused command leaves the
 * stored state as it was.
 */
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { encryptFor } from '../ecies';
import { simulatedSEPublicKey } from '../keys';
import { emptyRegisters, type Registers } from '../state';
import { type Chip, decrypt, type Handlers, orRefuse, requireThat, signed } from './handler';

/** A backup that one card makes for another. Every card can decrypt it, but only the named one accepts it. */
interface CardBackup {
  cardId: string;
  registers: Registers;
}

function requireNoScreen({ profile }: Chip): void {
  requireThat(!profile.hasScreen, '6d00');
}

export const backupCommands: Handlers = {
  CHECK_REGISTER_BACKUP: ({ state }) => Uint8Array.of(state.backup ? 1 : 0),

  /** A backup that waits may be the only copy of a wallet: it is never written over. */
  BACKUP_REGISTER_DATA: signed(({ profile, state, change }) => {
    requireThat(profile.hasBackupArea(state.seVersion), '6d00');
    requireThat(!state.backup, '6917');
    change({ backup: state.main });
  }),

  RECOVER_REGISTER_BACKUP: ({ state, change }) => {
    requireThat(state.backup, '6a88');
    requireThat(!state.main.seeds, '6881');
    // Both fields go in one change, so no saved state lacks the wallet or holds it twice. The
    // pairings are replaced too.
    change({ main: state.backup, backup: undefined });
  },

  DELETE_REGISTER_BACKUP: signed(({ state, change }) => {
    requireThat(state.backup, '6a88');
    change({ backup: undefined });
  }),

  EXPORT_BACKUP: signed((chip, { data }) => {
    requireNoScreen(chip);
    requireThat(chip.state.main.seeds, '6985');
    const backup: CardBackup = { cardId: new TextDecoder().decode(data), registers: chip.state.main };
    return encryptFor(hexToBytes(simulatedSEPublicKey), utf8ToBytes(JSON.stringify(backup)));
  }),

  IMPORT_BACKUP: (chip, { data }) => {
    requireNoScreen(chip);
    const { main, cardId } = chip.state;
    requireThat(!main.seeds && !main.apps.length, '6881');
    const text = new TextDecoder().decode(decrypt(data));
    const backup = orRefuse(() => JSON.parse(text) as CardBackup);
    requireThat(backup.cardId === cardId, '6a80');
    // Registers that the backup lacks get their empty values.
    chip.change({ main: { ...emptyRegisters, ...backup.registers } });
  },
};
