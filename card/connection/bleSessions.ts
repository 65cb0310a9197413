/**
 * Runs a screen's card actions over Bluetooth LE: finds the card, connects and checks it, and runs the action. Errors are
 * passed to the screen. A new session replaces the screen's own, and waits for those of other screens.
 */
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { CardTypeMapper } from '@/utils/cardId';
import { createInterrupt } from '@/utils/interrupt';
import { createListeners } from '@/utils/listeners';
import { getBleService } from '../bluetooth/bleService';
import { BluetoothPoweredOffError, ConnectCardFailedError, UserCancelError } from '../errors/cardErrors';
import { workOnCard } from '../registry';
import { CardUtils } from '../services/cardUtils';
import { bleQueue } from '../sessionQueue';
import type { ConnectRequest } from './cardConnection';
import type {
  CardCommandOptions,
  CardSessions,
  ExecuteCardCommands,
  PresentFailure,
  SessionState,
} from './cardSessions';
import { findBleDeviceId } from './findBleCard';

export interface BleSessionsNeeds {
  connect(request: ConnectRequest): Promise<void>;
  disconnect(): Promise<void>;
  present: PresentFailure;
}

class Session {
  readonly #waiting = new AbortController();
  readonly #end = createInterrupt();
  readonly cancelled = this.#end.promise;
  readonly signal = this.#waiting.signal;
  /** The link is its own, from the first attempt to connect. */
  hasLink = false;
  /** How often in a row the card wasn't reached. */
  failures = 0;

  get isCancelled(): boolean {
    return this.signal.aborted;
  }

  cancel(): void {
    this.#waiting.abort();
    this.#end.reject(new UserCancelError());
  }

  goOn = (): void => {
    if (this.isCancelled) throw new UserCancelError();
  };
}

const IDLE: SessionState = { phase: 'idle' };

export class BleSessions implements CardSessions {
  readonly #needs: BleSessionsNeeds;
  readonly #listeners = createListeners();
  readonly subscribe = this.#listeners.subscribe;
  #latest: Session | undefined;
  #state: SessionState = IDLE;
  /** The work that has the card. */
  #work: Promise<unknown> | undefined;

  constructor(needs: BleSessionsNeeds) {
    this.#needs = needs;
  }

  getState = (): SessionState => this.#state;

  execute: ExecuteCardCommands = async (action, options = {}) => {
    this.cancel();
    const session = new Session();
    this.#latest = session;
    try {
      for (;;) {
        try {
          const work = this.#takeTurn(session, () => this.#run(session, action, options));
          return await Promise.race([session.cancelled, work]);
        } catch (failure) {
          if (session.isCancelled) throw failure;
          // Closes the sheet first, because it would cover an alert.
          this.#become(IDLE);
          const answer = this.#needs.present(failure, options);
          // If the user leaves the screen meanwhile, the action isn't repeated.
          if (!answer || !(await Promise.race([answer, session.cancelled.catch(() => false)]))) throw failure;
          session.failures = failure instanceof ConnectCardFailedError ? session.failures + 1 : 0;
        }
      }
    } finally {
      if (this.#latest === session) {
        this.#latest = undefined;
        this.#become(IDLE);
      }
    }
  };

  /** Cancelled by the user or replaced by a newer session: closes its link, whatever the card is doing. */
  cancel = (): void => {
    const session = this.#latest;
    session?.cancel();
    if (session?.hasLink) void this.#needs.disconnect();
  };

  /**
   * Other screens wait until the work has really ended, also if it was cancelled: its remaining commands would go to their
   * card. A session that replaces another one keeps its turn.
   */
  async #takeTurn<T>(session: Session, work: () => Promise<T>): Promise<T> {
    if (bleQueue.isInSession) this.#become({ phase: 'waiting' });
    const replaced = this.#work;
    if (!replaced) await bleQueue.takeTurn(session.signal);
    const own = Promise.resolve(replaced).then(work, work);
    this.#work = own;
    try {
      return await own;
    } finally {
      session.hasLink = false;
      if (this.#work === own) {
        this.#work = undefined;
        bleQueue.endTurn();
      }
    }
  }

  async #run<T>(
    session: Session,
    action: (() => Promise<T>) | undefined,
    options: CardCommandOptions,
  ): Promise<T> {
    session.goOn();
    session.hasLink = true;
    const cardId = options.cardId ?? requireCurrentCardId(getStore().getState(), 'BleSessions');
    const { bleDeviceId: knownId, skipVerify, copiesFor } = options;
    // No connection sheet for a card that is still connected: secure recovery sends a command for every tap.
    const isAtHand = skipVerify && !!knownId && (await getBleService().isConnected(knownId));
    session.goOn();
    if (!isAtHand) this.#become({ phase: 'connecting', cardId, copiesFor });
    if (await getBleService().isPoweredOff()) throw new BluetoothPoweredOffError();
    const wanted = { cardId, bleDeviceId: knownId, failures: session.failures };
    const bleDeviceId = await findBleDeviceId(wanted, session.cancelled);
    session.goOn();
    try {
      await this.#needs.connect({ cardId, bleDeviceId, skipVerify });
      session.goOn();
      this.#become({ phase: 'working', options: { ...options, cardId } });
      // Callers without an action ignore the result.
      return (await (action && workOnCard(CardTypeMapper.mapFromCardId(cardId), action))) as T;
    } catch (error) {
      throw CardUtils.isRefusedByPerson(error) ? new UserCancelError() : error;
    } finally {
      if (options.disconnectBleCardWhenDone || session.isCancelled) await this.#needs.disconnect();
    }
  }

  #become(state: SessionState): void {
    this.#state = state;
    this.#listeners.tell();
  }
}
