/**
 * Protocol values of older screens: card commands and responses, and a phone's permissions. Current screens use the
 * card services instead.
 */
import { named } from '@/utils/names';

/** The cards' codes for coins: one byte in hexadecimal. */
export enum Coins {
  BTC = '00',
  LTC = '02',
  ETH = '3C',
  XRP = '90',
  BCH = '91',
  ZEN = '79',
  ICX = '4A',
  BNB = 'CA',
  USDT = 'C8',
}

export enum Switch {
  Off = '0',
  On = '1',
}

export enum ShowBalanceTypes {
  ShowNonZero = '0',
  ShowAll = '1',
}

/** What is cancelled when the M card recovers a phrase word by word. */
export enum SecureRecoveryCancelTypes {
  Idle = '',
  CancelThisRound = '00',
  CancelRecovery = '01',
}

export enum GetSecureRecoveryStatusParameter {
  SetSeed = 'setSeed',
  Pressed = 'pressed',
}

/** The card's responses, and values added by the app. */
export enum GetSecureRecoveryStatusCardResponse {
  Idle = '',
  Unpressed = '7002',
  Pressed = '7003',
  IllegalSeed = '7004',
  Failed = 'fail',
  EndRecovering = 'endRecovering',
}

export const PermissionStatus = named(['authorized', 'denied', 'restricted', 'undetermined']);
export type PermissionStatus = keyof typeof PermissionStatus;
