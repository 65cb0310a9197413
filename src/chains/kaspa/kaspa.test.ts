/** The phone and the cards pay on the simulated chain, where Kaspa's own library says what had to be signed. */
import { getLedger } from 'simulators/services/nodes/ledger';
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import type { BtcFee, BtcRawData } from '../bitcoin/btcRawData';
import { createRawDataForSending } from '../createRawDataForSending';
import { HELD_CARDS, openTestWallets, PHONE, UVO_CARD } from '../testing';
import { KasSignDataMapper, sizeOfPaymentTo } from './kasSignDataMapper';
import { SoftwareKaspaSdkAdapter } from './softwareKaspaSdkAdapter';

const wallets = openTestWallets();
const { KAS } = CoinType;
const ledger = getLedger('KAS');

/** Of the published phrase "abandon … about". */
const SENDER = 'kaspa:qqd6e65yefepe9wk0m9vuxdufxd80sphy67gwwd0vdaumzdt4tc9s3qt0lqeh';
/**
 * KEY is paid by a public key and SCRIPT by the hash of a script. The two need output scripts of
 * different length, which is why the expected fees below differ.
 */
const KEY = 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335';
const SCRIPT = 'kaspa:precqv0krj3r6uyyfa36ga7s0u9jct0v4wg8ctsfde2gkrsgwgw8jgxfzfc98';

/**
 * Opens a wallet and returns raw data with the estimated fee attached, as it stands just before
 * signing. Tests change the amount, the fee or the selected outputs in copies of it, to imitate an
 * edit between the estimate and the signature.
 */
async function prepare(cardId: string, amount: string, toAddress: string, isMax = false) {
  const { wallet, address } = await wallets.open(cardId, KAS);
  const rawData = createRawDataForSending({
    ...{ coinType: KAS, amount, toAddress, isMax },
    selectedAddress: AddressEntityFactory.createAddressEntity(KAS, 0, address),
    walletEntity: { symbol: 'KAS', decimals: 8 },
  }) as BtcRawData;
  return { wallet, rawData: { ...rawData, fee: (await wallet.estimateTxFee(rawData)) as BtcFee } };
}

// Fees are in sompi at 100 per unit of mass: 203600 stands for a mass of 2036. Paying to a script
// adds 11 units, so 1100 sompi.
test.each([
  ['the phone', PHONE, KEY, 203600n],
  ['a card', UVO_CARD, KEY, 203600n],
  ['the phone, to a script,', PHONE, SCRIPT, 204700n],
  ['a card, to a script,', UVO_CARD, SCRIPT, 204700n],
])('%s pays the amount and the fee that were shown, and the change comes back', async (...row) => {
  const [, cardId, to, expectedFee] = row;
  const { txId, fee, asked } = await wallets.pay(cardId, { coinType: KAS, amount: '12.5', toAddress: to });
  const entry = ledger.find(txId);
  // The payment has to be the first output and the change the second. The phone and the card both
  // get their change at SENDER, so they must derive the same address.
  expect(entry?.receivers.map(({ address }) => address)).toEqual([to, SENDER]);
  expect(entry?.receivers[0]?.amount).toBe(12_5000_0000n);
  expect(entry?.fee).toBe(expectedFee);
  // The shown fee is in KAS without trailing zeros: 203600 sompi are 0.00203600 KAS, and dividing
  // by 100 leaves the digits 2036 for "0.002036".
  expect(fee.amount).toBe(`0.00${expectedFee / 100n}`);
  if (cardId === UVO_CARD) expect(asked).toEqual([['12.5 KAS', `to ${to}`]]);
});

test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const { txId } = await wallets.pay(cardId, { coinType: KAS, amount: '3', toAddress: KEY });
  expect(ledger.find(txId)?.receivers[0]).toEqual({ address: KEY, amount: 3_0000_0000n });
});

// The selection made for the estimate only had to cover 3000 KAS and a small fee. With a fee of
// 2000 KAS the inputs must come to at least 5000, so the wallet has to select again before it
// signs.
test('a fee higher than the estimate is paid, with more outputs where needed', async () => {
  const { wallet, rawData } = await prepare(PHONE, '3000', KEY);
  const fee = { ...rawData.fee, amount: '2000' };
  const dear = { ...rawData, fee };
  const txId = await wallet.sendSignedTransaction(dear, await wallet.signData({ rawData: dear }));
  expect(ledger.find(txId)?.fee).toBe(2000_0000_0000n);
});

