/*
 * Translates the card's answer into a status by exact lookup; a code that isn't in the table
 * becomes `Error`, which the recovery hook treats as a lost entry during a confirmation.
 */
import { named } from '@/utils/names';

export const SecureRecoveryStatus = named([
  'WaitingForButtonPress',
  'ButtonPressed',
  'InvalidSeedPhrase',
  'Error',
]);
export type SecureRecoveryStatus = keyof typeof SecureRecoveryStatus;

const statusByAnswer = new Map<string, SecureRecoveryStatus>([
  ['7002', SecureRecoveryStatus.WaitingForButtonPress],
  ['', SecureRecoveryStatus.WaitingForButtonPress],
  ['7003', SecureRecoveryStatus.ButtonPressed],
  ['7004', SecureRecoveryStatus.InvalidSeedPhrase],
]);

/** The status of the current word, from the card's response. */
export const toSecureRecoveryStatus = (answer: string): SecureRecoveryStatus =>
  statusByAnswer.get(answer) ?? SecureRecoveryStatus.Error;
