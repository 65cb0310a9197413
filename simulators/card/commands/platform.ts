/** The secure element below its applets, by GlobalPlatform's commands. All but the selection need the maker's service. */
import { equalBytes } from '@noble/ciphers/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { BACKUP_AID, CARDMANAGER_AID, SSD_AID } from 'card-sdk/ota/applets.table';
import {
  type Applet,
  INSTALL_AND_MAKE_SELECTABLE,
  INSTALL_FOR_LOAD,
  LAST_BLOCK,
  readLoadFile,
} from '../maker/firmware';
import { isSignedByMaker } from '../maker/signature';
import { firmwareServiceKey } from '../secrets';
import { emptyRegisters } from '../state';
import { type Chip, type Handlers, requireThat } from './handler';

const CHALLENGE_BYTES = 8;

/** Card and service each prove that they know the key, over the challenges of both. */
export const proofOf = (who: 'card' | 'service', challenges: Uint8Array): Uint8Array =>
  hmac(sha256, firmwareServiceKey, concatBytes(utf8ToBytes(who), challenges)).slice(0, 16);

export interface Handshake {
  challenges: Uint8Array;
  isTrusted: boolean;
}

/** A load file while it is being sent, and what it installs once complete. */
export interface Loading {
  signature: Uint8Array;
  blocks: Uint8Array[];
  applet?: Applet | undefined;
}

const requireTrust = ({ session }: Chip) => requireThat(session.handshake?.isTrusted, '6985');

export const platformCommands: Handlers = {
  SELECT_APPLET: ({ profile, state, session }, { data }) => {
    const aid = bytesToHex(data);
    const selected = new Map<string, typeof session.selected>([
      [CARDMANAGER_AID.toLowerCase(), 'other'],
      [SSD_AID.toLowerCase(), 'domain'],
    ]);
    if (!state.lacksBackupApplet) selected.set(BACKUP_AID, 'other');
    if (state.seVersion) selected.set(profile.mainAid, 'main');
    const found = selected.get(aid);
    requireThat(found, '6a82');
    requireThat(found !== 'main' || !state.isMute, '6999');
    session.selected = found;
    session.handshake = undefined;
  },

  /** The service's challenge. The card answers with a challenge of its own, and its proof. */
  INITIALIZE_UPDATE: ({ session }, { data }) => {
    requireThat(session.selected === 'domain', '6985');
    requireThat(data.length === CHALLENGE_BYTES, '6700');
    const own = randomBytes(CHALLENGE_BYTES);
    const challenges = concatBytes(data, own);
    session.handshake = { challenges, isTrusted: false };
    return concatBytes(own, proofOf('card', challenges));
  },

  /** The service's proof. Firmware may come from now on. */
  EXTERNAL_AUTHENTICATE: ({ session }, { data }) => {
    const { handshake } = session;
    requireThat(handshake, '6985');
    const expected = proofOf('service', handshake.challenges);
    handshake.isTrusted = equalBytes(data, expected);
    requireThat(handshake.isTrusted, '6982');
  },

  /** Deleting the main applet also deletes all its data. */
  DELETE: (chip, { data }) => {
    requireTrust(chip);
    requireThat(chip.state.seVersion && bytesToHex(data) === chip.profile.mainAid, '6a88');
    chip.change({ seVersion: 0, main: emptyRegisters, newPhrase: undefined, isMute: false });
  },

  LOAD: (chip, { P1, P2, data }) => {
    requireTrust(chip);
    const { loading } = chip.session;
    requireThat(loading && P2 === loading.blocks.length, '6985');
    loading.blocks.push(data);
    if (P1 !== LAST_BLOCK) return;
    const file = concatBytes(...loading.blocks);
    requireThat(isSignedByMaker(file, loading.signature), '6a80');
    loading.applet = readLoadFile(file);
  },

  INSTALL: (chip, { P1, data }) => {
    requireTrust(chip);
    const { session, state, profile } = chip;
    if (P1 === INSTALL_FOR_LOAD) {
      session.loading = { signature: data, blocks: [] };
      return undefined;
    }
    requireThat(P1 === INSTALL_AND_MAKE_SELECTABLE, '6b00');
    const { applet } = session.loading ?? {};
    requireThat(applet, '6985');
    requireThat(applet.aid === bytesToHex(data), '6a80');
    if (applet.aid === BACKUP_AID) {
      chip.change({ lacksBackupApplet: false });
      return undefined;
    }
    requireThat(!state.seVersion, '6985');
    requireThat(applet.aid === profile.mainAid, '6a80');
    chip.change({ seVersion: applet.version });
    return undefined;
  },
};
