/** What the card makes of the records that it is to sign. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { Address, Transaction as BitcoinTransaction, OutScript } from '@scure/btc-signer';
import { RawOutput } from '@scure/btc-signer/script.js';
import { hash160 } from '@scure/btc-signer/utils.js';
import { becomeKnownApp } from 'card/testing';
import type { Transport } from 'card-sdk';
import { decryptSignatureFromSE, SignatureType } from 'card-sdk/tx/signatureForms';
import { prepareSEData } from 'card-sdk/tx/signingData';
import { HDNodeWallet, Transaction } from 'ethers';
import { decodeRlp, encodeRlp } from 'ethers/utils';
import { finishPrepare, getSignatureKey, getTxDetail, prepTx } from 'qdm-sdk/apdu/tx';
import { getAppId, sayHi, signCommand } from 'qdm-sdk/authorization';
import { beforeAll, expect, test } from 'vitest';
import { createSimulatedCard } from '../card';
import { knownPhrase, walletRegisters } from '../prepared';
import type { CardScreen } from '../screen';

beforeAll(becomeKnownApp);

const RECIPIENT_BTC = '1BvBMSEYstWetqTFn5Au4m4GFg7xJaNVN2';
const RECIPIENT = '0x000000000000000000000000000000000000dEaD';
const twice = (data: Uint8Array) => sha256(sha256(data));
/**
 * In wei: 250,000,000,000,000,000 / 10^18 is the 0.25 ETH that the screen must show.
 */
const transfer = { to: RECIPIENT, value: 250_000_000_000_000_000n, gasLimit: 21000, gasPrice: 1, nonce: 0 };

/**
 * The signature is made over the whole record before it is cut, as the card joins the chunks first
 * and then checks them under a P2 of zero. A chunk is at most 200 hex digits, or 100 bytes. P2
 * counts from 1 and the last chunk has the high bit: three chunks go out as 01, 02, 83. The count
 * is one digit, so this holds for up to nine chunks.
 */
async function sendRecord(transport: Transport, record: string): Promise<string> {
  const whole = record + (await signCommand('TX_PREPARE', { data: record }));
  const chunks = whole.match(/.{1,200}/g) ?? [];
  let output = '';
  for (const [index, chunk] of chunks.entries()) {
    const isLast = index + 1 === chunks.length;
    output = (await prepTx(transport, chunk, '00', `${isLast ? 8 : 0}${index + 1}`)).outputData;
  }
  // The card answers earlier chunks without data, so what counts is the output of the last one.
  return output;
}

const toBytes = (item: string | string[]): Uint8Array | Uint8Array[] =>
  typeof item === 'string' ? hexToBytes(item.slice(2)) : item.map(each => hexToBytes(each.slice(2)));

/**
 * Key ID 3C 00 00 00 00 is coin 60 with account, change and address 0, the path whose address the
 * payment test expects.
 */
const recordOf = (transaction: Transaction, readType: string) =>
  prepareSEData('3C00000000', toBytes(decodeRlp(transaction.unsignedSerialized) as string[]), readType);

/**
 * TX_PREPARE is refused until an app has greeted the card. A new card for each call keeps parts of
 * one test out of the next.
 */
async function greetCard() {
  const card = createSimulatedCard('M', { state: { main: walletRegisters } });
  const transport = card.connect();
  await sayHi(transport, await getAppId());
  return { transport, screen: card.screen };
}

/** Gives the key to the signatures, once the card has shown these lines and its button was pressed. */
async function agree(transport: Transport, screen: CardScreen, lines: string[]): Promise<string> {
  await finishPrepare(transport);
  // Not awaited yet: the answer depends on the button, which is pressed further down, so waiting
  // here would block the test.
  const decision = getTxDetail(transport);
  // The array has to match in full, so an additional line on the screen fails the test too.
  await expect.poll(() => screen.display).toMatchObject({ lines });
  screen.press();
  expect((await decision).status).toBe('9000');
  return (await getSignatureKey(transport)).outputData;
}

test('a payment is shown, and signed once its owner has agreed', async () => {
  const { transport, screen } = await greetCard();
  const transaction = Transaction.from({ ...transfer, type: 0, chainId: 1 });
  const output = await sendRecord(transport, recordOf(transaction, '3C'));
  const key = await agree(transport, screen, ['0.25 ETH', `to ${RECIPIENT}`]);
  const { r, s } = decryptSignatureFromSE(output, key, SignatureType.Canonical);
  const { address } = HDNodeWallet.fromPhrase(knownPhrase, undefined, "m/44'/60'/0'/0/0");
  // The card's answer gives r and s but not v, so both values are tried, and one of the two
  // recovered senders must be the owner's address.
  const senders = [27, 28].map(v => {
    const signed = transaction.clone();
    signed.signature = { r: `0x${r.padStart(64, '0')}`, s: `0x${s.padStart(64, '0')}`, v };
    return signed.from;
  });
  expect(senders).toContain(address);
});

