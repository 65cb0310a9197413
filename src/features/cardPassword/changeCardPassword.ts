/** The commands for each card of a set. After an interruption, every step can be repeated. */
import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import { SamePairingPasswordError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { APDUError } from 'card-sdk/error';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { ChangeRoPwdCardActionSteps } from './cardActionSteps';
import {
  type AcceptedCard,
  ChangeRoPwdCardCheckMapper,
  type ChangeRoPwdCardCheckResult,
  type CheckedCardInfo,
} from './cardCheck';

const { requireMainAccountDigest, assertCardPassesCheck, reportEdgeCaseIfExpected } =
  ChangeRoPwdCardActionSteps;

/** Reads the tapped card. Throws if it fails the check, before anything is written. */
async function readFitCard(
  caller: string,
  check: (card: CheckedCardInfo) => ChangeRoPwdCardCheckResult,
  cards: { mainCardId: string; rowCardId?: string },
): Promise<ConnectedCardInfo> {
  let cardInfo: ConnectedCardInfo | undefined;
  try {
    const card = getRoCardService();
    cardInfo = await card.getCardInfo();
    await CardInfoValidator.assertWalletNotInBackupArea(cardInfo, () => card.checkHasBackupData());
    assertCardPassesCheck(cardInfo, { ...cards, check });
    return cardInfo;
  } catch (error) {
    reportEdgeCaseIfExpected(error, caller, cardInfo?.cardId);
    throw error;
  }
}

const accept = ({ cardId, isCardRecognized }: ConnectedCardInfo): AcceptedCard => ({
  cardId,
  needsBackupRewrite: !isCardRecognized,
});

const requireMainCardId = () => requireCurrentCardId(getStore().getState(), 'useChangeRoPwdCheckCardUseCase');

export async function checkMainCard(): Promise<AcceptedCard> {
  const mainCardId = requireMainCardId();
  const check = (card: CheckedCardInfo) => ChangeRoPwdCardCheckMapper.mapMainCard(card, { mainCardId });
  return accept(await readFitCard('checkMainCard', check, { mainCardId }));
}

export async function checkBackupCard(otherBackupCardId: string | undefined): Promise<AcceptedCard> {
  const mainCardId = requireMainCardId();
  const mainAccountDigest = requireMainAccountDigest(mainCardId);
  const check = (card: CheckedCardInfo) =>
    ChangeRoPwdCardCheckMapper.mapBackupCardOnCheckPage(card, {
      mainCardId,
      mainAccountDigest,
      otherBackupCardId,
    });
  return accept(await readFitCard('checkBackupCard', check, { mainCardId }));
}

/**
 * If the card already has this password, an earlier attempt succeeded but its reply was lost. This also
 * unlocks cards that were locked by too many wrong passwords.
 */
async function setPassword(
  { freezeStatus }: ConnectedCardInfo,
  newPassword: string,
  onMayHaveChanged?: () => void,
): Promise<void> {
  const card = getRoCardService();
  if (freezeStatus) await card.switchLockStatus(false);
  try {
    await card.changePairingPassword(newPassword, onMayHaveChanged);
  } catch (error) {
    if (!(error instanceof SamePairingPasswordError)) throw error;
  }
}

interface MainCardChange {
  mainCardId: string;
  newPassword: string;
  /** Backup cards that are reset and get a new copy with the new password. */
  rewrittenCardIds: readonly string[];
  onMainPasswordChanged: () => void;
}

/** Returns the backup data for these cards, by card ID. */
export async function changeMainCard({
  mainCardId,
  newPassword,
  rewrittenCardIds,
  onMainPasswordChanged,
}: MainCardChange): Promise<Record<string, string>> {
  const check = (card: CheckedCardInfo) => ChangeRoPwdCardCheckMapper.mapMainCard(card, { mainCardId });
  const cardInfo = await readFitCard('changeMainCard', check, { mainCardId });
  await setPassword(cardInfo, newPassword, onMainPasswordChanged);
  const packages = await getRoCardService().exportBackupData([...rewrittenCardIds]);
  return Object.fromEntries(rewrittenCardIds.map((cardId, index) => [cardId, packages[index] ?? '']));
}

interface BackupCard {
  mainCardId: string;
  rowCardId: string;
}

export async function changeBackupCard({
  newPassword,
  ...cards
}: BackupCard & { newPassword: string }): Promise<void> {
  const row = { rowCardId: cards.rowCardId, mainAccountDigest: requireMainAccountDigest(cards.mainCardId) };
  const check = (card: CheckedCardInfo) => ChangeRoPwdCardCheckMapper.mapBackupCardOnResetPage(card, row);
  const cardInfo = await readFitCard('changeBackupCard', check, cards);
  await setPassword(cardInfo, newPassword);
}

/** For backup cards that aren't paired with this phone. */
export async function rewriteBackupCard({
  newPassword,
  backupData,
  onWiped,
  ...cards
}: BackupCard & { newPassword: string; backupData: string; onWiped: () => void }): Promise<void> {
  const row = { rowCardId: cards.rowCardId, mainAccountDigest: requireMainAccountDigest(cards.mainCardId) };
  const check = (card: CheckedCardInfo) => ChangeRoPwdCardCheckMapper.mapBackupCardForRewrite(card, row);
  const cardInfo = await readFitCard('rewriteBackupCard', check, cards);
  // Already paired: an earlier attempt has written the copy, maybe with another password.
  if (cardInfo.walletStatus && cardInfo.isCardRecognized) return setPassword(cardInfo, newPassword);
  const card = getRoCardService();
  if (cardInfo.walletStatus || cardInfo.pairStatus) {
    await card.resetCard().catch(error => {
      // If the connection was lost, the card may have been reset.
      if (!(error instanceof APDUError)) onWiped();
      throw error;
    });
  }
  onWiped();
  await card.importBackupData(backupData);
  // Verify the new copy. This also removes the warning about an empty backup card on the home.
  const checkCopy = (copy: CheckedCardInfo) => ChangeRoPwdCardCheckMapper.mapBackupCardOnResetPage(copy, row);
  await readFitCard('rewriteBackupCard', checkCopy, cards);
}
