/** The progress of setting up a card or the software wallet. Contains no secrets. */
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { named } from '@/utils/names';
import { ObjectUtils } from '@/utils/objects';
import { fieldsOf, readerOf } from './hooks';
import type { RootState } from './store';

/**
 * Each list gives an object for the code and, through `keyof typeof`, a union of the same names as
 * its type. A name added to the list is therefore in both.
 */
export const OnboardMethod = named([
  'AppGenerateSeed',
  'CardGenerateSeed',
  'RecoverWithMnemonic',
  'RecoverWithPassword',
  'RecoverWithoutPassword',
  'RecoverWithSecureRecovery',
  'RepairCard',
  'ChangePrimaryCard',
]);
export type OnboardMethod = keyof typeof OnboardMethod;

export const OnboardingSource = named(['Onboarding', 'GuestService']);
export type OnboardingSource = keyof typeof OnboardingSource;

export const PrimaryBackupCardType = named(['Primary', 'Backup1', 'Backup2']);
export type PrimaryBackupCardType = keyof typeof PrimaryBackupCardType;

/**
 * Both names also occur in `OnboardMethod`, so these values fit that type too.
 */
export const CreationMethod = named(['AppGenerateSeed', 'CardGenerateSeed']);
export type CreationMethod = keyof typeof CreationMethod;

/**
 * These names lack the "Recover" at the start, so they don't fit `OnboardMethod` and have to be
 * mapped. RecoverWithoutPassword has no counterpart here.
 */
export const RecoveryMethod = named(['WithMnemonic', 'WithPassword', 'WithSecureRecovery']);
export type RecoveryMethod = keyof typeof RecoveryMethod;

export const RepairStatus = named(['Started', 'Succeeded']);
export type RepairStatus = keyof typeof RepairStatus;

export const RepairResult = named(['Repaired', 'AlreadyPaired', 'Restored']);
export type RepairResult = keyof typeof RepairResult;

/**
 * Both fields are required. A repair knows only the card ID and therefore doesn't use this type
 * for its own record.
 */
export interface BleCard {
  cardId: string;
  bleDeviceId: string;
}

/**
 * Filled step by step, with one action for each field, so a reader can meet it half complete.
 */
export interface SetupRoInfo {
  /**
   * Choosing one way doesn't clear the method stored for the other, so a method alone doesn't tell
   * which way was chosen.
   */
  creationOrRecovery?: 'creation' | 'recovery';
  creationMethod?: CreationMethod;
  recoveryMethod?: RecoveryMethod;
  /**
   * A card that hasn't been activated has no entry. The primary card is in the same map as the
   * backups.
   */
  activatedCardIdMap: Partial<Record<PrimaryBackupCardType, string>>;
  /** The card's state after it got its wallet. */
  activatedCardInfo?: ConnectedCardInfo;
  /** Two lists in the same order: the first entry of each is for the first backup card. */
  scannedBackupData: { backupCardIds: string[]; exportedBackupData: string[] };
}

export interface RepairInfo {
  cardId: string;
  status: RepairStatus;
  /**
   * Set together with the status Succeeded, and missing before that.
   */
  result?: RepairResult;
}

interface SetupState {
  onboardMethod?: OnboardMethod;
  onboardingSource?: OnboardingSource;
  isUserSkippedOnboarding: boolean;
  /** The keychain has a recovery phrase, but no wallet is set up with it. */
  hasKeptWallet: boolean;
  /**
   * No reducer here clears it. It stays until another card is paired, even when a repair has begun
   * since.
   */
  setupUvoInfo?: BleCard;
  setupRoInfo: SetupRoInfo;
  repairInfo?: RepairInfo;
}

/**
 * Used for the start and again for clearing. Reducers change drafts, not this object, so it stays
 * empty.
 */
const emptyRoInfo: SetupRoInfo = {
  activatedCardIdMap: {},
  scannedBackupData: { backupCardIds: [], exportedBackupData: [] },
};

const initialState: SetupState = {
  isUserSkippedOnboarding: false,
  hasKeptWallet: false,
  setupRoInfo: emptyRoInfo,
};

