/** The NFC reader of a phone to which the simulated cards are held, one at a time. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { NfcErrorCode } from '@/platform/nfc/errorCodes.table';
import type { NfcReader } from '@/platform/nfc/reader';
import { delay } from '@/utils/delay';
import { readApdu } from './apdu';
import { cardsAround } from './around';
import type { CardLink } from './card';

/** Milliseconds until a phone has noticed the card. */
const NOTICES_AFTER = 200;

class ReaderError extends Error {
  constructor(
    readonly nfcErrorCode: NfcErrorCode,
    message: string,
  ) {
    super(message);
  }
}

const lost = () => new ReaderError(NfcErrorCode.CardLost, 'Tag was lost.');

export function createReader(): NfcReader {
  // Set once `requestIsoDep` has connected, and cleared by the callback given to `connect`. While
  // it is set, another request gets `SystemBusy`.
  let link: CardLink | undefined;
  /** Cancels the request that waits for a card, also while one is being detected. */
  let giveUp: (() => void) | undefined;

  let onTurnedOff = () => {};
  // Remembered so that the listener hears only the change from on to off, not every other
  // notification of `cardsAround`.
  let wasOn = true;
  cardsAround.subscribe(() => {
    const isOn = cardsAround.nfc === 'on';
    if (wasOn && !isOn) onTurnedOff();
    wasOn = isOn;
  });

  /** Resolves when a card is held to the phone. */
  const waitForCard = () =>
    new Promise<void>(resolve => {
      const look = () => {
        if (!cardsAround.held || cardsAround.nfc !== 'on') return;
        unsubscribe();
        resolve();
      };
      const unsubscribe = cardsAround.subscribe(look);
      // A card that is already held would cause no notification, so the first look happens at
      // once. It has to come after the assignment, since `look` uses `unsubscribe`.
      look();
    });

  return {
    hasSystemSheet: false,
    start: async () => {},
    isSupported: async () => cardsAround.nfc !== 'missing',
    isEnabled: async () => cardsAround.nfc === 'on',

    async requestIsoDep() {
      if (cardsAround.nfc !== 'on') throw new ReaderError(NfcErrorCode.Other, 'NFC is off');
      if (link || giveUp) throw new ReaderError(NfcErrorCode.SystemBusy, 'The reader is in use');
      let isGivenUp = false;
      const givenUp = new Promise<never>((_, reject) => {
        giveUp = () => {
          isGivenUp = true;
          reject(new ReaderError(NfcErrorCode.UserCancel, 'cancelled'));
        };
      });
      const connect = async () => {
        // The card may be gone again after the delay. Then `held?.connect` leaves `link` undefined
        // and the loop waits for the next card.
        while (!link && !isGivenUp) {
          await waitForCard();
          await delay(NOTICES_AFTER);
          // A cancelled `connect` still waits in the background until a card comes. This check
          // keeps it from taking that card, which may be meant for a later request.
          if (isGivenUp) return;
          link = cardsAround.held?.connect(() => {
            link = undefined;
          });
        }
      };
      try {
        await Promise.race([connect(), givenUp]);
      } finally {
        // From here on only `link` marks the reader as busy. After a cancelled or failed attempt,
        // a new request can start.
        giveUp = undefined;
      }
    },

    setTimeout: async () => {},
    getTag: async () => (link ? { techTypes: ['android.nfc.tech.IsoDep'] } : undefined),

    async transceive(apdu) {
      // Kept for the comparison below: if `link` has changed by the time the command fails, the
      // caller learns that the tag was lost instead of the card's own error.
      const card = link;
      if (!card) throw lost();
      const command = readApdu(apdu);
      const reply = await card.transmit(command).catch(error => {
        throw link === card ? error : lost();
      });
      return hexToBytes(reply);
    },

    async cancel() {
      giveUp?.();
      link?.close();
    },

    setAlertMessage: async () => {},
    invalidateWithError: async () => {},
    openSettings: async () => {
      cardsAround.nfc = 'on';
    },
    onSessionClosed: listener => {
      onTurnedOff = () => listener(new ReaderError(NfcErrorCode.PoweredOff, 'NFC was turned off'));
    },
  };
}
