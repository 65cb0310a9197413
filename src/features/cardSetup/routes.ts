/*
 * Lists the pages of the card setup twice: as a type that gives the params of each route, and as
 * functions that load the component. Each import stands inside its function, so a page's module is
 * loaded when it is asked for and not together with this list. A new page needs an entry in both,
 * under the same name.
 */
import { screens } from '@/features/navigation/screens';
import type { CreationMethod, RecoveryMethod } from '@/state/setup';

/** The number of words. */
interface PhraseParams {
  /**
   * A string that the page converts itself, so '12' becomes 12 in
   * SetupUvoAppGenerateMnemonicContainer.
   */
  mnemonicLength: string;
}

export interface CardSetupRoutes {
  /**
   * Undefined stands for a route without params. This page takes the ID of its card from the setup
   * state instead.
   */
  CARD_LOCKED: undefined;
  SETUP_BLE_SEARCH_DEVICE: undefined;
  SETUP_UVO_APP_GENERATE_MNEMONIC: PhraseParams;
  SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL: PhraseParams;
  /** Whether the card has a wallet. */
  SETUP_UVO_PAIRING_PASSWORD: { walletStatus: boolean };
  /**
   * Takes no length, unlike the page that creates a phrase, since the user types a phrase that
   * exists already.
   */
  SETUP_UVO_RESTORE_MNEMONIC: undefined;
  SETUP_UVO_SECURE_RECOVERY: PhraseParams;
  SETUP_UVO_SECURE_RECOVERY_TUTORIAL: PhraseParams;
  SETUP_UVO_SELECT_CREATION_METHOD: undefined;
  SETUP_UVO_SELECT_CREATION_OR_RECOVERY: undefined;
  SETUP_UVO_SELECT_MNEMONIC_LENGTH: {
    /**
     * Of the recovery methods, this one alone may ask for a length here; the type refuses the
     * others when compiling.
     */
    importMethod: CreationMethod | typeof RecoveryMethod.WithSecureRecovery;
  };
  SETUP_UVO_SELECT_RECOVERY_METHOD: undefined;
  SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC: PhraseParams;
}

/**
 * The type argument ties the loaders to the routes above, so the names have to agree.
 */
export const cardSetupScreens = screens<CardSetupRoutes>({
  // The import gives the whole module, of which the loader returns the one component by its name.
  // Renaming a component therefore means a change here as well.
  CARD_LOCKED: async () => (await import('./pairing/CardLockedScreen')).CardLockedScreen,
  SETUP_BLE_SEARCH_DEVICE: async () =>
    (await import('./search/BleSearchDeviceContainer')).BleSearchDeviceContainer,
  SETUP_UVO_APP_GENERATE_MNEMONIC: async () =>
    (await import('./phraseSeed/SetupUvoAppGenerateMnemonicContainer')).SetupUvoAppGenerateMnemonicContainer,
  SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL: async () =>
    (await import('./cardSeed/SetupUvoCopyMnemonicFromCardTutorialContainer'))
      .SetupUvoCopyMnemonicFromCardTutorialContainer,
  SETUP_UVO_PAIRING_PASSWORD: async () =>
    (await import('./pairing/BlePairingPasswordContainer')).BlePairingPasswordContainer,
  SETUP_UVO_RESTORE_MNEMONIC: async () =>
    (await import('./phraseSeed/SetupUvoRestoreMnemonicContainer')).SetupUvoRestoreMnemonicContainer,
  SETUP_UVO_SECURE_RECOVERY: async () =>
    (await import('./secureRecovery/SetupUvoSecureRecoveryContainer')).SetupUvoSecureRecoveryContainer,
  SETUP_UVO_SECURE_RECOVERY_TUTORIAL: async () =>
    (await import('./secureRecovery/SetupUvoSecureRecoveryTutorialContainer'))
      .SetupUvoSecureRecoveryTutorialContainer,
  SETUP_UVO_SELECT_CREATION_METHOD: async () =>
    (await import('./choice/SetupUvoSelectCreationMethodContainer')).SetupUvoSelectCreationMethodContainer,
  SETUP_UVO_SELECT_CREATION_OR_RECOVERY: async () =>
    (await import('./choice/SetupUvoSelectCreationOrRecovery')).SetupUvoSelectCreationOrRecovery,
  SETUP_UVO_SELECT_MNEMONIC_LENGTH: async () =>
    (await import('./choice/SetupUvoSelectMnemonicLengthContainer')).SetupUvoSelectMnemonicLengthContainer,
  SETUP_UVO_SELECT_RECOVERY_METHOD: async () =>
    (await import('./choice/SetupUvoSelectRecoveryMethodContainer')).SetupUvoSelectRecoveryMethodContainer,
  SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC: async () =>
    (await import('./cardSeed/SetupUvoVerifyChecksumOfMnemonicContainer'))
      .SetupUvoVerifyChecksumOfMnemonicContainer,
});
