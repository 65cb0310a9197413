/**
 * Sites tell by their own block hash whether they were paid. If a payment with a newer one arrives after that has expired, they say
 * that it hasn't, and have it made again.
 */
import { canTakeBlockhash } from 'coin-packages/solana/cosigning';
import { SYSTEM_PROGRAM_ID } from 'coin-packages/solana/keys';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import { isOwnRequest } from '../wallet/rawData';
import { getSolanaNode } from './connection';
import { blockhashOf } from './readBack';
import { type SolanaRawData, SolDataType } from './solanaRawData';
import { decodeVersionedTransaction } from './solanaSigning';

const LONGEST_ANSWER_MS = 5 * SECOND;

/** Without those that nobody may replace, and those that only keep the place for one. */
export function readSiteBlockhashes(rawData: SolanaRawData): string[] {
  const { dataType, data, dataEncoding } = rawData;
  if (isOwnRequest(rawData) || !data) return [];
  const texts: string[] = dataType === SolDataType.transactions ? JSON.parse(data) : [data];
  const transactions = texts.map(text => decodeVersionedTransaction(text, dataEncoding));
  const hashes = transactions.filter(canTakeBlockhash).map(({ message }) => blockhashOf(message));
  return [...new Set(hashes)].filter(hash => hash !== SYSTEM_PROGRAM_ID);
}

/** Resolves to the site's own block hash once that has expired: then the network refuses the payment, as the site will say. */
export function watchSiteBlockhash(rawData: SolanaRawData): () => Promise<string | undefined> {
  const hashes = readSiteBlockhashes(rawData);
  let expired: string | undefined;
  return async () => {
    const answers = Promise.all(hashes.map(hash => getSolanaNode().isBlockhashValid(hash)));
    expired = await timeout(answers, LONGEST_ANSWER_MS).then(
      found => hashes.find((_, index) => !found[index]?.value),
      () => expired,
    );
    return expired;
  };
}