// The first fee is a single sompi below the minimum of 203600. In the second row, 4 KAS less 1 KAS
// and a fee of 2.9 leave 0.1 KAS, which is below the dust limit. The empty list in the third is
// stopped by the signer's own check of the length.
test.each([
  ['less than nodes ask for', { amount: '0.00203599' }, 'Insufficient fee=0.00203599 KAS'],
  ['a rest that is too small to come back', { amount: '2.9' }, 'Insufficient change'],
  ['no outputs', { selectedUtxos: [] }, 'selectedUtxos not found'],
])('a fee with %s is refused before anything is signed', async (_name, change, message) => {
  const { rawData } = await prepare(PHONE, '1', KEY);
  const utxo = { ...rawData.fee.selectedUtxos[0], value: '400000000' } as BtcFee['utxos'][0];
  // The changes are spread last, so that a row can replace the selected outputs as well as the
  // amount of the fee.
  const fee = { ...rawData.fee, selectedUtxos: [utxo], utxos: [utxo], ...change };
  // The signer is called directly, because the wallet's network adapter would first select outputs
  // again for a fee that they don't cover.
  const signer = new SoftwareKaspaSdkAdapter();
  await expect(signer.signData({ rawData: { ...rawData, fee } })).rejects.toThrow(message);
});

test('the network refuses a forged amount; "Max" leaves nothing', async () => {
  const { wallet, rawData } = await prepare(PHONE, '1', KEY);
  const [first, ...rest] = rawData.fee.selectedUtxos as [BtcFee['utxos'][0]];
  // One sompi more than the output really holds. Kaspa signatures commit to the value of the
  // output being spent, so the digest signed here differs from the one the network computes, and
  // the signature fails there.
  const selectedUtxos = [{ ...first, value: String(BigInt(first.value) + 1n) }, ...rest];
  const forged = { ...rawData, fee: { ...rawData.fee, selectedUtxos } };
  const signed = await wallet.signData({ rawData: forged });
  await expect(wallet.sendSignedTransaction(forged, signed)).rejects.toThrow('signature script');

  const everything = (await prepare(PHONE, '0', KEY, true)).rawData;
  // The amount of 0 is only a placeholder for "Max". The real amount is worked out from the
  // outputs and the fee, and has to leave no change, or SENDER would still own an output at the
  // end.
  const amount = await wallet.estimateMaxAmount(everything, { fromBalance: '0' });
  const all = { ...everything, amount };
  await wallet.sendSignedTransaction(all, await wallet.signData({ rawData: all }));
  expect(ledger.getOutputs(SENDER)).toEqual([]);
});

test('too many small outputs for one transaction are refused', async () => {
  for (let count = 0; count < 50; count += 1) ledger.fund(SENDER, '1');
  // The rejection comes from prepare itself, so the limit is already enforced while the wallet
  // estimates the fee, before there is anything to sign.
  await expect(prepare(PHONE, '49', KEY)).rejects.toMatchObject({ name: 'MassTooLargeError' });
});

test('numbers are sent to the node without loss, and fields in its order', () => {
  // Larger than 9007199254740991, the last integer up to which a double is exact, as is the
  // sequence below. Parsing either as a JSON number would change its digits.
  const amount = '2869999999999999999';
  const transaction = {
    ...{ subnetworkId: '00', lockTime: '0', version: 0 },
    outputs: [{ scriptPublicKey: { version: 0, scriptPublicKey: 'ac' }, amount }],
    inputs: [{ sigOpCount: 1, sequence: '18446744073709551615', signatureScript: '', previousOutpoint: {} }],
  };
  // The fields above are deliberately in another order than the expected text, so the test fails
  // if the mapper passes objects through without rebuilding them.
  const hex = KasSignDataMapper.mapTransactionHex(JSON.stringify({ allowOrphan: false, transaction }));
  expect(Buffer.from(hex, 'hex').toString()).toBe(
    '{"transaction":{"version":0,"inputs":[{"previousOutpoint":{},"signatureScript":"","sequence":18446744073709551615,"sigOpCount":1}],' +
      `"outputs":[{"amount":${amount},"scriptPublicKey":{"version":0,"scriptPublicKey":"ac"}}],"lockTime":0,"subnetworkId":"00"},"allowOrphan":false}`,
  );
  expect(KasSignDataMapper.readTransactionHex(hex).transaction.outputs[0]?.amount).toBe(amount);
  // These 11 units of mass are the 1100 sompi by which the fees to a script and to a key differ in
  // the payment test above.
  expect(sizeOfPaymentTo(SCRIPT).empty - sizeOfPaymentTo(KEY).empty).toBe(11);
});
