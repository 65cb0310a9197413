import { hexToBytes } from '@noble/hashes/utils.js';
import { CardHasPairedError, CardHasWalletError, WrongAccountDigestError } from 'card/errors/cardErrors';
import { getRoCardService } from 'card/registry';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { OnboardCardService } from '@/features/cardSetup/onboarding/onboardCardService';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { isPairedWithUs } from './isPairedWithUs';

/** The progress of the primary card. The page keeps it, so that the next tap can continue. */
export enum WalletCreationStep {
  NotStarted,
  DeviceRegistered,
  SeedCreated,
}

export interface WalletCreationInput {
  deviceName: string;
  password: string;
  /** The seeds from a recovery phrase. Without them, the card creates its own. */
  seedsHex?: string | undefined;
  backupCardIds: string[];
  walletCreationStepRef: { current: WalletCreationStep };
}

/** One backup package for each backup card, in the same order. */
export interface WalletCreation {
  exportedBackupData: string[];
}

const SEED_BYTES = 64;
const CARD_SEED_WORDS = 12;

const holdsSeed = ({ accountDigest20 }: ConnectedCardInfo, seedsHex: string): boolean =>
  accountDigest20 === AccountDigestGenerator.fromSeed(hexToBytes(seedsHex).subarray(0, SEED_BYTES));

/** Pairs the primary card with this phone, sets its seed, and exports the packages for the backup cards. */
export async function primaryCardCreateWalletFlow({
  deviceName,
  password,
  seedsHex,
  backupCardIds,
  walletCreationStepRef: step,
}: WalletCreationInput): Promise<WalletCreation> {
  const card = getRoCardService();
  const before = await card.getCardInfo();
  const isOurs = await isPairedWithUs(card, before);
  if (before.walletStatus) {
    const isOfThisSetup = step.current >= WalletCreationStep.DeviceRegistered && isOurs;
    if (!isOfThisSetup || (seedsHex && !holdsSeed(before, seedsHex)))
      throw new CardHasWalletError(before.cardId);
    step.current = WalletCreationStep.SeedCreated;
  } else if (before.pairStatus && !isOurs) {
    throw new CardHasPairedError(before.cardId);
  } else if (!before.pairStatus) {
    // The card was reset in the meantime.
    step.current = WalletCreationStep.NotStarted;
  } else if (step.current === WalletCreationStep.NotStarted) {
    // An earlier attempt may have set a different password than the one that the user has written down since.
    await card.resetCard();
  }

  if (step.current < WalletCreationStep.DeviceRegistered) {
    await card.registerDevice({ appDeviceName: deviceName, password });
    step.current = WalletCreationStep.DeviceRegistered;
  }
  if (step.current < WalletCreationStep.SeedCreated) {
    // Stored before the seed is created, because the response may be lost or the app killed.
    setIsOnlyCopy(before.cardId, !seedsHex);
    if (seedsHex) await card.setSeed(seedsHex);
    else await card.createSeedByCard(CARD_SEED_WORDS);
    step.current = WalletCreationStep.SeedCreated;
  }
  const exportedBackupData = await card.exportBackupData(backupCardIds);
  const cardInfo = await card.getCardInfo();
  OnboardCardService.guardAgainstDefaultDigest(cardInfo);
  // A wrong digest means that the card didn't read the seed correctly.
  if (seedsHex && !holdsSeed(cardInfo, seedsHex)) throw new WrongAccountDigestError();
  getStore().dispatch(setupActions.userSetupRoCardInfoUpdated(cardInfo));
  return { exportedBackupData };
}
