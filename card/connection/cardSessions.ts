/**
 * What a screen sees of a way to cards, whichever link they speak: it runs actions, shows how it goes, and can be given
 * up. There is one session at a time.
 */
import type { TextKey } from '@/ui/i18n/translations';
import type { Subscribe } from '@/utils/listeners';

export interface CardCommandOptions {
  /** The card; the current one when absent. */
  cardId?: string | undefined;
  bleDeviceId?: string | undefined;
  /** Skips the card checks: a card in set-up has no wallet yet. */
  skipVerify?: boolean | undefined;
  disconnectBleCardWhenDone?: boolean | undefined;
  /** Asks the person to press the card's button while the action runs. */
  hintPressingCard?: boolean | undefined;
  hintPressingCardTitleKey?: TextKey | undefined;
  hintPressingCardDescriptionKey?: TextKey | undefined;
  /** The card that must be held to the phone; any when absent. */
  nfcCardId?: string | undefined;
  /** Any card of this one's set will do. Named where the phone has wallets of several sets. */
  setOfCardId?: string | undefined;
  /** The action checks the card's ID itself. */
  skipVerifyNfcCardId?: boolean | undefined;
  /** A card that is to get new firmware may have none, and may be unable to tell its ID. */
  ignoreCardNoAppletError?: boolean | undefined;
  ignoreCardIdReadError?: boolean | undefined;
}

export type SessionState =
  | { phase: 'idle' }
  /** Queued behind another session. */
  | { phase: 'waiting' }
  /** A card that is being set up over NFC tells its ID only once it is there. */
  | { phase: 'connecting'; cardId?: string; setOfCardId?: string | undefined }
  | { phase: 'working'; options: CardCommandOptions };

/** Runs an action on the card; without one it only connects. Fails as the connection or the action fails. */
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
 * Whether the person wants the same action once more. Absent where that isn't asked. Until it is answered, the caller
 * still waits for its result.
 */
export type RetryAnswer = Promise<boolean> | undefined;

/** Shows a failure to the person, before the caller hears of it. */
export type PresentFailure = (failure: unknown, options: CardCommandOptions) => RetryAnswer;
