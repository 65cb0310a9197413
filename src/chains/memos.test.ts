/** Which memos a recipient needs, and which memos and addresses a card can write, is known before anything is signed. */
import { bech32 } from '@scure/base';
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol, getTokenIdForApi } from '@/coins/backendSymbols';
import { getMainCoin, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { createRawDataForSending } from './createRawDataForSending';
import { HELD_CARD, openTestWallets, PHONE, UVO_CARD } from './testing';
import { findCoinFacts } from './wallet/coinFacts';
import { AddressNotOnCardError, MemoNotTakenError, RecipientNeedsMemoError } from './wallet/errors';

const wallets = openTestWallets();
const { ATOM, LUNA, TON, XLM, XRP } = CoinType;
const TON_USDT = getTokenType(TON, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs');

/** What the form does between its last field and the confirmation. */
async function prepare(cardId: string, coinType: string, toAddress: string, memoOrTag: string) {
  // Goes as far as the form's check and signs nothing. The payment is built twice, since the check
  // needs the fee and the fee needs a first version of the payment. A refusal may come from either
  // step; the tests look at the class of the error alone.
  const { wallet, address } = await wallets.open(cardId, coinType);
  const mainCoin = getMainCoin(coinType);
  const money = { chain: getApiCoinSymbol(coinType), amount: '50' };
  // Both sides get 50 of the main coin, also where a token is sent, because its fee is paid in the
  // main coin. The token itself is funded separately, for the sender.
  for (const funded of [address, toAddress]) await wallets.services.fund({ ...money, address: funded });
  const tokenId = getTokenIdForApi(coinType);
  if (tokenId) await wallets.services.fund({ ...money, address, tokenId });
  const form = {
    walletEntity: { symbol: 'USDT', decimals: 6, ...findCoinFacts(coinType, cardId) },
    selectedAddress: AddressEntityFactory.createAddressEntity(mainCoin, 0, address),
    coinType,
    toAddress,
    amount: '1',
    memoOrTag,
  };
  const fee = await wallet.estimateTxFee(createRawDataForSending(form));
  return wallet.validateTxInputs(createRawDataForSending({ ...form, fee }), { fromBalance: '50' });
}

test.each([
  [XRP, 'rew9ctU4qhr5LL8QNitT7VdxFRyZ96ZmW'],
  [XLM, 'GADQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOZPI'],
])('%s: an address shared by many accounts can’t be paid without a memo', async (coinType, toAddress) => {
  // The second call differs from the first in its memo alone and has to pass, so the missing memo
  // is what the first one is refused for.
  await expect(prepare(UVO_CARD, coinType, toAddress, '')).rejects.toThrow(RecipientNeedsMemoError);
  await prepare(UVO_CARD, coinType, toAddress, '4021');
});

const COSMOS = 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh';
const TERRA = 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh';
const TON_WALLET = 'UQAzWZa6nM5mJev91wGc7VCSfBoIsYRqKJpV78N8Add9-RKY';

// Limits differ by chain and by card. On Cosmos, a Uvo card refuses the "ü" that the other card
// takes, and 257 characters are too many even there. On Terra, 128 pass and 129 don't. For the TON
// token, a Uvo card's limit lies between 30 and 40.
test.each([
  [ATOM, COSMOS, 'für Anna', UVO_CARD, false],
  [ATOM, COSMOS, 'für Anna', HELD_CARD, true],
  [ATOM, COSMOS, 'x'.repeat(257), HELD_CARD, false],
  [LUNA, TERRA, 'x'.repeat(128), UVO_CARD, true],
  [LUNA, TERRA, 'x'.repeat(129), UVO_CARD, false],
  [TON, TON_WALLET, 'x'.repeat(65), UVO_CARD, false],
  [TON, TON_WALLET, 'x'.repeat(65), PHONE, true],
  [TON_USDT, TON_WALLET, 'x'.repeat(30), UVO_CARD, true],
  [TON_USDT, TON_WALLET, 'x'.repeat(40), UVO_CARD, false],
])('%s: to %s with the memo "%s" by %s: %s', async (coinType, toAddress, memo, cardId, isTaken) => {
  const prepared = prepare(cardId, coinType, toAddress, memo);
  // A payment that is taken just has to resolve. The other branch names the error class, so that a
  // failure for another reason, such as the fee, doesn't pass for a refusal.
  if (isTaken) await prepared;
  else await expect(prepared).rejects.toThrow(MemoNotTakenError);
});

/** Accounts of groups and modules have 32 bytes in place of 20. */
const COSMOS_GROUP = bech32.encode('cosmos', bech32.toWords(new Uint8Array(32).fill(7)));
/**
 * Workchain -1 is TON's masterchain; ordinary wallets are in workchain 0. 32 × "55" is a 32-byte
 * account in hex.
 */
const TON_MASTERCHAIN = `-1:${'55'.repeat(32)}`;

// The memo is empty here, so it is the address that gets refused. `HELD_CARD` takes the long
// Cosmos address but not the masterchain one, which only the phone takes among these three.
test.each([
  [ATOM, COSMOS_GROUP, UVO_CARD, false],
  [ATOM, COSMOS_GROUP, HELD_CARD, true],
  [TON, TON_MASTERCHAIN, UVO_CARD, false],
  [TON, TON_MASTERCHAIN, HELD_CARD, false],
  [TON, TON_MASTERCHAIN, PHONE, true],
])('%s: a payment to %s by %s: %s', async (coinType, toAddress, cardId, isTaken) => {
  const prepared = prepare(cardId, coinType, toAddress, '');
  if (isTaken) await prepared;
  else await expect(prepared).rejects.toThrow(AddressNotOnCardError);
});