// The reader for 3C is built for chain 1 and refuses 137, while AB has no reader at all. Both
// errors end in the same status word, 6A80.
test.each([
  ['of another chain', 137, '3C'],
  ['under a type that the card does not know', 1, 'AB'],
])('a payment %s is refused', async (_, chainId, readType) => {
  const { transport } = await greetCard();
  const transaction = Transaction.from({ ...transfer, type: 0, chainId });
  await expect(sendRecord(transport, recordOf(transaction, readType))).rejects.toThrow('status code: 6A80');
});

/** An input of Bitcoin, the message that is signed for it (BIP 143), and what btc-signer makes of that. */
function prepareInput() {
  const publicKey = HDKey.fromMasterSeed(mnemonicToSeedSync(knownPhrase)).derive("m/44'/0'/0'/0/0").publicKey;
  if (!publicKey) throw new Error('No key');
  const script = OutScript.encode({ type: 'pkh', hash: hash160(publicKey) });
  // Equal bytes read the same in either direction, so the order in which a transaction stores the
  // ID makes no difference to the outpoint below.
  const id = new Uint8Array(32).fill(1);
  const transaction = new BitcoinTransaction({ version: 2 });
  transaction.addInput({ txid: id, index: 0 });
  transaction.addOutputAddress(RECIPIENT_BTC, 4_000_000n);
  const outputs = RawOutput.encode({
    amount: 4_000_000n,
    script: OutScript.encode(Address().decode(RECIPIENT_BTC)),
  });
  const outpoint = concatBytes(id, new Uint8Array(4));
  const sequence = new Uint8Array(4).fill(0xff);
  // The amount is little-endian: 80 in the third byte is 80 * 65,536 = 5,242,880, the 0x500000
  // given to btc-signer below. Version 2, lock time 0 and hash type 1 must agree with its
  // transaction as well.
  const message = concatBytes(
    ...[Uint8Array.of(2, 0, 0, 0), twice(outpoint), twice(sequence), outpoint],
    ...[Uint8Array.of(script.length), script, Uint8Array.of(0, 0, 80, 0, 0, 0, 0, 0), sequence],
    ...[twice(outputs), new Uint8Array(4), Uint8Array.of(1, 0, 0, 0)],
  );
  return { publicKey, outputs, message, digest: transaction.preimageWitnessV0(0, script, 1, 0x500000n) };
}

test('an input of Bitcoin is signed for the outputs that are shown, and for no others', async () => {
  const { publicKey, outputs, message, digest } = prepareInput();
  // Index, digest, read type, key ID and message, in the order that the card reads them. The key
  // ID of five zeros is the path m/44'/0'/0'/0/0 used for the public key above.
  const record = encodeRlp(['0x00', twice(message), '0x01', '0x0000000000', message]).slice(2);
  const { transport, screen } = await greetCard();
  const signature = await signCommand('TX_PREPARE', { data: record, P1: '03' });
  // Outputs and signature must be there before the record. The card drops the signature once a
  // record uses it, so it is sent again for each attempt.
  const sendInput = async (shown: Uint8Array) => {
    await prepTx(transport, bytesToHex(shown), '01', '00');
    await prepTx(transport, signature, '02', '00');
    return (await prepTx(transport, record, '03', '00')).outputData;
  };
  // Sets the lowest byte of the amount from 0 to 1, so 4,000,000 becomes 4,000,001 and the hash in
  // the signed message no longer fits.
  const others = Uint8Array.from(outputs).fill(1, 0, 1);
  await expect(sendInput(others)).rejects.toThrow('status code: 6A80');
  // The right outputs replace the refused ones in the same session.
  const output = await sendInput(outputs);
  const key = await agree(transport, screen, ['0.04 BTC', `to ${RECIPIENT_BTC}`]);
  const der = decryptSignatureFromSE(output, key, SignatureType.DER);
  // The digest comes from btc-signer, not from the message built by hand, so a mistake in that
  // message would show here. It is hashed already, hence no prehash.
  expect(secp256k1.verify(der, digest, publicKey, { prehash: false, format: 'der' })).toBe(true);
});
