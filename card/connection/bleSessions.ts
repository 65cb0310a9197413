/**
 * Card actions over Bluetooth LE, without a screen: the card is found, connected and verified, the action runs on it,
 * and somebody hears of what went wrong. There is one session at a time, and the latest one wins.
 */
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { createListeners } from '@/utils/listeners';
import { getBleService } from '../bluetooth/bleService';
import { BluetoothPoweredOffError, UserCancelError } from '../errors/cardErrors';
import type { ConnectRequest } from './cardConnection';
import { findBleDeviceId } from './findBleCard';

export interface BleCommandOptions {
  /** The card; the current one when absent. */
  cardId?: string | undefined;
  bleDeviceId?: string | undefined;
  /** Connects without a look at the card: one that is being set up need not be fit for anything. */
  skipVerify?: boolean | undefined;
  disconnectBleCardWhenDone?: boolean | undefined;
  /** Asks the person to press the card's button while the action runs. */
  hintPressingCard?: boolean | undefined;
  hintPressingCardTitleKey?: string | undefined;
  hintPressingCardDescriptionKey?: string | undefined;
}

/** What a screen shows of a session. */
export type BleSessionState =
  | { phase: 'idle' }
  | { phase: 'connecting'; cardId: string }
  | { phase: 'working'; options: BleCommandOptions };

/** Runs an action on the card; without one it only connects. Fails as the connection or the action fails. */
export type ExecuteBleCardCommands = <T = void>(
  action?: () => Promise<T>,
  options?: BleCommandOptions,
) => Promise<T>;

export interface BleSessionsNeeds {
  connect(request: ConnectRequest): Promise<void>;
  disconnect(): Promise<void>;
  /** Shows a failure to the person, before the caller hears of it. */
  present(failure: unknown, options: BleCommandOptions): void;
}

class Session {
  isCancelled = false;
  cancel: () => void = () => {};
  readonly cancelled = new Promise<never>((_, reject) => {
    this.cancel = () => {
      this.isCancelled = true;
      reject(new UserCancelError());
    };
  });

  constructor() {
    this.cancelled.catch(() => {});
  }
}

const IDLE: BleSessionState = { phase: 'idle' };

export class BleSessions {
  readonly #needs: BleSessionsNeeds;
  readonly #listeners = createListeners();
  readonly subscribe = this.#listeners.subscribe;
  #latest: Session | undefined;
  #state: BleSessionState = IDLE;

  constructor(needs: BleSessionsNeeds) {
    this.#needs = needs;
  }

  getState = (): BleSessionState => this.#state;

  execute: ExecuteBleCardCommands = async (action, options = {}) => {
    this.cancel();
    const session = new Session();
    this.#latest = session;
    try {
      return await Promise.race([session.cancelled, this.#run(session, action, options)]);
    } catch (failure) {
      if (!session.isCancelled) this.#needs.present(failure, options);
      throw failure;
    } finally {
      if (this.#latest === session) {
        this.#latest = undefined;
        this.#become(IDLE);
      }
    }
  };

  /** The person has had enough, or wants something else by now. What the card is still doing is cut off. */
  cancel = (): void => {
    if (!this.#latest) return;
    this.#latest.cancel();
    void this.#needs.disconnect();
  };

  async #run<T>(
    session: Session,
    action: (() => Promise<T>) | undefined,
    options: BleCommandOptions,
  ): Promise<T> {
    const goOn = () => {
      if (session.isCancelled) throw new UserCancelError();
    };
    const cardId = options.cardId ?? requireCurrentCardId(getStore().getState(), 'BleSessions');
    const { bleDeviceId: knownId, skipVerify } = options;
    // A step on a card that is there already has nothing to show: digits come as fast as people tap.
    const isAtHand = skipVerify && !!knownId && (await getBleService().isConnected(knownId));
    goOn();
    if (!isAtHand) this.#become({ phase: 'connecting', cardId });
    if (await getBleService().isPoweredOff()) throw new BluetoothPoweredOffError();
    const bleDeviceId = options.bleDeviceId ?? (await findBleDeviceId(cardId, session.cancelled));
    goOn();
    try {
      await this.#needs.connect({ cardId, bleDeviceId, skipVerify });
      goOn();
      this.#become({ phase: 'working', options });
      // Without an action, nobody asks for its result.
      return (await action?.()) as T;
    } finally {
      if (options.disconnectBleCardWhenDone && !session.isCancelled) await this.#needs.disconnect();
    }
  }

  #become(state: BleSessionState): void {
    this.#state = state;
    this.#listeners.tell();
  }
}
