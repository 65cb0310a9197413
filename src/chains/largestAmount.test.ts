/** "Max" on each chain: all goes out, but for what the chain makes an account keep. */
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { getMainCoin, getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { createRawDataForSending } from './createRawDataForSending';
import { openTestWallets, PHONE, UVO_CARD } from './testing';
import { findCoinFacts } from './wallet/coinFacts';

/** Since EIP-2780, a transaction of nothing needs less gas than a payment, which is refused with that. */
const wallets = openTestWallets(({ body }, reply) => {
  // Requests that aren't JSON-RPC have no `method` here, so their replies pass unchanged.
  const { method, params } = body as { method?: string; params?: { value?: string; data?: string }[] };
  const { value, data = '0x' } = params?.[0] ?? {};
  // Number('0x0') is 0, so a zero in hex counts as nothing too. A token transfer also has no
  // value, but it carries data and keeps its own estimate.
  const paysNothing = method === 'eth_estimateGas' && !Number(value ?? 0) && data === '0x';
  // 0x3a98 is 15000, less than the 21000 gas of a plain payment. Whoever estimates "Max" with an
  // amount of 0 would get this figure, and the payment signed with it would fail.
  return paysNothing ? { ...reply, body: { ...(reply.body as object), result: '0x3a98' } } : reply;
});

const STELLAR = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const TON_USDT = 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs';
const TERRA = 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh';
/**
 * `left` is compared as text with the sender's balance afterwards, so '1.2' has to be written just
 * as getBalance writes it.
 */
const CHAINS: [coin: keyof typeof CoinType, cardId: string, toAddress: string, left: string][] = [
  ['TRX', PHONE, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq', '0'],
  ['XRP', PHONE, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', '1.2'],
  ['DOT', UVO_CARD, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5', '0.0101638'],
  ['KSM', UVO_CARD, 'HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F', '0.000006709333'],
  ['ATOM', UVO_CARD, 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh', '0'],
  ['LUNC', UVO_CARD, TERRA, '0'],
  ['XLM', UVO_CARD, STELLAR, '1.00099'],
  // Takes a share of what is sent.
  ['KAU', UVO_CARD, STELLAR, '0.02'],
  ['TON', PHONE, 'UQAREREREREREREREREREREREREREREREREREREREREREbvW', '0'],
  // The network wants the highest fee to be there, and takes less.
  ['APTOS', UVO_CARD, `0x${'5e'.repeat(32)}`, '0.001991'],
  ['ICX', UVO_CARD, 'hx0000000000000000000000000000000000000001', '0'],
];

/**
 * Goes the way of a person who picks "Max": fee first, then the amount that this fee leaves, then
 * the checks, the signature and the broadcast. Returns the estimated fee and what the sender still
 * has.
 */
async function sendEverything(coin: keyof typeof CoinType, cardId: string, toAddress: string) {
  const coinType = CoinType[coin];
  const { wallet, address } = await wallets.open(cardId, coinType);
  const balanceOf = (owner: string) => wallet.getBalance(coinType, owner);
  // The recipient gets money too, so that his account exists: on the XRP Ledger and Stellar, one
  // that doesn't exist yet needs a minimum to be opened.
  for (const funded of [address, toAddress])
    await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address: funded, amount: '5000' });
  // What some chains give away each day is used up by these.
  for (const amount of ['1', '2']) await wallets.pay(cardId, { coinType, amount, toAddress });

  const form = {
    walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
    coinType,
    toAddress,
    isMax: true,
  };
  // Read after the two small payments, so the difference at the end is the "Max" payment alone.
  const [fromBalance, before] = [await balanceOf(address), await balanceOf(toAddress)];
  // The amount depends on the fee and isn't known yet, so the fee is estimated for 0 with isMax
  // set.
  const everything = createRawDataForSending({ ...form, amount: '0' });
  const fee = await wallet.estimateTxFee(everything);
  const amount = await wallet.estimateMaxAmount({ ...everything, fee }, { fromBalance });
  const rawData = createRawDataForSending({ ...form, amount, fee });
  // An amount that the wallet worked out itself has to pass its own checks against the same
  // balance.
  await wallet.validateTxInputs(rawData, { fromBalance });
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  // Balances are decimal texts; BigNumber subtracts them exactly, where floating point would make
  // 0.3 - 0.1 less than 0.2.
  expect(new BigNumber(await balanceOf(toAddress)).minus(before).gte(amount)).toBe(true);
  return { fee, left: await balanceOf(address) };
}

test.each(CHAINS)('"Max" of %s', async (coin, cardId, toAddress, left) => {
  expect(await sendEverything(coin, cardId, toAddress)).toMatchObject({ left });
});

test('"Max" of ETH leaves what the fee was lower than feared', async () => {
  const { fee, left } = await sendEverything('ETH', PHONE, '0x70997970C51812dc3A010C7d01b50e0d17dc79C8');
  // ETH has no row in the table, as no fixed remainder is expected. It must stay below the
  // estimated fee: as much as that would mean that more than the fee was held back.
  expect(Number(left)).toBeLessThan(Number(fee.amount));
});

test.each(CHAINS)('%s that are gone when they are paid cost no fee', async (coin, cardId, toAddress) => {
  const coinType = CoinType[coin];
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '50' });
  const before = await wallet.getBalance(coinType, address);
  const payment = wallets.pay(cardId, { coinType, toAddress, amount: '10000', isMax: coin === 'TON' });
  await expect(payment).rejects.toMatchObject({ reason: 'funds' });
  expect(await wallet.getBalance(coinType, address)).toBe(before);
});

test.each([
  [CoinType.ETH_USDT, PHONE, '0x70997970C51812dc3A010C7d01b50e0d17dc79C8'],
  [CoinType.TRX_USDT, PHONE, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq'],
  [getTokenType(CoinType.TON, TON_USDT), PHONE, 'UQAREREREREREREREREREREREREREREREREREREREREREbvW'],
  [CoinType.XRP_RLUSD, PHONE, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17'],
  // A coin of the chain itself, beside its main one.
  [getTokenType(CoinType.LUNC, 'usd'), UVO_CARD, TERRA],
])('tokens of %s that are gone when they are paid cost no fee', async (coinType, cardId, toAddress) => {
  const chain = getApiCoinSymbol(coinType);
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain, address, amount: '200' });
  // On the XRP Ledger, whoever holds a token accepts it.
  for (const holder of [address, toAddress])
    await wallets.services.fund({ chain, tokenId: getTokenAddress(coinType), address: holder, amount: '50' });
  const amount = await wallet.getBalance(coinType, address);
  const { rawData } = await wallets.pay(cardId, { coinType, toAddress, amount });
  // Taken after the first payment, whose fee has gone by then: what is compared is the cost of the
  // second one alone.
  const before = await wallet.getBalance(getMainCoin(coinType), address);
  // The same raw data once more: the first payment took the whole token balance, so this one has
  // nothing to pay with.
  const signed = await wallet.signData({ rawData });
  // The backend may be behind, so these ask their nodes.
  if (['ETH', 'TRX', 'XRP'].includes(chain))
    await wallets.services.fail({ path: '/', contains: 'getBalances', status: 502 });
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'funds' });
  // Lifts the failure of getBalances before the balance is read again.
  await wallets.services.reset();
  expect(await wallet.getBalance(getMainCoin(coinType), address)).toBe(before);
});
