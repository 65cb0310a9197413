/*
 * Derives the values and the type SignState from one list.
 */
import { named } from '@/utils/names';

export const SignState = named([
  'IDLE',
  'CONFIRMING_TX_DATA',
  'AUTHENTICATING',
  'CONNECTING_CARD',
  'SIGNING_TX_DATA',
]);
export type SignState = keyof typeof SignState;
