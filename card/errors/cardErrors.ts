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

/** A card with a wallet that does not know this application. */
export class DeviceChangedError extends Error {
  override readonly name = 'DeviceChangedError';
  constructor(readonly connectingCardId: string) {
    super(`Card ${connectingCardId} does not know this application`);
  }
}

/** An update broke off: the wallet lies in the backup area, and the main area is empty. */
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

/** What was scanned is no Ro card that this application can use. */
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

/** The card's backup area holds data that waits to be restored. */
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

export class ConnectCardFailedError extends Error {
  override readonly name = 'ConnectCardFailedError';
}

/** A failure of our own Bluetooth LE service, with a code of the central. */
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

/** The card that was brought for an update is another one. */
export class FirmwareUpdateFailCheckCardIdError extends Error {
  override readonly name = 'FirmwareUpdateFailCheckCardIdError';
}

export class RederiveAddressFailError extends Error {
  override readonly name = 'RederiveAddressFailError';
  constructor(readonly failedCoinTypes: CoinType[]) {
    super(`RederiveAddressFailError >>> failedCoinTypes=${failedCoinTypes.join(',')}`);
  }
}

// What the screens that set up and manage cards find.

/** An empty card was expected. Carries the card's ID, so that a reset can insist on that card. */
class CardInUseError extends Error {
  constructor(
    readonly connectingCardId?: string,
    /** The card whose wallet it keeps a copy of, where that is on this phone. */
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

/** The card knows as many phones as it can. */
export class CardPairingsFullError extends Error {
  override readonly name = 'CardPairingsFullError';
}

export class CardHasNoWalletWhenEnablingCardError extends Error {
  override readonly name = 'CardHasNoWalletWhenEnablingCardError';
}

export class CardAlreadyOnboardedError extends Error {
  override readonly name = 'CardAlreadyOnboardedError';
  constructor(readonly scannedCardId: string) {
    super(`Card ${scannedCardId} is set up already`);
  }
}

export class CardHasJustActivatedError extends Error {
  override readonly name = 'CardHasJustActivatedError';
}

/** The card holds another seed than the one it should. */
export class WrongAccountDigestError extends Error {
  override readonly name = 'WrongAccountDigestError';
}

/** Any card of another set was expected. */
export class CardOfOtherSetError extends WrongAccountDigestError {
  constructor(readonly expectedCardId: string) {
    super(`Not of the set of card ${expectedCardId}`);
  }
}

/** Where a new backup card is wanted: it is one of this wallet's already. */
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

/** The words that were entered on the card are no recovery phrase. */
export class InitMcuSetSeedError extends Error {
  override readonly name = 'InitMcuSetSeedError';
}
