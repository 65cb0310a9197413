/**
 * A simulated card. It stores what a real card stores, makes the same checks, and is reached in the same way: by
 * command frames, over a connection that can break.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import type { CardType, Transport } from 'card-sdk/transport/transport';
import { delay } from '@/utils/delay';
import type { CommandName } from './commandNames';
import { type Chip, type Command, type Memory, Refusal, type Session } from './commands/handler';
import { readFrame } from './frame';
import { toNumericWords } from './phrase';
import { type CardModel, newCardState, profiles } from './profiles';
import { CardScreen } from './screen';
import type { CardState } from './state';

/**
 * What goes wrong with a command: the connection is lost before or after it, the card refuses it with a status word, or it
 * lies: it answers this, in hex with the status word, and does nothing.
 */
export type Mishap = 'lost before' | 'lost after' | { refusal: string } | { lie: string };

export interface CardOptions {
  /** Initial state; everything else is as the card leaves the factory. */
  state?: Partial<CardState>;
  /** Called after every change of the stored state. */
  save?: (state: CardState) => void;
  /** Response time in milliseconds. */
  delay?: number;
  /** Confirms every question of the card at once. */
  autoConfirm?: boolean;
}

/** One connection to a card. Once lost, it stays so. */
export interface CardLink extends Transport {
  /** Runs a command that isn't packed into a frame, as over NFC. */
  transmit(command: Command): Promise<string>;
  close(): void;
}

export interface SimulatedCard {
  readonly screen: CardScreen;
  readonly state: CardState;
  /** Somebody is connected. Over Bluetooth LE, no other phone can find it meanwhile. */
  readonly isConnected: boolean;
  /** Ends the connection before, if there is one. */
  connect(onLost?: () => void): CardLink;
  /** Ends the connection, as when the card is carried away. */
  loseLink(): void;
  /** Called before each command. Returns what should go wrong with it, if anything. */
  interfere?: ((command: CommandName | undefined) => Mishap | undefined) | undefined;
  /** Response time of a command in milliseconds, if it isn't the usual one: real cards need seconds to make a seed. */
  takeTime?: ((command: CommandName | undefined) => number) | undefined;
}

/** Replies to commands of this class have no status word, because the secure element would add it. */
const WITHOUT_STATUS = 0xff;

class CardChip implements Chip {
  readonly profile;
  readonly screen = new CardScreen();
  state: CardState;
  session: Session;
  memory: Memory = {};
  readonly #save: CardOptions['save'];

  constructor(model: CardModel, { state, save, autoConfirm = false }: CardOptions) {
    this.profile = profiles[model];
    this.state = newCardState(model, state);
    this.session = this.#newSession();
    this.screen.autoConfirm = autoConfirm;
    this.#save = save;
    const { newPhrase } = this.state;
    if (newPhrase) this.screen.show({ kind: 'phrase', words: toNumericWords(newPhrase) });
  }

  #newSession(): Session {
    return { selected: this.state.seVersion ? 'main' : 'other' };
  }

  endSession = (): void => {
    this.screen.withdraw();
    this.session = this.#newSession();
  };

  change: Chip['change'] = change => {
    this.state = { ...this.state, ...change };
    this.#save?.(this.state);
  };

  changeMain: Chip['changeMain'] = change => this.change({ main: { ...this.state.main, ...change } });

  /**
   * Answers a command with a status word instead of running it. Discards a partly sent argument, since a part is now
   * missing.
   */
  refuse(statusWord: string): string {
    if (this.session.signing) this.session.signing.incoming = undefined;
    return statusWord;
  }

  async run(name: CommandName | undefined, command: Command): Promise<string> {
    const { session } = this;
    const { ofApplet, ofPlatform } = this.profile.commands;
    const handler = name && (ofPlatform[name] ?? (session.selected === 'main' ? ofApplet[name] : undefined));
    try {
      if (!handler) throw new Refusal('6d00');
      const reply = await handler(this, command);
      return bytesToHex(reply ?? new Uint8Array()) + (command.CLA === WITHOUT_STATUS ? '' : '9000');
    } catch (error) {
      if (error instanceof Refusal) return error.statusWord;
      console.error('simulated card:', name, error);
      return '6f00';
    } finally {
      // Good for one command, whichever it is.
      if (!this.profile.commands.sparesNonce(name)) session.nonce = undefined;
    }
  }
}

export function createSimulatedCard(model: CardModel, options: CardOptions = {}): SimulatedCard {
  const chip = new CardChip(model, options);
  let current: CardLink | undefined;

  const connect: SimulatedCard['connect'] = onLost => {
    current?.close();
    let busyWith: string | undefined;
    let fail = (_: Error) => {};
    const lost = new Promise<never>((_, reject) => {
      fail = reject;
    });
    lost.catch(() => {});

    const close = () => {
      if (current !== link) return;
      current = undefined;
      chip.endSession();
      fail(new Error(`Device ${chip.state.cardId} was disconnected`));
      onLost?.();
    };

    const answer = async (command: Command): Promise<string> => {
      const name = chip.profile.commands.nameOf(command.CLA, command.INS);
      if (name !== 'CANCEL_APDU') {
        if (busyWith) throw new Error(`The card is still busy with ${busyWith}`);
        busyWith = name ?? 'a command';
      }
      try {
        const mishap = card.interfere?.(name);
        // Always asynchronous: a caller that polls would otherwise block everything else.
        await delay(card.takeTime?.(name) ?? options.delay ?? 0);
        if (mishap === 'lost before') close();
        if (current !== link) return lost;
        if (typeof mishap === 'object') return 'lie' in mishap ? mishap.lie : chip.refuse(mishap.refusal);
        const reply = await chip.run(name, command);
        if (mishap === 'lost after') close();
        return reply;
      } finally {
        if (name !== 'CANCEL_APDU') busyWith = undefined;
      }
    };

    const transmit: CardLink['transmit'] = command => Promise.race([lost, answer(command)]);
    const link: CardLink = {
      cardType: model as CardType,
      request: async (head, data) => transmit(readFrame(head, data)),
      transmit,
      close,
    };
    current = link;
    return link;
  };

  const card: SimulatedCard = {
    screen: chip.screen,
    get state() {
      return chip.state;
    },
    get isConnected() {
      return !!current;
    },
    connect,
    loseLink: () => current?.close(),
  };
  return card;
}
