/*
 * Controls the screen and power of cards that have a screen, and replaces the microcontroller's
 * firmware. An update shares session.mcuImage and needs its order: SEND_FW_SIGN stores the
 * signature, FW_RESET opens an empty list, FW_UPDATE fills it.
 */
import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { readMcuVersion } from '../maker/firmware';
import { isSignedByMaker } from '../maker/signature';
import { type Handlers, requireThat, withScreen } from './handler';

export const microcontrollerCommands: Handlers = {
  /** Pending questions are answered with no. */
  CANCEL_APDU: withScreen(({ screen }) => {
    screen.withdraw();
  }),

  PWR_OFF: withScreen(({ endSession }) => {
    endSession();
  }),

  SHOW_UPDATE: withScreen(({ screen }) => {
    screen.show({ kind: 'updating' });
  }),

  HIDE_UPDATE: withScreen(({ screen }) => {
    // Any other display, such as a question, stays.
    if (screen.display.kind === 'updating') screen.show({ kind: 'ready' });
  }),

  GET_MCU_VERSION: withScreen(({ state }) => hexToBytes(state.mcuVersion)),

  SEND_FW_SIGN: withScreen(({ session }, { data }) => {
    session.mcuImage = { signature: data };
  }),

  FW_RESET: withScreen(({ session }) => {
    requireThat(session.mcuImage, '6985');
    session.mcuImage.chunks = [];
  }),

  /** The old firmware runs until the whole new one is there and found to be the maker's. */
  FW_UPDATE: withScreen(({ session, change }, { P1, P2, data }) => {
    const { signature, chunks } = session.mcuImage ?? {};
    requireThat(signature && chunks, '6985');
    // Chunks count from 1: with two stored, only P1 = 3 fits. P2 is the number of the last one.
    requireThat(P1 === chunks.length + 1, '6b00');
    chunks.push(data);
    if (P1 < P2) return;
    const image = concatBytes(...chunks);
    // Dropped before the checks, so a refused image has to start again with its signature.
    session.mcuImage = undefined;
    const mcuVersion = readMcuVersion(image);
    requireThat(mcuVersion && isSignedByMaker(image, signature), '6a80');
    change({ mcuVersion });
  }),
};
