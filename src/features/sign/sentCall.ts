/** The last call that a site had sent. */
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { isEvm } from '@/coins/coinType';
import { signedPayments } from '@/services/payments/signedPayments';
import { MINUTE, now } from '@/utils/time';

/** Afterwards, people want the same once more. */
const REMEMBERED_MS = 10 * MINUTE;

let last: { call: string; txId: string; sentAt: number } | undefined;

const toCall = ({ coinType, fromAddress, toAddress, amount, data = '' }: EvmRawData): string =>
  JSON.stringify([coinType, fromAddress, toAddress, amount, data]).toLowerCase();

/** Signatures have no ID: many sites ask twice for the same one. */
export function noteSentCall(rawData: EvmRawData, txId: string): void {
  if (txId && isEvm(rawData.coinType)) last = { call: toCall(rawData), txId, sentAt: now() };
}

/**
 * Whoever presses a site's button again, because nothing has come, gets both requests one after the other, and would pay
 * twice.
 */
export const isSentAgain = (rawData: EvmRawData): boolean =>
  !!rawData.dappInfo &&
  last?.call === toCall(rawData) &&
  now() - last.sentAt < REMEMBERED_MS &&
  !signedPayments.isLost(last.txId);
