/** What the card makes of the records that it is to sign. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { becomeKnownApp } from 'card/testing';
import type { Transport } from 'card-sdk';
import { decryptSignatureFromSE, SignatureType } from 'card-sdk/tx/signatureForms';
import { prepareSEData } from 'card-sdk/tx/signingData';
import { HDNodeWallet, Transaction } from 'ethers';
import { decodeRlp } from 'ethers/utils';
import { finishPrepare, getSignatureKey, getTxDetail, prepTx } from 'qdm-sdk/apdu/tx';
import { getAppId, sayHi, signCommand } from 'qdm-sdk/authorization';
import { beforeAll, expect, test } from 'vitest';
import { createSimulatedCard } from '../card';
import { knownPhrase, walletRegisters } from '../prepared';

beforeAll(becomeKnownApp);

const RECIPIENT = '0x000000000000000000000000000000000000dEaD';
const transfer = { to: RECIPIENT, value: 250_000_000_000_000_000n, gasLimit: 21000, gasPrice: 1, nonce: 0 };

async function sendRecord(transport: Transport, record: string): Promise<string> {
  const whole = record + (await signCommand('TX_PREPARE', { data: record }));
  const chunks = whole.match(/.{1,200}/g) ?? [];
  let output = '';
  for (const [index, chunk] of chunks.entries()) {
    const isLast = index + 1 === chunks.length;
    output = (await prepTx(transport, chunk, '00', `${isLast ? 8 : 0}${index + 1}`)).outputData;
  }
  return output;
}

const toBytes = (item: string | string[]): Uint8Array | Uint8Array[] =>
  typeof item === 'string' ? hexToBytes(item.slice(2)) : item.map(each => hexToBytes(each.slice(2)));

const recordOf = (transaction: Transaction, readType: string) =>
  prepareSEData('3C00000000', toBytes(decodeRlp(transaction.unsignedSerialized) as string[]), readType);

test('a payment is shown, and signed once its owner has agreed', async () => {
  const card = createSimulatedCard('M', { state: { main: walletRegisters } });
  const transport = card.connect();
  await sayHi(transport, await getAppId());
  const transaction = Transaction.from({ ...transfer, type: 0, chainId: 1 });
  const output = await sendRecord(transport, recordOf(transaction, '3C'));
  await finishPrepare(transport);
  const decision = getTxDetail(transport);
  await expect.poll(() => card.screen.display).toMatchObject({ lines: ['0.25 ETH', `to ${RECIPIENT}`] });
  card.screen.press();
  expect((await decision).status).toBe('9000');
  const key = (await getSignatureKey(transport)).outputData;
  const { r, s } = decryptSignatureFromSE(output, key, SignatureType.Canonical);
  const { address } = HDNodeWallet.fromPhrase(knownPhrase, undefined, "m/44'/60'/0'/0/0");
  const senders = [27, 28].map(v => {
    const signed = transaction.clone();
    signed.signature = { r: `0x${r.padStart(64, '0')}`, s: `0x${s.padStart(64, '0')}`, v };
    return signed.from;
  });
  expect(senders).toContain(address);
});

test.each([
  ['of another chain', 137, '3C'],
  ['under a type that the card does not know', 1, 'AB'],
])('a payment %s is refused', async (_, chainId, readType) => {
  const transport = createSimulatedCard('M', { state: { main: walletRegisters } }).connect();
  await sayHi(transport, await getAppId());
  const transaction = Transaction.from({ ...transfer, type: 0, chainId });
  await expect(sendRecord(transport, recordOf(transaction, readType))).rejects.toThrow('status code: 6A80');
});
