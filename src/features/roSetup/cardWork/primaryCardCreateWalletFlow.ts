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

/** How far the primary card is. The page keeps it: another tap goes on where the last one was cut off. */
export enum WalletCreationStep {
  NotStarted,
  DeviceRegistered,
  SeedCreated,
}

export interface WalletCreationInput {
  deviceName: string;
  password: string;
  /** The seeds of a phrase; without them the card makes its own. */
  seedsHex?: string | undefined;
  backupCardIds: string[];
  walletCreationStepRef: { current: WalletCreationStep };
}

/** A backup package for each backup card, in their order. */
export interface WalletCreation {
  exportedBackupData: string[];
}

const SEED_BYTES = 64;
const CARD_SEED_WORDS = 12;

const holdsSeed = ({ accountDigest20 }: ConnectedCardInfo, seedsHex: string): boolean =>
  accountDigest20 === AccountDigestGenerator.fromSeed(hexToBytes(seedsHex).subarray(0, SEED_BYTES));

/** Pairs the primary card with this phone, gives it its seed, and takes what its backup cards will get. */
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
    // Somebody has reset it meanwhile.
    step.current = WalletCreationStep.NotStarted;
  } else if (step.current === WalletCreationStep.NotStarted) {
    // An earlier attempt may have set another password than the one that was written down since.
    await card.resetCard();
  }

  if (step.current < WalletCreationStep.DeviceRegistered) {
    await card.registerDevice({ appDeviceName: deviceName, password });
    step.current = WalletCreationStep.DeviceRegistered;
  }
  if (step.current < WalletCreationStep.SeedCreated) {
    // Stored before the seed is made: the reply may be lost, or the app killed.
    setIsOnlyCopy(before.cardId, !seedsHex);
    if (seedsHex) await card.setSeed(seedsHex);
    else await card.createSeedByCard(CARD_SEED_WORDS);
    step.current = WalletCreationStep.SeedCreated;
  }
  const exportedBackupData = await card.exportBackupData(backupCardIds);
  const cardInfo = await card.getCardInfo();
  OnboardCardService.guardAgainstDefaultDigest(cardInfo);
  // A wrong digest means that the card couldn't read the seed.
  if (seedsHex && !holdsSeed(cardInfo, seedsHex)) throw new WrongAccountDigestError();
  getStore().dispatch(setupActions.userSetupRoCardInfoUpdated(cardInfo));
  return { exportedBackupData };
}
