import { BadWalletError, KeysUnreadableError } from 'qdm-sdk/systemError';
import { NotStoredError } from '@/platform/asyncStore/asyncStore';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { BleErrorUtils } from '../bluetooth/bleErrorUtils';
import { NfcErrorUtils } from '../nfc/nfcErrorUtils';
import { CardUtils } from '../services/cardUtils';
import { SessionQueueFullError } from '../sessionQueue';
import {
  CardHasNoWalletError,
  CardHasPairedError,
  CardHasWalletError,
  CardNoAppletError,
  CardOfOtherSetError,
  CardWalletInBackupAreaError,
  DeviceChangedError,
  NfcMissingError,
  WalletNotStoredError,
  WrongAccountDigestError,
} from './cardErrors';
import { SetupRoErrorI18nMapper } from './setupRoErrorMessages';

/** How a screen reacts to a failed card action. */
export enum CardConnectionErrorActionType {
  /** Offers to reset the card or to open its wallet. */
  ShowPairDeviceErrorModal = 'showPairDeviceErrorModal',
  /** Offers a firmware update. */
  ShowNoAppletAlert = 'showNoAppletAlert',
  /** Says which cards have lost their pairing. */
  ShowDeviceChangedAlert = 'showDeviceChangedAlert',
  ShowMessageAlert = 'showMessageAlert',
  ShowBluetoothPoweredOffAlert = 'showBluetoothPoweredOffAlert',
  ShowBluetoothUnauthorizedAlert = 'showBluetoothUnauthorizedAlert',
  ShowNfcPoweredOffAlert = 'showNfcPoweredOffAlert',
  ShowNfcMissingAlert = 'showNfcMissingAlert',
  ShowConnectFailedPanel = 'showConnectFailedPanel',
  /** The session shows a generic message. */
  Unhandled = 'unhandled',
  /** Shows nothing: the user cancelled. */
  UserCancelled = 'userCancelled',
}

const Type = CardConnectionErrorActionType;

/** Why a card can't be used with its wallet: it has none any more, another one, or doesn't know this phone. */
export type CardUnfitness = 'empty' | 'otherWallet' | 'notPaired';

export interface CardConnectionErrorAction {
  type: CardConnectionErrorActionType;
  /** Only for `ShowMessageAlert`. */
  titleKey?: TextKey;
  message?: string;
  /** Only for `ShowDeviceChangedAlert` and `ShowPairDeviceErrorModal`. */
  connectingCardId?: string | undefined;
  /** Only for `ShowPairDeviceErrorModal`: the card on this phone that it is a backup of. */
  copiedCardId?: string | undefined;
  /** Only for `ShowDeviceChangedAlert`. */
  unfitness?: CardUnfitness;
}

/** Returns the reaction, or undefined if the rule doesn't apply. */
type Rule = (error: unknown) => CardConnectionErrorAction | undefined;

const when =
  (matches: (error: unknown) => boolean, type: CardConnectionErrorActionType): Rule =>
  error =>
    matches(error) ? { type } : undefined;

const isOneOf =
  (...classes: (new (...args: never[]) => Error)[]) =>
  (error: unknown) =>
    classes.some(errorClass => error instanceof errorClass);

const cardStateRules: Rule[] = [
  when(isOneOf(CardNoAppletError, CardWalletInBackupAreaError), Type.ShowNoAppletAlert),
  error =>
    error instanceof DeviceChangedError
      ? {
          type: Type.ShowDeviceChangedAlert,
          connectingCardId: error.connectingCardId,
          unfitness: error.hasOtherWallet ? 'otherWallet' : 'notPaired',
        }
      : undefined,
  error =>
    error instanceof CardHasNoWalletError
      ? { type: Type.ShowDeviceChangedAlert, connectingCardId: error.connectingCardId, unfitness: 'empty' }
      : undefined,
  error =>
    error instanceof WalletNotStoredError
      ? { type: Type.ShowMessageAlert, message: i18n.t('cardSetting_error_notStored') }
      : undefined,
];

export const toMessageAction = (message: string | undefined): CardConnectionErrorAction | undefined =>
  message ? { type: Type.ShowMessageAlert, message } : undefined;

/** It isn't the card: the phone can't use one now. */
const phoneRules: Rule[] = [
  error =>
    error instanceof SessionQueueFullError ? toMessageAction(i18n.t('nfc_errorSessionBusy')) : undefined,
  error =>
    error instanceof KeysUnreadableError ? toMessageAction(i18n.t('secret_error_unreadable')) : undefined,
  error =>
    error instanceof NotStoredError ? toMessageAction(i18n.t('cardSetting_error_phoneFull')) : undefined,
];

const nfcRules: Rule[] = [
  ...phoneRules,
  when(NfcErrorUtils.isPoweredOff, Type.ShowNfcPoweredOffAlert),
  when(isOneOf(NfcMissingError), Type.ShowNfcMissingAlert),
  error =>
    error instanceof CardHasPairedError || error instanceof CardHasWalletError
      ? {
          type: Type.ShowPairDeviceErrorModal,
          connectingCardId: error.connectingCardId,
          copiedCardId: error.copiedCardId,
        }
      : undefined,
  ...cardStateRules,
  error => toMessageAction(SetupRoErrorI18nMapper.toMessage(error)),
];

const bleRules: Rule[] = [
  ...phoneRules,
  when(BleErrorUtils.isUserCancel, Type.UserCancelled),
  ...cardStateRules,
  when(BleErrorUtils.isPoweredOff, Type.ShowBluetoothPoweredOffAlert),
  when(BleErrorUtils.isUnauthorized, Type.ShowBluetoothUnauthorizedAlert),
  error =>
    BleErrorUtils.isLocationOff(error)
      ? { type: Type.ShowMessageAlert, message: i18n.t('cardSearch_error_locationOff') }
      : undefined,
  // Of a set, another card may fit, and its errors say so.
  error =>
    error instanceof WrongAccountDigestError && !(error instanceof CardOfOtherSetError)
      ? {
          type: Type.ShowMessageAlert,
          titleKey: 'otherWallet_title',
          message: i18n.t('cardErrorCreateWallet_des_reset'),
        }
      : undefined,
  error =>
    error instanceof BadWalletError
      ? {
          type: Type.ShowMessageAlert,
          titleKey: 'badWallet_title',
          message: i18n.t('badWallet_des'),
        }
      : undefined,
  // The card has responded, so the advice for an unreachable card would be wrong.
  error =>
    CardUtils.isRefusal(error)
      ? {
          type: Type.ShowMessageAlert,
          titleKey: 'bleConnect_title_refused',
          message: i18n.t('bleConnect_des_refused', { code: CardUtils.parseAPDUError(error).toUpperCase() }),
        }
      : undefined,
];

function firstMatch(rules: Rule[], error: unknown): CardConnectionErrorAction | undefined {
  for (const rule of rules) {
    const action = rule(error);
    if (action) return action;
  }
  return undefined;
}

/** The first matching rule wins. */
export const CardConnectionErrorMapper = {
  toCardStateAction: (error: unknown) => firstMatch(cardStateRules, error),
  toNfcAction: (error: unknown) => firstMatch(nfcRules, error) ?? { type: Type.Unhandled },
  toBleAction: (error: unknown) => firstMatch(bleRules, error) ?? { type: Type.ShowConnectFailedPanel },
};
