/** What screens need to use a card, over Bluetooth LE or NFC. There is one session at a time. */
import type { CoinType } from '@/coins/coinType.table';
import type { TextKey } from '@/ui/i18n/translations';
import type { Subscribe } from '@/utils/listeners';

export interface CardCommandOptions {
  /** Whose wallet it is for: the open one by default. Of a set, any card will do. */
  cardId?: string | undefined;
  bleDeviceId?: string | undefined;
  /** Skips the checks, because a card that is being set up has no wallet yet. */
  skipVerify?: boolean | undefined;
  disconnectBleCardWhenDone?: boolean | undefined;
  /**
   * Another card with the same wallet will do as well, if it knows these coins: somebody who waits for the one is told of
   * the other. By default, it is meant for this very card.
   */
  copiesFor?: readonly CoinType[] | undefined;
  /** Asks the user to press the card's button while the action runs. */
  hintPressingCard?: boolean | undefined;
  hintPressingCardTitleKey?: TextKey | undefined;
  hintPressingCardDescriptionKey?: TextKey | undefined;
  /** The card that must be held to the phone. By default, any card. */
  nfcCardId?: string | undefined;
  /** The action checks the card's ID itself. */
  skipVerifyNfcCardId?: boolean | undefined;
  /** For firmware updates: the card may have no firmware, and then can't return its ID. */
  ignoreCardNoAppletError?: boolean | undefined;
  ignoreCardIdReadError?: boolean | undefined;
}

export type SessionState =
  | { phase: 'idle' }
  /** Queued behind another session. */
  | { phase: 'waiting' }
  /** For a new card over NFC, the ID is unknown until it is connected. */
  | {
      phase: 'connecting';
      cardId?: string;
      copiesFor?: readonly CoinType[] | undefined;
      /** Any card of this one's set will do. */
      setOfCardId?: string | undefined;
      /** Another card was held to the phone, or the right one too briefly. */
      hadOtherCard?: boolean;
    }
  | { phase: 'working'; options: CardCommandOptions };

/**
 * Runs an action on the card, or only connects it if there is no action. Rejects if the connection or the action fails.
 */
export type ExecuteCardCommands = <T = void>(
  action?: () => Promise<T>,
  options?: CardCommandOptions,
) => Promise<T>;

export interface CardSessions {
  execute: ExecuteCardCommands;
  /** Cancels the running session and closes the link. */
  cancel(): void;
  getState(): SessionState;
  subscribe: Subscribe;
}

/**
 * Whether the user wants to repeat the action. Undefined if there is no such choice. The caller waits for its result
 * until the user has decided.
 */
export type RetryAnswer = Promise<boolean> | undefined;

/** Shows an error to the user before the caller gets it. */
export type PresentFailure = (failure: unknown, options: CardCommandOptions) => RetryAnswer;