const setupSlice = createSlice({
  name: 'setup',
  initialState,
  reducers: {
    /** Undefined when the set-up has finished or was cancelled. */
    userSelectedOnboardMethod(state, { payload }: PayloadAction<OnboardMethod | undefined>) {
      state.onboardMethod = payload;
    },
    userSetupOnboardingSource(state, { payload }: PayloadAction<OnboardingSource>) {
      state.onboardingSource = payload;
    },
    userSkippedOnboarding(state) {
      // Goes one way: no reducer here sets it back to false.
      state.isUserSkippedOnboarding = true;
    },
    keptWalletChanged(state, { payload }: PayloadAction<boolean>) {
      state.hasKeptWallet = payload;
    },
    userPairedBleCard(state, { payload }: PayloadAction<BleCard>) {
      state.setupUvoInfo = payload;
    },
    userSetupRoSelectedCreationOrRecovery(state, { payload }: PayloadAction<'creation' | 'recovery'>) {
      state.setupRoInfo.creationOrRecovery = payload;
    },
    userSetupRoSelectedCreationMethod(state, { payload }: PayloadAction<CreationMethod>) {
      state.setupRoInfo.creationMethod = payload;
    },
    userSetupRoSelectedRecoveryMethod(state, { payload }: PayloadAction<RecoveryMethod>) {
      state.setupRoInfo.recoveryMethod = payload;
    },
    userSetupRoCardInfoUpdated(state, { payload }: PayloadAction<ConnectedCardInfo>) {
      state.setupRoInfo.activatedCardInfo = payload;
    },
    userSetupRoCardsActivated(state, { payload }: PayloadAction<SetupRoInfo['activatedCardIdMap']>) {
      // Replaces the whole map: after { Primary } and then { Backup2 }, only Backup2 is left. The
      // caller has to pass all activated cards each time.
      state.setupRoInfo.activatedCardIdMap = payload;
    },
    userSetupRoBackupScanned(state, { payload }: PayloadAction<SetupRoInfo['scannedBackupData']>) {
      // Both lists are replaced in one step, so that an ID and its data keep the same index.
      state.setupRoInfo.scannedBackupData = payload;
    },
    /**
     * Called when the set-up has finished or was cancelled, so that no copy of the wallet stays, although it's
     * encrypted.
     */
    userSetupRoBackupCleared(state) {
      // Only the scanned data goes. The activated card IDs, the card's state and the chosen
      // methods stay.
      state.setupRoInfo.scannedBackupData = emptyRoInfo.scannedBackupData;
    },
    repairStarted(state, { payload }: PayloadAction<{ cardId: string }>) {
      // A new object, so the result of an earlier repair doesn't carry over to this card.
      state.repairInfo = { cardId: payload.cardId, status: RepairStatus.Started };
    },
    repairSucceeded(state, { payload }: PayloadAction<RepairResult>) {
      // A success that comes after `repairCleared` is dropped, as there is no card ID to go with
      // it. Otherwise the ID is kept and only status and result change.
      if (state.repairInfo)
        Object.assign(state.repairInfo, { status: RepairStatus.Succeeded, result: payload });
    },
    repairCleared(state) {
      state.repairInfo = undefined;
    },
  },
});

export const setupActions = setupSlice.actions;
export const setupReducer = setupSlice.reducer;

/**
 * Makes a selector that takes the root state and returns one field of this slice.
 */
const field = fieldsOf('setup');

export const selectOnboardMethod = field('onboardMethod');
export const selectSetupUvoInfo = field('setupUvoInfo');
export const selectSetupRoInfo = field('setupRoInfo');
export const selectRepairInfo = field('repairInfo');
export const selectOnboardingSource = field('onboardingSource');
export const selectIsUserSkippedOnboarding = field('isUserSkippedOnboarding');
const selectHasKeptWallet = field('hasKeptWallet');

/**
 * For steps that come after `userPairedBleCard`. Before that it throws, so callers get a card and
 * never undefined.
 */
export const requiredSetupUvoInfo = (state: RootState): BleCard =>
  ObjectUtils.checkNotNil(selectSetupUvoInfo(state), 'requiredSetupUvoInfo >>> no setupUvoInfo');

/**
 * Throws until `userSetupRoCardInfoUpdated` has stored the card's state.
 */
export const requiredSetupRoActivatedCardInfo = (state: RootState): ConnectedCardInfo =>
  ObjectUtils.checkNotNil(
    selectSetupRoInfo(state).activatedCardInfo,
    'requiredSetupRoActivatedCardInfo >>> no activatedCardInfo',
  );

/** The card that the pairing screens connect to. A repair only has the card ID. */
export function requireBleRegisterTarget(state: RootState): Partial<BleCard> & { cardId: string } {
  // The method decides, not which record exists, because the card paired earlier may still be
  // stored. With QDU1 paired and a repair started for QDU2, the result is { cardId: 'QDU2' }.
  if (selectOnboardMethod(state) !== OnboardMethod.RepairCard) return requiredSetupUvoInfo(state);
  const { cardId } = ObjectUtils.checkNotNil(
    selectRepairInfo(state),
    'requireBleRegisterTarget >>> no repairInfo',
  );
  // Leaves out the status and result of the repair, which aren't part of the target.
  return { cardId };
}

/** A new seed: nobody can have paid to this wallet yet. */
export const selectIsNewSeed = (state: RootState): boolean =>
  ([OnboardMethod.AppGenerateSeed, OnboardMethod.CardGenerateSeed] as unknown[]).includes(
    selectOnboardMethod(state),
  );

const selectActivatedCardIds = (state: RootState) => selectSetupRoInfo(state).activatedCardIdMap;

/**
 * `filter` makes a new array at each run, so the selector is memoized: the list keeps its
 * reference until the map is replaced. Backup1 comes first if it exists. With only Backup2 the
 * list is ['QDR2'], so a position doesn't tell which backup card it is.
 */
const selectActivatedBackupCardIds = createSelector([selectActivatedCardIds], ({ Backup1, Backup2 }) =>
  [Backup1, Backup2].filter(cardId => cardId !== undefined),
);

export const useSetupRoInfo = readerOf(selectSetupRoInfo);
export const useSetupUvoInfo = readerOf(selectSetupUvoInfo);
export const useRepairInfo = readerOf(selectRepairInfo);
export const useIsRepair = readerOf(state => selectOnboardMethod(state) === OnboardMethod.RepairCard);
export const useIsUserSkippedOnboarding = readerOf(selectIsUserSkippedOnboarding);
export const useHasKeptWallet = readerOf(selectHasKeptWallet);
export const useScannedBackupData = readerOf(state => selectSetupRoInfo(state).scannedBackupData);
/**
 * Undefined until a map with a primary card was stored.
 */
export const useActivatedPrimaryCardId = readerOf(state => selectActivatedCardIds(state).Primary);
export const useActivatedBackupCardIds = readerOf(selectActivatedBackupCardIds);
/**
 * Counts the backups only: with just the primary card activated, this is false.
 */
export const useHasActivatedBackupCards = readerOf(state => selectActivatedBackupCardIds(state).length > 0);
