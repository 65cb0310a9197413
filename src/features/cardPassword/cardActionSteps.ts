/*
 * Holds the steps around a card check: finding the digest that backup cards are compared with,
 * turning a failed check into an error, and choosing which errors are reported. The check itself
 * is passed in as a function, so the same steps serve primary and backup cards.
 */
import { PrimaryCardUnknownError } from 'card/errors/cardErrors';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getCardRepository } from '@/database/cards/cardRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import {
  ChangeRoPwdCardCheckError,
  ChangeRoPwdCardCheckResult,
  ChangeRoPwdSeVersionUnreadableError,
  type CheckedCardInfo,
} from './cardCheck';

interface Check {
  check: (card: CheckedCardInfo) => ChangeRoPwdCardCheckResult;
  mainCardId: string;
  rowCardId?: string | undefined;
}

/** Unexpected results, which are reported. The others only mean that the user tapped a wrong card. */
const EDGE_CASES: readonly ChangeRoPwdCardCheckResult[] = ['NoWallet', 'NotPaired', 'PrivateKeyMismatch'];

export const ChangeRoPwdCardActionSteps = {
  // The digest comes from the database, so a backup card can be compared without tapping the
  // primary one again. A missing record and an empty digest both throw.
  requireMainAccountDigest(mainCardId: string): string {
    const digest = getCardRepository().findOneById(mainCardId)?.accountDigest;
    if (!digest) throw new PrimaryCardUnknownError();
    return digest;
  },

  assertCardPassesCheck(scannedCard: ConnectedCardInfo, { check, ...cards }: Check): void {
    const checkResult = check(scannedCard);
    if (checkResult === ChangeRoPwdCardCheckResult.Pass) return;
    // The IDs travel with the error, because the message texts are given the expected card's ID.
    throw new ChangeRoPwdCardCheckError({ ...cards, checkResult, scannedCard });
  },

  reportEdgeCaseIfExpected(error: unknown, caller: string, cardId: string | undefined): void {
    const isExpected =
      error instanceof ChangeRoPwdSeVersionUnreadableError ||
      (error instanceof ChangeRoPwdCardCheckError && EDGE_CASES.includes(error.checkResult));
    if (isExpected) {
      SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller, tags: { cardId } });
    }
  },
};
