/** Card errors that screens react to. Match them by class, not by message. */
import type { CoinType } from '@/coins/coinType.table';

/** The card's main applet cannot be selected: it needs new firmware. */
export class CardNoAppletError extends Error {
  override readonly name = 'CardNoAppletError';
}

export class CardHasNoWalletError extends Error {
  override readonly name = 'CardHasNoWalletError';
  constructor(readonly connectingCardId: string) {
    super(`Card ${connectingCardId} holds no wallet`);
  }
}

/** The card has a wallet but isn't paired with this app. */
export class DeviceChangedError extends Error {
  override readonly name = 'DeviceChangedError';
  constructor(
    readonly connectingCardId: string,
    /** The card was set up again, so its keys belong to another wallet than the one on screen. */
    readonly hasOtherWallet = false,
  ) {
    super(`Card ${connectingCardId} does not know this application`);
  }
}

/** An interrupted update: the wallet is in the backup area, and the main area is empty. */
export class CardWalletInBackupAreaError extends Error {
  override readonly name = 'CardWalletInBackupAreaError';
  constructor(readonly connectingCardId: string) {
    super(`The wallet of card ${connectingCardId} lies in its backup area`);
  }
}

export class NotSpecifiedCardIdError extends Error {
  override readonly name = 'NotSpecifiedCardIdError';
  constructor(readonly specifiedCardId: string) {
    super(`This is not card ${specifiedCardId}`);
  }
}

/** The scanned card isn't a Ro card, or its firmware is too old for this app. */
export class InvalidCardError extends Error {
  override readonly name = 'InvalidCardError';
}

/** The card refuses new pairings. */
export class CardIsLockedError extends Error {
  override readonly name = 'CardIsLockedError';
}

export class SamePairingPasswordError extends Error {
  override readonly name = 'SamePairingPasswordError';
}

/** The card's backup area contains data that must be restored first. */
export class CardRegisterBackupPendingError extends Error {
  override readonly name = 'CardRegisterBackupPendingError';
}

export class UserCancelError extends Error {
  override readonly name = 'UserCancelError';
}

export class BluetoothPoweredOffError extends Error {
  override readonly name = 'BluetoothPoweredOffError';
}

export class NfcPoweredOffError extends Error {
  override readonly name = 'NfcPoweredOffError';
}

/** The phone has no NFC reader. */
export class NfcMissingError extends Error {
  override readonly name = 'NfcMissingError';
}

export class ConnectCardFailedError extends Error {
  override readonly name = 'ConnectCardFailedError';
}

/** An error of our own Bluetooth LE service, with the same codes as the library's errors. */
export class RNBleError extends Error {
  override readonly name = 'RNBleError';
  constructor(
    readonly errorCode: number,
    message: string,
  ) {
    super(message);
  }
}

export class FirmwareUpdateFailError extends Error {
  override readonly name: string = 'FirmwareUpdateFailError';
}

export class RecoverBackupDataFailError extends FirmwareUpdateFailError {
  override readonly name = 'RecoverBackupDataFailError';
  constructor(readonly originalError: unknown) {
    super(`RecoverBackupDataFailError >>> ${originalError}`);
  }
}

/** Another card was held to the phone than the one to update. */
export class FirmwareUpdateFailCheckCardIdError extends Error {
  override readonly name = 'FirmwareUpdateFailCheckCardIdError';
}

export class RederiveAddressFailError extends Error {
  override readonly name = 'RederiveAddressFailError';
  constructor(readonly failedCoinTypes: CoinType[]) {
    super(`RederiveAddressFailError >>> failedCoinTypes=${failedCoinTypes.join(',')}`);
  }
}

// Errors of the screens that set up and manage cards.

/** An empty card was expected. Contains the card's ID, so that only this card can be reset. */
class CardInUseError extends Error {
  constructor(
    readonly connectingCardId?: string,
    /** The card on this phone that it is a backup of, if any. */
    readonly copiedCardId?: string,
  ) {
    super(`Card ${connectingCardId ?? ''} is in use`);
  }
}

export class CardHasPairedError extends CardInUseError {
  override readonly name = 'CardHasPairedError';
}

export class CardHasWalletError extends CardInUseError {
  override readonly name = 'CardHasWalletError';
}

export class WrongPasswordErorr extends Error {
  override readonly name = 'WrongPasswordErorr';
  constructor(
    /** Pairing attempts left. */
    readonly remainingTimes: number,
  ) {
    super(`Wrong pairing password, ${remainingTimes} attempts left`);
  }
}

/** The card can't be paired with more phones. */
export class CardPairingsFullError extends Error {
  override readonly name = 'CardPairingsFullError';
}

export class CardHasNoWalletWhenEnablingCardError extends Error {
  override readonly name = 'CardHasNoWalletWhenEnablingCardError';
}

export class CardAlreadyOnboardedError extends Error {
  override readonly name = 'CardAlreadyOnboardedError';
  constructor(
    readonly scannedCardId: string,
    /** The card was reset, and only this phone still shows its wallet. */
    readonly isCardEmpty = false,
  ) {
    super(`Card ${scannedCardId} is set up already`);
  }
}

/** The card did its part, but this phone has no room for the wallet. */
export class WalletNotStoredError extends Error {
  override readonly name = 'WalletNotStoredError';
}

export class CardHasJustActivatedError extends Error {
  override readonly name = 'CardHasJustActivatedError';
}

/** The card has another seed than expected. */
export class WrongAccountDigestError extends Error {
  override readonly name = 'WrongAccountDigestError';
}

/** The card can't be compared with the primary card, whose seed this phone hasn't read yet. */
export class PrimaryCardUnknownError extends Error {
  override readonly name = 'PrimaryCardUnknownError';
}

/** The card can't be compared with the lost one, whose seed this phone hasn't kept. */
export class LostCardUnknownError extends Error {
  override readonly name = 'LostCardUnknownError';
}

/** The card belongs to another set. */
export class CardOfOtherSetError extends WrongAccountDigestError {
  constructor(readonly expectedCardId: string) {
    super(`Not of the set of card ${expectedCardId}`);
  }
}

/** The card is already a backup of this wallet. */
export class CardIsBackupAlreadyError extends Error {
  override readonly name = 'CardIsBackupAlreadyError';
}

export class CardIsMainCardWhenAddingBackupError extends Error {
  override readonly name = 'CardIsMainCardWhenAddingBackupError';
}

export class CardIsMainCardWhenChangingPrimaryError extends Error {
  override readonly name = 'CardIsMainCardWhenChangingPrimaryError';
}

export class DefaultAccountDigestError extends Error {
  override readonly name = 'DefaultAccountDigestError';
}

/** The words entered on the card aren't a valid recovery phrase. */
export class InitMcuSetSeedError extends Error {
  override readonly name = 'InitMcuSetSeedError';
}
