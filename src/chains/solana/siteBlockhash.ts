/**
 * A site's node may not know a newer block hash than the site's own yet, and sites tell by their own whether they were paid. If a
 * payment with a newer one arrives after that has expired, they say that it hasn't, and have it made again.
 */
import { usesDurableNonce, type WholeMessage } from 'coin-packages/solana/cosigning';
import { SYSTEM_PROGRAM_ID } from 'coin-packages/solana/keys';
import { isOwnRequest } from '../wallet/rawData';
import { blockhashSlotCache } from './blockhashSlotCache';
import { getSolanaNode } from './connection';
import { blockhashOf } from './readBack';
import { type SolanaRawData, SolDataType } from './solanaRawData';
import { decodeVersionedTransaction } from './solanaSigning';

function readTransactions({ dataType, data, dataEncoding }: SolanaRawData): WholeMessage[] {
  if (!data) return [];
  const texts: string[] = dataType === SolDataType.transactions ? JSON.parse(data) : [data];
  return texts.map(text => decodeVersionedTransaction(text, dataEncoding));
}

/** This one only keeps the place for a block hash. */
const PLACEHOLDER = SYSTEM_PROGRAM_ID;

const isOfSite = (rawData: SolanaRawData): boolean =>
  rawData.dataType === SolDataType.transaction ||
  rawData.dataType === SolDataType.transactions ||
  (rawData.dataType === SolDataType.sendSmartTransaction && !isOwnRequest(rawData));

/** Whether the wallet signs a request with the block hashes that it came with. */
export const keepsBlockhash = (rawData: SolanaRawData): boolean =>
  isOfSite(rawData) && readTransactions(rawData).some(({ message }) => blockhashOf(message) !== PLACEHOLDER);

/** Once one has expired, only the site can make a new transaction. Those with a durable nonce can still arrive. */
export const readSiteBlockhashes = (rawData: SolanaRawData): string[] =>
  (isOwnRequest(rawData) ? [] : readTransactions(rawData))
    .filter(({ message }) => !usesDurableNonce(message))
    .map(({ message }) => blockhashOf(message))
    .filter(hash => hash !== PLACEHOLDER);

/**
 * Whether the network refuses for good what the wallet is to send for a site. A node has to have taken its block hash before: sites
 * also invent some, and the next node may not know the newest ones yet.
 */
export async function hasExpired(rawData: SolanaRawData): Promise<boolean> {
  const [hash] = rawData.dataType === SolDataType.sendSmartTransaction ? readSiteBlockhashes(rawData) : [];
  if (!hash) return false;
  const { context, value: isValid } = await getSolanaNode().isBlockhashValid(hash);
  const { slot, at } = blockhashSlotCache.getOrAdd(hash);
  if (isValid && !slot) blockhashSlotCache.record(hash, context.slot, at);
  return !isValid && !!slot && context.slot >= slot;
}
