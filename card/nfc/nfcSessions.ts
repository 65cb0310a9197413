/**
 * Runs card actions over NFC. One call of `execute` is one tap: it waits for the expected card, runs the action while
 * the card is held, and resolves when the sheet has closed.
 */
import { getCardRepository } from '@/database/cards/cardRepository';
import type { CardV2 } from '@/database/cards/cardV2';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import { delay } from '@/utils/delay';
import { createListeners } from '@/utils/listeners';
import type {
  CardCommandOptions,
  CardSessions,
  ExecuteCardCommands,
  RetryAnswer,
  SessionState,
} from '../connection/cardSessions';
import { ConnectedCardVerifier } from '../connection/connectedCardVerifier';
import {
  CardNoAppletError,
  NfcMissingError,
  NfcPoweredOffError,
  UserCancelError,
} from '../errors/cardErrors';
import { isJcvmEnabled, runJcvmSession } from '../jcvm/jcvm';
import { getNfcTransport, getRoCardService, workOnCard } from '../registry';
import { NfcManager, NfcState } from './nfcManager';

/** Shows an error to the user. `transportError` is set if the card was removed. */
export type PresentNfcFailure = (
  failure: unknown,
  transportError: unknown,
  options: CardCommandOptions,
) => RetryAnswer;

const IDLE: SessionState = { phase: 'idle' };

/** How long the sheet takes to close. The caller continues after that. */
const SHEET_CLOSES_MS = { own: 200, ofSystem: 2000 };

interface Session {
  isCancelled: boolean;
  /** Aborts the wait for the reader, or for the answer whether to try again. */
  waiting: AbortController;
  /** This session is using the reader now. */
  hasReader: boolean;
}

/** Checks the card before the action runs. */
async function verifyCard(options: CardCommandOptions): Promise<void> {
  const verifier = new ConnectedCardVerifier(getRoCardService(), findShownCard(options));
  const { nfcCardId, skipVerify, skipVerifyNfcCardId, ignoreCardIdReadError } = options;
  if (!(await verifier.hasMainApplet()) && !options.ignoreCardNoAppletError) throw new CardNoAppletError();
  if (!skipVerifyNfcCardId) await verifier.verifyCardId(nfcCardId, { ignoreCardIdReadError });
  if (!skipVerify) await verifier.verifyCardInfo();
}

/** The Ro card whose wallet the session is for. */
function findShownCard({
  cardId = selectCurrentCardId(getStore().getState()),
}: CardCommandOptions): CardV2 | undefined {
  return cardId && CardTypeMapper.isRoCard(cardId) ? getCardRepository().findOneById(cardId) : undefined;
}

/** Which card is asked for. A set is only named if the phone has wallets of several. */
function findWanted({ nfcCardId, cardId, skipVerify }: CardCommandOptions) {
  if (nfcCardId) return { cardId: nfcCardId };
  const sets = getCardRepository()
    .findAllOnboarded()
    .filter(card => CardTypeMapper.isRoCard(card.cardId));
  return { setOfCardId: skipVerify || sets.length < 2 ? undefined : cardId };
}

const isGivenUp = ({ waiting }: Session) =>
  new Promise<false>(resolve => waiting.signal.addEventListener('abort', () => resolve(false)));

let listeners = 0;

/** The NFC sessions of one screen. */
export class NfcSessions implements CardSessions {
  readonly #present: PresentNfcFailure;
  readonly #listeners = createListeners();
  readonly subscribe = this.#listeners.subscribe;
  #latest: Session | undefined;
  #state: SessionState = IDLE;

  constructor(present: PresentNfcFailure) {
    this.#present = present;
  }

  getState = (): SessionState => this.#state;

