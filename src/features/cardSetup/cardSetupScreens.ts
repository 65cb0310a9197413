import type { ComponentType } from 'react';
import { SetupUvoCopyMnemonicFromCardTutorialContainer } from './cardSeed/SetupUvoCopyMnemonicFromCardTutorialContainer';
import { SetupUvoVerifyChecksumOfMnemonicContainer } from './cardSeed/SetupUvoVerifyChecksumOfMnemonicContainer';
import type { CardSetupRoute } from './cardSetupRoutes';
import { SetupUvoSelectCreationMethodContainer } from './choice/SetupUvoSelectCreationMethodContainer';
import { SetupUvoSelectCreationOrRecovery } from './choice/SetupUvoSelectCreationOrRecovery';
import { SetupUvoSelectMnemonicLengthContainer } from './choice/SetupUvoSelectMnemonicLengthContainer';
import { SetupUvoSelectRecoveryMethodContainer } from './choice/SetupUvoSelectRecoveryMethodContainer';
import { FirmwareUpdateScreen } from './firmware/FirmwareUpdateScreen';
import { BlePairingPasswordContainer } from './pairing/BlePairingPasswordContainer';
import { CardLockedScreen } from './pairing/CardLockedScreen';
import { SetupUvoAppGenerateMnemonicContainer } from './phraseSeed/SetupUvoAppGenerateMnemonicContainer';
import { SetupUvoRestoreMnemonicContainer } from './phraseSeed/SetupUvoRestoreMnemonicContainer';
import { BleSearchDeviceContainer } from './search/BleSearchDeviceContainer';
import { SetupUvoSecureRecoveryContainer } from './secureRecovery/SetupUvoSecureRecoveryContainer';
import { SetupUvoSecureRecoveryTutorialContainer } from './secureRecovery/SetupUvoSecureRecoveryTutorialContainer';

/** They come together: who opens one of them needs the next. */
export const cardSetupScreens: Record<CardSetupRoute, ComponentType> = {
  CARD_LOCKED: CardLockedScreen,
  FIRMWARE_UPDATE: FirmwareUpdateScreen,
  SETUP_BLE_SEARCH_DEVICE: BleSearchDeviceContainer,
  SETUP_UVO_APP_GENERATE_MNEMONIC: SetupUvoAppGenerateMnemonicContainer,
  SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL: SetupUvoCopyMnemonicFromCardTutorialContainer,
  SETUP_UVO_PAIRING_PASSWORD: BlePairingPasswordContainer,
  SETUP_UVO_RESTORE_MNEMONIC: SetupUvoRestoreMnemonicContainer,
  SETUP_UVO_SECURE_RECOVERY: SetupUvoSecureRecoveryContainer,
  SETUP_UVO_SECURE_RECOVERY_TUTORIAL: SetupUvoSecureRecoveryTutorialContainer,
  SETUP_UVO_SELECT_CREATION_METHOD: SetupUvoSelectCreationMethodContainer,
  SETUP_UVO_SELECT_CREATION_OR_RECOVERY: SetupUvoSelectCreationOrRecovery,
  SETUP_UVO_SELECT_MNEMONIC_LENGTH: SetupUvoSelectMnemonicLengthContainer,
  SETUP_UVO_SELECT_RECOVERY_METHOD: SetupUvoSelectRecoveryMethodContainer,
  SETUP_UVO_VERIFY_CHECKSUM_OF_MNEMONIC: SetupUvoVerifyChecksumOfMnemonicContainer,
};
