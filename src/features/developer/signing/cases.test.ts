/** Signs every case with the software wallet and each type of card. None of them can be sent. */

import { PublicKey, SystemProgram, TransactionMessage, VersionedTransaction } from '@solana/web3.js';
import { verifyMessage, verifyTypedData } from 'ethers';
import { expect, test } from 'vitest';
import { HELD_CARD, OLD_HELD_CARD, openTestWallets, PHONE, reach, UVO_CARD } from '@/chains/testing';
import { UiDisplayType } from '@/chains/wallet/kinds';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getMmkv } from '@/platform/keyValueStore';
import { canHold } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { requireSigningCase, signingCases } from './cases';
import { buildSolLargeTransactionHex, buildSolTransferToSelfHex } from './solanaCases';
import { buildAdaRawData, buildKasRawData, buildZecRawData } from './utxoCases';

const wallets = openTestWallets();

/**
 * Opens the card's wallet for the case's coin, builds the request for its address and signs it
 * through `reach`. The raw data is returned with the signature, since the tests send or verify
 * exactly what was signed.
 */
async function sign(cardId: string, key: string, parameter?: number) {
  const { coinType, defaultParam, buildRawData } = requireSigningCase(key);
  const { wallet, address } = await wallets.open(cardId, coinType);
  const entity = AddressEntityFactory.createAddressEntity(coinType, 0, address);
  const built = await buildRawData(entity, parameter ?? defaultParam);
  // A message pays no fee, so just the other requests get an estimate, which replaces a fee the
  // case has built in.
  const isPaid = wallet.getUiDisplayType(built) !== UiDisplayType.Message;
  const rawData = isPaid ? { ...built, fee: await wallet.estimateTxFee(built) } : built;
  const signed = await reach(cardId, () => wallet.signData({ rawData }));
  return { wallet, address, rawData, signed };
}

const KEYS = signingCases.flatMap(({ items }) => items.map(({ key }) => key));

/** Only cards support some of the coins. */
const findSigners = (coinType: CoinType) =>
  [PHONE, UVO_CARD, HELD_CARD, OLD_HELD_CARD].filter(cardId =>
    canHold(coinType, getQDFlowTypeByCardId(cardId)),
  );

test.each(KEYS)('the signing case %s', async key => {
  const signers = findSigners(requireSigningCase(key).coinType);
  // Guards against an empty loop: without signers the test would pass and sign nothing.
  expect(signers).toContain(UVO_CARD);
  for (const cardId of signers) {
    const { wallet, rawData, signed } = await sign(cardId, key);
    await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toThrow('never sent');
    const last = signed.slice(-60);
    const requests = await wallets.services.requests();
    // The end of the signed data is enough to recognise it inside a request's JSON, whatever the
    // request wraps around it.
    expect(requests.filter(request => JSON.stringify(request).includes(last))).toEqual([]);
  }
  // Nothing was sent, so the next payment doesn't have to wait.
  expect(getMmkv().getString('paymentsSigned')).toBeUndefined();
});

// Recovers the signer with an independent library and compares it with the wallet's address, at
// 3000 characters instead of the default 100.
test('ethers knows the signer of messages and typed data', async () => {
  const message = await sign(PHONE, `${CoinType.ETH}-message`, 3000);
  expect(verifyMessage(message.rawData.data ?? '', message.signed)).toBe(message.address);
  const { rawData, signed, address } = await sign(PHONE, `${CoinType.ETH}-typedData`, 3000);
  const { types, domain, message: content } = JSON.parse(rawData.data ?? '');
  expect(domain.chainId).toBe(1);
  // Mail is passed alone because ethers derives the domain type itself and takes the type that no
  // other uses as the primary one. With EIP712Domain in the list, that choice would be ambiguous.
  expect(verifyTypedData(domain, { Mail: types.Mail }, content, signed)).toBe(address);
});

const SENDER = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';

test('Solana’s library reads the transactions, which have the requested size', () => {
  const payer = new PublicKey(SENDER);
  const transfer = SystemProgram.transfer({ fromPubkey: payer, toPubkey: payer, lamports: 7 });
  const message = new TransactionMessage({
    payerKey: payer,
    recentBlockhash: '1'.repeat(32),
    instructions: [transfer],
  }).compileToV0Message();
  const expected = Buffer.from(new VersionedTransaction(message).serialize()).toString('hex');
  // Both sides carry a zeroed signature, so the whole serialized transactions can be compared byte
  // by byte.
  expect(buildSolTransferToSelfHex(SENDER, 7)).toBe(expected);

  const sizeFor = (size: number) =>
    VersionedTransaction.deserialize(
      Buffer.from(buildSolLargeTransactionHex(SENDER, size), 'hex'),
    ).serialize().length;
  // Size 0 can't be met, so this gives the transaction with an empty memo, the smallest the
  // builder makes.
  const smallest = sizeFor(0);
  // From 128 bytes on, a memo's length takes a second byte.
  expect([smallest + 127, smallest + 128, smallest + 129, 1232].map(sizeFor)).toEqual([
    smallest + 127,
    smallest + 127,
    smallest + 129,
    1232,
  ]);
  expect(() => sizeFor(1233)).toThrow('交易長度上限是 1232 bytes');
});

test('a test case’s amount depends on its number of inputs', async () => {
  const zcash = AddressEntityFactory.createAddressEntity(
    CoinType.ZEC,
    0,
    't1XVXWCvpMgBvUaed4XDqWtgQgJSu1Ghz7F',
  );
  // One input of 100000 less the fee of 10000 and the change of 40000 leaves 50000, which is
  // 0.0005 with eight decimals.
  expect(await buildZecRawData(zcash, 1)).toMatchObject({ amount: '0.0005', fee: { amount: '0.0001' } });
  const kaspa = 'kaspa:qqd6e65yefepe9wk0m9vuxdufxd80sphy67gwwd0vdaumzdt4tc9s3qt0lqeh';
  const { KAS, ADA } = CoinType;
  // 3 × 100000000 − 10000000 − 40000000 = 250000000, thus 2.5.
  expect(buildKasRawData(AddressEntityFactory.createAddressEntity(KAS, 0, kaspa), 3).amount).toBe('2.5');
  const cardano = AddressEntityFactory.createAddressEntity(ADA, 0, 'addr1');
  // Each input holds 2 and 1.5 is kept back: 3 × 2 − 1.5 = 4.5, and without inputs −1.5 remains.
  expect([3, 0].map(count => buildAdaRawData(cardano, count).amount)).toEqual(['4.5', '-1.5']);
});