  execute: ExecuteCardCommands = async <T>(
    action?: () => Promise<T>,
    options: CardCommandOptions = {},
  ): Promise<T> => {
    for (;;) {
      const session: Session = { isCancelled: false, waiting: new AbortController(), hasReader: false };
      this.#latest = session;
      let transportError: unknown;
      const listener = `NfcSessions-${++listeners}`;
      getNfcTransport().addErrorListener(listener, error => {
        if (session.hasReader) transportError = error;
      });
      try {
        return await this.#run(session, action, options, () => !!transportError);
      } catch (failure) {
        const isNews = this.#latest === session && !(failure instanceof UserCancelError);
        if (!isNews) console.log('NfcSessions >>> nobody waits for this failure any more:', failure);
        const answer = isNews ? this.#present(failure, transportError, options) : undefined;
        // If the user leaves the screen meanwhile, the action isn't repeated.
        if (!answer || !(await Promise.race([answer, isGivenUp(session)]))) throw failure;
      } finally {
        getNfcTransport().removeErrorListener(listener);
        if (this.#latest === session) this.#latest = undefined;
      }
    }
  };

  async #run<T>(
    session: Session,
    action: (() => Promise<T>) | undefined,
    options: CardCommandOptions,
    isCardGone: () => boolean,
  ): Promise<T> {
    const manager = NfcManager.getInstance();
    const become = (state: SessionState) => {
      if (this.#latest === session) this.#become(state);
    };
    let result: T | undefined;
    let cancelled: unknown;
    try {
      const sessionAction = async () => {
        await verifyCard(options);
        result = await (action && workOnCard(CardType.RO, action));
      };
      if (isJcvmEnabled()) {
        become({ phase: 'waiting' });
        await runJcvmSession(sessionAction);
        return result as T;
      }
      become({ phase: 'waiting' });
      if (!(await manager.isEnabled()))
        throw (await manager.isSupported()) ? new NfcPoweredOffError() : new NfcMissingError();
      const givenUp = new Promise<never>((_, reject) => {
        session.waiting.signal.addEventListener('abort', () => reject(new UserCancelError()));
      });
      const wanted = findWanted(options);
      const tellIos = (textKey: TextKey) => void manager.setAlertMessageIos(i18n.t(textKey)).catch(() => {});
      const done = manager.withSession({
        signal: session.waiting.signal,
        iosTextConnecting: i18n.t('nfc_des_connecting'),
        onOtherCard: () => {
          become({ phase: 'connecting', ...wanted, hadOtherCard: true });
          tellIos('nfc_des_otherCard');
        },
        getIosTextFailed: () =>
          i18n.t(isCardGone() ? 'cardError_title_senseInterrupted' : 'nfc_title_failed'),
        sessionAction,
        onNfcStateChanged: (state, error) => {
          session.hasReader = state === NfcState.Connecting || state === NfcState.Transceiving;
          if (state === NfcState.Connecting) become({ phase: 'connecting', ...wanted });
          if (state === NfcState.Transceiving) {
            tellIos('tappingCard_des');
            become({ phase: 'working', options });
          }
          // The sheet stays for two seconds, with a check mark above its last text.
          if (state === NfcState.Completed) tellIos('cmm_done');
          if (state === NfcState.Canceled) cancelled = error;
          // Cancelled while it was queued.
          if (session.isCancelled && session.hasReader) void manager.cancelTechnologyRequest();
        },
      });
      await Promise.race([done, givenUp]);
    } finally {
      become(IDLE);
    }
    if (cancelled) throw cancelled;
    await delay(manager.hasSystemSheet ? SHEET_CLOSES_MS.ofSystem : SHEET_CLOSES_MS.own);
    // Callers without an action ignore the result.
    return result as T;
  }

  /** Cancelled by the user: closes the link, whatever the card is doing. */
  cancel = (): void => {
    if (!this.#latest) return;
    this.#latest.isCancelled = true;
    if (this.#latest.hasReader) void NfcManager.getInstance().cancelTechnologyRequest();
    else this.#latest.waiting.abort();
  };

  #become(state: SessionState): void {
    this.#state = state;
    this.#listeners.tell();
  }
}
