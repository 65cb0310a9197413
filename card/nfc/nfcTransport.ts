import { bytesToHex } from '@noble/hashes/utils.js';
import { CardType, type Transport } from 'card-sdk';
import { TransportError } from 'card-sdk/error';
import type { NfcReader } from '@/platform/nfc/reader';
import { createInterrupt } from '@/utils/interrupt';
import { messageOf } from '@/utils/texts';
import type { TransportSource } from '../services/commandManager';
import { toApdu } from './apdu';

type ErrorListener = (error: unknown) => void;

/** The link to a card during one NFC session. Later sessions may hold another card, and get their own link. */
class NfcLink implements Transport {
  readonly cardType = CardType.Ro;
  seVersion?: number;
  #isOpen = true;
  readonly #end = createInterrupt();
  readonly closed = this.#end.promise;

  constructor(
    private readonly reader: NfcReader | undefined,
    private readonly tell: ErrorListener,
  ) {
    if (!reader) this.close();
  }

  close(): void {
    this.#isOpen = false;
    this.#end.reject(new TransportError('nfc', 'No card is held to the phone'));
  }

  request = async (command: string, data: string): Promise<string> => {
    if (!this.#isOpen || !this.reader) return this.closed;
    try {
      return bytesToHex(await Promise.race([this.closed, this.reader.transceive(toApdu(command, data))]));
    } catch (error) {
      if (!this.#isOpen) throw error;
      throw this.fail(error);
    }
  };

  /** The card has lost power and its session state, so the link is closed. */
  fail(error: unknown): TransportError {
    const failure = new TransportError('nfc', messageOf(error));
    const wasOpen = this.#isOpen;
    this.close();
    if (wasOpen) this.tell(failure);
    return failure;
  }
}

/** The transport to Ro cards. Requests fail while no card is held. */
export class NfcTransport implements TransportSource {
  readonly #listeners = new Map<string, ErrorListener>();
  #link: NfcLink;

  constructor(private readonly reader: NfcReader) {
    this.#link = new NfcLink(undefined, this.#tell);
  }

  #tell = (error: unknown): void => {
    for (const listener of this.#listeners.values()) listener(error);
  };

  /** Never fails. Without a card, its requests do. */
  getTransport = (): Transport => this.#link;

  /** Called when a session has found its card. */
  open(): void {
    this.#link.close();
    this.#link = new NfcLink(this.reader, this.#tell);
  }

  close(): void {
    this.#link.close();
  }

  /** The system has ended the session. Tells the listeners if a card was held. */
  fail(error: unknown): void {
    this.#link.fail(error);
  }

  /** Called for each failed exchange, before the caller's promise rejects. */
  addErrorListener(id: string, listener: ErrorListener): void {
    this.#listeners.set(id, listener);
  }

  removeErrorListener(id: string): void {
    this.#listeners.delete(id);
  }
}
