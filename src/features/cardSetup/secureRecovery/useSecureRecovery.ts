import { CardHasNoWalletError, CardHasWalletError, InitMcuSetSeedError } from 'card/errors/cardErrors';
import { getCardServiceByCardId } from 'card/registry';
import type { CardService } from 'card/services/cardService';
import { bleQueue } from 'card/sessionQueue';
import { type RefObject, useRef, useState } from 'react';
import { requiredSetupUvoInfo } from '@/state/setup';
import { getStore } from '@/state/store';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { delay } from '@/utils/delay';
import { useIsMountedRef, useMountEffect, useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { NUMERIC_MNEMONIC_WORD_LENGTH } from '../cardSeed/isPossibleChecksum';
import { requireEmptyCard } from '../emptyCard/requireEmptyCard';
import { type ExecuteRef, useCardStep } from '../useCardStep';
import { SecureRecoveryStatus, toSecureRecoveryStatus } from './secureRecoveryStatus';

/** The card's status word for an invalid recovery phrase. */
const INVALID_PHRASE = '7030';
/** Let one alert close before the next one opens. */
const BETWEEN_ALERTS_MS = 500;

/** The card has lost the entry, because it was switched off. */
export class EntryLostError extends Error {
  override readonly name = 'EntryLostError';
}

const isWordCount = (count: number): count is 12 | 18 | 24 => [12, 18, 24].includes(count);

const requireEntry = (isAccepted: boolean) => {
  if (!isAccepted) throw new EntryLostError();
};

interface Needs {
  executeRef: ExecuteRef;
  addHardwareDefaultCoinsRef: RefObject<() => Promise<void>>;
  showConfirmWithCard: (isVisible: boolean) => void;
  showInvalidPhrase: (retry: () => void) => void;
  /** Called when a step fails. `resume` repeats it. */
  onFailure: (error: unknown) => void;
}

/**
 * Enters a recovery phrase on the card. The phone only sends which of ten blank boxes was pressed and never
 * knows the digits. Don't log the positions: together they could reveal the phrase.
 */
export function useSecureRecovery(wordLength: number, needs: Needs) {
  const { t } = useTranslation();
  const runStep = useCardStep(needs.executeRef);
  const isMounted = useIsMountedRef();
  const [wordCount, setWordCount] = useState(0);
  const [digitCount, setDigitCount] = useState(0);
  const [running, setRunning] = useState(0);
  const [isConfirming, setIsConfirming] = useState(false);
  const isPolling = useRef(false);
  const pollingEnd = useRef<Promise<unknown>>(Promise.resolve());
  const unfinished = useRef<() => Promise<void>>(undefined);
  const isSeedMade = useRef(false);

  /** Runs a step and remembers it for a retry. */
  const attempt = async (step: () => Promise<void>) => {
    unfinished.current = step;
    setRunning(count => count + 1);
    try {
      await step();
    } catch (error) {
      console.log('useSecureRecovery >>> a step failed: ', (error as Error).name);
      if (error instanceof EntryLostError || error instanceof CardHasNoWalletError) {
        unfinished.current = startSecureRecovery;
      }
      if (isMounted.current) needs.onFailure(error);
    } finally {
      setRunning(count => count - 1);
    }
  };

  const startSecureRecovery = async () => {
    if (!isWordCount(wordLength)) {
      throw new Error(
        `useStartAndStopSecureRecoveryUseCase >> mnemonicLength must be 12, 18 or 24. mnemonicLength=${wordLength}`,
      );
    }
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    await runStep(async card => {
      await requireEmptyCard(card, cardId);
      // The card only refuses if it already has a wallet.
      if (!(await card.initSecureRecovery(wordLength))) throw new CardHasWalletError();
    });
    setWordCount(0);
    setDigitCount(0);
  };

  const forgetWord = async () => {
    requireEntry(await runStep(card => card.cancelSecureRecovery('00')));
    setDigitCount(0);
  };

  const queryStatus = () =>
    runStep(async card => toSecureRecoveryStatus(await card.getSecureRecoveryStatus()), { isQuiet: true });

  const startPollingRecoveryStatus = async (): Promise<SecureRecoveryStatus> => {
    isPolling.current = true;
    let status: SecureRecoveryStatus = SecureRecoveryStatus.WaitingForButtonPress;
    while (isPolling.current && status === SecureRecoveryStatus.WaitingForButtonPress) {
      status = await queryStatus();
    }
    isPolling.current = false;
    return status;
  };

  const takeWord = async () => {
    const confirmed = wordCount + 1;
    setDigitCount(0);
    setWordCount(confirmed);
    if (confirmed === wordLength) await attempt(makeSeed);
  };

  const confirmWord = async () => {
    needs.showConfirmWithCard(true);
    setIsConfirming(true);
    const polling = startPollingRecoveryStatus();
    pollingEnd.current = polling.catch(() => {});
    const status = await polling.finally(() => {
      needs.showConfirmWithCard(false);
      setIsConfirming(false);
    });
    if (status === SecureRecoveryStatus.Error) throw new EntryLostError();
    if (status === SecureRecoveryStatus.ButtonPressed) await takeWord();
    if (status === SecureRecoveryStatus.InvalidSeedPhrase) {
      await delay(BETWEEN_ALERTS_MS);
      needs.showInvalidPhrase(() => void attempt(forgetWord));
    }
  };

  /** After a tap whose reply was lost. The card may have accepted the word if it was the last digit. */
  const resumeWord = async () => {
    const isLast = digitCount === NUMERIC_MNEMONIC_WORD_LENGTH - 1;
    if (isLast && (await queryStatus()) === SecureRecoveryStatus.ButtonPressed) await takeWord();
    else await forgetWord();
  };

  const sendDigitIndex = async (position: number) => {
    unfinished.current = resumeWord;
    requireEntry(await runStep(card => card.setSecureRecoveryIdx(position), { isQuiet: true }));
    setDigitCount(digitCount + 1);
    if (digitCount + 1 === NUMERIC_MNEMONIC_WORD_LENGTH) await attempt(confirmWord);
  };

  const makeSeedOnCard = async (card: CardService) => {
    const answer = await card.initMcuSetSeed();
    if (answer === INVALID_PHRASE) throw new InitMcuSetSeedError();
    isSeedMade.current = true;
    await needs.addHardwareDefaultCoinsRef.current();
  };

  const makeSeed = async () => {
    try {
      await runStep(makeSeedOnCard, { loadingTitle: t('cmm_recoverWallet') });
    } catch (error) {
      if (!(error instanceof InitMcuSetSeedError)) throw error;
      needs.showInvalidPhrase(() => void attempt(startSecureRecovery));
    }
  };

  const stopSecureRecovery = () => {
    // Another screen may have the card by now. Without its connection, the card has forgotten the entry.
    if (bleQueue.isInSession) return;
    const { cardId } = requiredSetupUvoInfo(getStore().getState());
    getCardServiceByCardId(cardId)
      .cancelSecureRecovery('01')
      .catch(error =>
        console.log('useStartAndStopSecureRecoveryUseCase >> cancelSecureRecovery error: ', error),
      );
  };

  // The card's digits move after each press, so the second one of a double tap would enter a digit that nobody chose.
  const pressBox = useThrottle(
    (position: number) => void attempt(() => sendDigitIndex(position)),
    ON_CLICK_THROTTLE_MS,
  );

  useMountEffect(() => void attempt(startSecureRecovery));
  useUnmountEffect(() => {
    isPolling.current = false;
    if (!isSeedMade.current) stopSecureRecovery();
  });

  return {
    wordCount,
    digitCount,
    /** The boxes are disabled. */
    isBusy: running > 0,
    /** The user must confirm with the card's button. */
    isConfirming,
    canCancelRound: digitCount > 0 && (isConfirming || !running),
    pressBox,
    /** Clears the current word, even while the card waits for its confirmation. */
    async cancelThisRound() {
      isPolling.current = false;
      await pollingEnd.current;
      await attempt(forgetWord);
    },
    resume() {
      if (unfinished.current) void attempt(unfinished.current);
    },
  };
}
