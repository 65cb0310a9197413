import { getTransportByCardType } from 'card/registry';
import type { Transport } from 'card-sdk';
import { decryptSignatureFromSE, type SignatureForms, type SignatureType } from 'card-sdk/tx/signatureForms';
import { requireSuccess } from 'qdm-sdk/apdu/request';
import { clearTransaction, finishPrepare, getSignatureKey, prepTx } from 'qdm-sdk/apdu/tx';
import { closePower, getAppId, sayHi, signCommand } from 'qdm-sdk/authorization';
import { CardType } from '@/utils/cardId';
import { TooLongForCardError } from './errors';
import type { SignRequest } from './rawData';

const CHUNK_DIGITS = 500;
/** Chunk numbers have one digit. */
const MOST_CHUNKS = 9;

export interface MCardRun {
  transport: Transport;
  /** Sends a part of the transaction. */
  send(data: string, P1?: string, P2?: string): Promise<void>;
  /** Sends a part of any length, in chunks. */
  sendWhole(data: string, P1?: string): Promise<void>;
  /** Sends a record with the app's signature. */
  sendSigned(record: string): Promise<void>;
}

/** 00 for a single chunk; else the chunk's number, with a flag on the last one. */
const chunkCode = (number: number, count: number): string =>
  count === 1 ? '00' : `${number === count ? 8 : 0}${number}`;

/**
 * Runs one signing session on the connected M card, for all chains: says hello, sends the transaction, waits for the
 * owner's decision, and decrypts the signatures, one for each record. Throws when the owner rejects.
 */
export async function signOnMCard<T extends SignatureType>(
  type: T,
  prepare: (run: MCardRun) => Promise<void>,
  { confirmingCallback, authorizedCallback }: Pick<SignRequest, 'confirmingCallback' | 'authorizedCallback'>,
): Promise<SignatureForms[T][]> {
  const transport = getTransportByCardType(CardType.M);
  const encrypted: string[] = [];
  const send = async (data: string, P1 = '00', P2 = '00') => {
    const { outputData } = await prepTx(transport, data, P1, P2);
    if (outputData) encrypted.push(outputData);
  };
  const sendWhole = async (data: string, P1 = '00') => {
    const chunks = data.match(new RegExp(`.{1,${CHUNK_DIGITS}}`, 'g')) ?? [];
    if (chunks.length > MOST_CHUNKS) throw new TooLongForCardError();
    for (const [index, chunk] of chunks.entries()) await send(chunk, P1, chunkCode(index + 1, chunks.length));
  };
  await sayHi(transport, await getAppId());
  await prepare({
    transport,
    send,
    sendWhole,
    sendSigned: async record => sendWhole(record + (await signCommand('TX_PREPARE', { data: record }))),
  });
  await finishPrepare(transport);
  confirmingCallback?.();
  await requireSuccess(transport, 'GET_TX_DETAIL');
  authorizedCallback?.();
  const { outputData: key } = await getSignatureKey(transport);
  await clearTransaction(transport);
  await closePower(transport);
  return encrypted.map(signature => decryptSignatureFromSE(signature, key, type));
}
