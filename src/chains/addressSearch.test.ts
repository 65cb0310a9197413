/** A restored wallet had more than one address: its money comes back, also when a service fails or lies once. */
import { HDNodeWallet, Interface } from 'ethers';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase } from 'simulators/card/prepared';
import { getEvmNode } from 'simulators/services/nodes/evmNode';
import type { Messenger } from 'simulators/services/server';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getTransactionService } from '@/services/history/transactionService';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { signedPayments } from '@/services/payments/signedPayments';
import { getStakeService } from '@/services/staking/stakeService';
import { findCoinsToAskCardFor } from '@/services/wallets/addressesOnCard';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { HOUR, SECOND } from '@/utils/time';
import { readAccounts } from './accounts';
import { searchAddresses } from './addressSearch';
import { readMoreAddresses } from './cardAddresses';
import { deriveNewAddress } from './deriveNewAddress';
import { recoverWallets } from './recoverWallets';
import { getStakingRoad } from './stakingRoads';
import { HELD_CARD, M_CARD, openTestWallets, PHONE, reach, UVO_CARD } from './testing';
import { BaseSoftwareSdkAdapter } from './wallet/softwareSdkAdapter';
import { WalletFactory } from './walletFactory';
import { eraseWallet } from './walletStores';

const { BTC, BTC86, ETH, ETH_LBTC, ETH_USDT, SOL, SUI, APTOS, TRX, XRP, ADA } = CoinType;

/** What the next answer about balances says of all addresses. */
let lie: string | undefined;
/**
 * Falsifies one answer only: `lie` is cleared before the reply is built, so the next request for
 * balances gets the true one. The reviver replaces each field named `balance`, at any depth, so
 * the lie applies to all addresses in that answer.
 */
const carry: Messenger = (request, reply) => {
  if (!lie || !JSON.stringify(request.body ?? '').includes('getBalances')) return reply;
  const told = lie;
  lie = undefined;
  return {
    ...reply,
    body: JSON.parse(JSON.stringify(reply.body), (key, value) => (key === 'balance' ? told : value)),
  };
};
const wallets = openTestWallets(carry);

beforeAll(() => provideChainAccess(chainAccess));

const etherAddress = (index: number): string =>
  HDNodeWallet.fromPhrase(knownPhrase, '', `m/44'/60'/0'/0/${index}`).address;

/**
 * Sets up a wallet as after entering a known phrase: old records are erased first, then the
 * account keys are read, and the wallets are made from them. The search isn't started here, so a
 * test can change something before it.
 */
async function restore(cardId: string, coinTypes: CoinType[]): Promise<void> {
  eraseWallet(cardId);
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  // The set keeps a main coin from being read twice when a coin and its token are both restored,
  // such as ETH and ETH_USDT.
  const accounts = await reach(cardId, () => readAccounts(cardId, [...new Set(coinTypes.map(getMainCoin))]));
  getWalletRepository().createWallets(cardId, await recoverWallets(cardId, coinTypes, undefined, accounts));
}

const countAddresses = (cardId: string) =>
  Object.fromEntries(
    getWalletRepository()
      .queryWalletsByFilter({ cardId })
      .map(({ coinType, addresses }) => [coinType, addresses.length]),
  );

// The counts are the last used index plus one: money on index 12 gives 13 addresses for ETH, and
// on index 3 gives 4 for SOL. The token has as many as its network, although it is a wallet of its
// own.
test.each([
  [PHONE, { [BTC86]: 2, [ETH]: 13, [ETH_USDT]: 13, [SOL]: 4, [XRP]: 2, [ADA]: 1 }],
  [UVO_CARD, { [BTC86]: 2, [ETH]: 13, [ETH_USDT]: 13, [SOL]: 4, [XRP]: 2, [ADA]: 1 }],
  [HELD_CARD, { [BTC86]: 2, [ETH]: 13, [ETH_USDT]: 13, [SOL]: 4, [XRP]: 2 }],
  [M_CARD, { [BTC]: 1, [ETH]: 13, [XRP]: 2 }],
])('%s finds all addresses up to the last one with a balance', async (cardId, expected) => {
  const { fund } = wallets.services;
  // With nothing but a token on it, and behind many that are empty.
  await fund({
    chain: 'ETH',
    tokenId: '0xdac17f958d2ee523a2206206994597c13d831ec7',
    address: etherAddress(12),
    amount: '5',
  });
  // Some ether as well, because the ether wallet's own balance on this address is checked below,
  // and the token wouldn't show there.
  await fund({ chain: 'ETH', address: etherAddress(12), amount: '0.1' });
  // Derived by the phone's wallet for each of the cards, which works because they share one
  // phrase. Index 3 is the fourth address.
  const third = await WalletFactory.createWallet(SOL, PHONE).getAddressBySeed(3);
  await fund({ chain: 'SOL', address: third, amount: '2' });
  await restore(cardId, Object.keys(expected) as CoinType[]);
  await searchAddresses(cardId);
  expect(countAddresses(cardId)).toEqual(expected);
  const ether = getWalletRepository().findOneByFilter({ cardId, coinType: ETH });
  // Compares the whole list, so the empty addresses in between have to be stored too, without gaps
  // and in the order of their index.
  expect(ether?.addresses.map(({ address }) => address)).toEqual(
    Array.from({ length: 13 }, (_, index) => etherAddress(index)),
  );
  expect(Number(ether?.addresses[12]?.balance)).toBeGreaterThan(0);
  // The search has to be finished, and not just paused with the right count.
  expect(AddressSearches.isLooking(cardId)).toBe(false);
  // The partner for XRP would learn which addresses belong together.
  expect(await wallets.services.requests('/doppler')).toEqual([]);
});

/** Real cards need some 130 ms for each of the three commands that an address takes. */
function slowDown(cardId: string) {
  // The mocked clock stands still except when the card gets a command. An address thus takes 3 ×
  // 130 = 390 ms, and six seconds are enough for 15 of them, whatever the speed of the computer
  // that runs the test.
  let clock = Date.now();
  vi.spyOn(Date, 'now').mockImplementation(() => clock);
  const card = cardsAround.all.find(({ state }) => state.cardId === cardId);
  if (!card) throw new Error(`no card ${cardId}`);
  card.takeTime = () => {
    clock += 130;
    return 0;
  };
  // Runs after a failure as well. The simulated cards are shared by the tests, so a `takeTime`
  // left behind would affect later ones.
  onTestFinished(() => {
    vi.restoreAllMocks();
    card.takeTime = undefined;
  });
  return { readTime: () => clock };
}

test.each([UVO_CARD, HELD_CARD])(
  '%s leads to money on any address, a few seconds at a time',
  async cardId => {
    const addressOf = (index: number) => WalletFactory.createWallet(SUI, PHONE).getAddressBySeed(index);
    for (const index of [6, 15])
      await wallets.services.fund({ chain: 'SUI', address: await addressOf(index), amount: '1' });
    const { readTime } = slowDown(cardId);
    await restore(cardId, [SUI, APTOS]);
    await searchAddresses(cardId);
    // The money on index 6 isn't found yet: restoring hasn't read that far, and the search can't
    // go on for these coins without the card.
    expect(countAddresses(cardId)).toEqual({ [SUI]: 1, [APTOS]: 1 });
    const found: (number | undefined)[] = [];
    // Each round is one tap of the card, followed by a search through what it has read. The loop
    // ends when no coin needs the card any more.
    while (findCoinsToAskCardFor(cardId).length) {
      const start = readTime();
      await reach(cardId, () => readMoreAddresses(cardId));
      expect(readTime() - start).toBeLessThan(6 * SECOND);
      await searchAddresses(cardId);
      found.push(countAddresses(cardId)[SUI]);
    }
    // The first tap leads to index 6 and the second to index 15. The third finds nothing behind
    // it, which is what ends the questions.
    expect(found).toEqual([7, 16, 16]);
  },
);

test('after a new phrase, no card is asked for further addresses', async () => {
  slowDown(UVO_CARD);
  await restore(UVO_CARD, [ETH]);
  // Set before SOL is added, so the mark has to hold for later coins too, and not only for those
  // that the card already had.
  AddressSearches.markAsNewSeed(UVO_CARD);
  const accounts = await reach(UVO_CARD, () => readAccounts(UVO_CARD, [SOL]));
  getWalletRepository().createWallets(UVO_CARD, await recoverWallets(UVO_CARD, [SOL], undefined, accounts));
  expect(findCoinsToAskCardFor(UVO_CARD)).toEqual([]);
});

test('the search for addresses pauses while the network is down, then continues', async () => {
  await restore(PHONE, [ETH]);
  // Fails only the requests that name index 11, so earlier ones are answered and the search stops
  // halfway.
  await wallets.services.fail({ path: '/api', contains: etherAddress(11), status: 500 });
  await searchAddresses(PHONE);
  // Index 1 was found before the failure. The search must still count as unfinished, or the
  // balance on index 12 would stay hidden.
  expect([countAddresses(PHONE), AddressSearches.isLooking(PHONE)]).toEqual([{ [ETH]: 2 }, true]);
  await wallets.services.reset();
  await searchAddresses(PHONE);
  expect([countAddresses(PHONE), AddressSearches.isLooking(PHONE)]).toEqual([{ [ETH]: 13 }, false]);
  // The log was emptied by the reset, so this holds only what the second search has asked. Index
  // 10 was answered before the failure and must not be asked for again.
  const asked = JSON.stringify(await wallets.services.requests('/api'));
  expect(asked).not.toContain(etherAddress(10));
});

test('the search goes on while another wallet is open, and stores nothing of one that is erased', async () => {
  await restore(PHONE, [ETH]);
  // Not awaited, so that the card is switched while the search is running.
  const search = searchAddresses(PHONE);
  getStore().dispatch(currentCardActions.cardSwitched(UVO_CARD));
  await search;
  expect(countAddresses(PHONE)).toEqual({ [ETH]: 13 });
  await restore(PHONE, [ETH]);
  const late = searchAddresses(PHONE);
  // Erases the wallet under a running search. If the search stored its progress afterwards, the
  // next wallet of this card would start with it.
  eraseWallet(PHONE);
  await late;
  expect(AddressSearches.read(PHONE).coins).toEqual({});
});

test('a late answer about a deleted wallet isn’t taken for one about the next', async () => {
  await restore(PHONE, [BTC86]);
  lie = '0';
  // Holds back the first search's answer, which is also the one with the lie, until the wallet has
  // been erased and restored. Taken for an answer about the new wallet, its zero would leave one
  // address instead of two.
  await wallets.services.fail({ path: '/api', contains: 'getBalances', delay: 500, times: 1 });
  const search = searchAddresses(PHONE);
  await restore(PHONE, [BTC86]);
  await Promise.all([search, searchAddresses(PHONE)]);
  expect(countAddresses(PHONE)).toEqual({ [BTC86]: 2 });
});

test('one wrong answer neither hides a balance for good nor adds unused addresses', async () => {
  await restore(PHONE, [BTC86]);
  lie = '0';
  await searchAddresses(PHONE);
  expect(countAddresses(PHONE)).toEqual({ [BTC86]: 1 });
  // The second address was wrongly reported as empty. An hour later the search must ask again
  // instead of relying on its earlier result.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR);
  await searchAddresses(PHONE);
  expect(countAddresses(PHONE)).toEqual({ [BTC86]: 2 });
  // Now the answer claims a balance on each address it covers. The count must stay at two, so a
  // single positive answer isn't enough to add addresses.
  lie = '7';
  await restore(PHONE, [BTC86]);
  await searchAddresses(PHONE);
  expect(countAddresses(PHONE)).toEqual({ [BTC86]: 2 });
  vi.restoreAllMocks();
});

test('money that another phone has moved to an address that it has added is found, and no other payment tells addresses', async () => {
  await restore(PHONE, [ETH]);
  const refresh = () => getTransactionService().fetchTxs({ cardId: PHONE, coinTypes: [ETH] });
  // Loads the existing history first, so that the payments below are the only news. The new-seed
  // mark then keeps the ordinary search from running, and the reset empties the log of requests.
  await refresh();
  AddressSearches.markAsNewSeed(PHONE);
  await wallets.services.reset();
  const derive = vi.spyOn(BaseSoftwareSdkAdapter.prototype, 'getAddressByExtendedKey');
  const found: [addresses: number | undefined, isAsked: boolean][] = [];
  // Three cases: this phone pays its own next address, another phone pays a stranger, and another
  // phone pays this wallet's next address. Only the last one shows that the wallet has more
  // addresses than this phone knows.
  for (const [isOther, toAddress] of [
    [false, etherAddress(1)],
    [true, `0x${'1'.repeat(40)}`],
    [true, etherAddress(1)],
  ] as const) {
    const { txId } = await wallets.pay(PHONE, { coinType: ETH, toAddress, amount: '0.5' });
    // Makes the payment look like one from another phone: without the signed payment and its
    // record, the next refresh meets it as unknown.
    if (isOther) {
      signedPayments.eraseAll();
      getTransactionRepository().deleteTx(txId);
    }
    await refresh();
    await searchAddresses(PHONE);
    const asked = JSON.stringify(await wallets.services.requests('/api'));
    // Index 5 has not been paid, so a request that names it shows that a search has taken place.
    found.push([countAddresses(PHONE)[ETH], asked.includes(etherAddress(5))]);
  }
  expect(found).toEqual([
    [1, false],
    [1, false],
    [expect.any(Number), true],
  ]);
  expect(found[2]?.[0]).toBeGreaterThan(1);
  // Each takes a phone a while, and every page of an old history asks for them.
  const further = derive.mock.calls.flatMap(([{ index }]) => index || []);
  expect(further).toEqual([...new Set(further)]);
  derive.mockRestore();
});

test('a coin of another release and a cut-off account key only end their own search', async () => {
  await restore(PHONE, []);
  // Stored directly, without `recoverWallets`, because neither entry could come from it: one coin
  // is unknown here, and the other's key is too short to decode.
  getWalletRepository().createWallets(PHONE, [
    newTestWallet('NEWCOIN', ['new1'], { extendedKey: 'key' }),
    newTestWallet(XRP, ['r1'], { extendedKey: 'xpub6Cds' }),
  ]);
  const accounts = await readAccounts(PHONE, [ETH]);
  getWalletRepository().createWallets(PHONE, await recoverWallets(PHONE, [ETH], undefined, accounts));
  await searchAddresses(PHONE);
  expect(countAddresses(PHONE)).toEqual({ NEWCOIN: 1, [XRP]: 1, [ETH]: 13 });
  // The unknown coin gets no progress record, while XRP has one although its key is unusable. ETH
  // comes after both and is still searched to the end.
  expect(Object.keys(AddressSearches.read(PHONE).coins)).toEqual([XRP, ETH]);
});

test('a new address is never one that the search has just added', async () => {
  await restore(PHONE, [ETH]);
  const { walletId = '' } = getWalletRepository().findOneByFilter({ cardId: PHONE, coinType: ETH }) ?? {};
  // Started but not awaited, so index 1 is stored while the new address is being derived. The
  // result must take that into account and move on to index 2.
  const adding = deriveNewAddress(ETH, PHONE);
  getWalletRepository().createAddressesForSameNetwork(walletId, etherAddress(1));
  expect(await adding).toBe(etherAddress(2));
});

/** As it is owned on the simulated chain. */
async function giveNft(to: string): Promise<void> {
  const piece = { contract: '0x1111111111111111111111111111111111110721', tokenId: 1 };
  const abi = new Interface(['function transferFrom(address, address, uint256)']);
  const data = abi.encodeFunctionData('transferFrom', [etherAddress(0), to, piece.tokenId]);
  const node = await getEvmNode('ETH');
  // Lets the node accept a transaction from this address without its private key. The address is
  // both sender and owner in the transfer.
  await node.call('anvil_impersonateAccount', etherAddress(0));
  await node.call('eth_sendTransaction', { from: etherAddress(0), to: piece.contract, data });
}

test('an address is found whose coins are all staked, or that has nothing but LBTC or an NFT', async () => {
  const tron = WalletFactory.createWallet(TRX, PHONE);
  const address = await tron.getAddressBySeed(2);
  await wallets.services.fund({ chain: 'TRX', address, amount: '50' });
  const offers = await getStakeService().fetchCoinListNoThrow([TRX]);
  const [offer] = offers;
  const [validator] = offer?.validators ?? [];
  if (!offer || !validator) throw new Error('nothing is offered');
  // Stakes the whole 50 that the address received, so that its plain balance no longer gives it
  // away.
  const order = {
    coinType: TRX,
    holder: { address, index: 2, keyId: '' },
    amount: '50',
    validator,
    offer,
    positions: [],
  };
  // The second argument rejects when it is used, so the test fails if building this stake needs a
  // call to a contract.
  const { rawData } = await getStakingRoad(TRX).stake(order, () => Promise.reject(new Error('no call')));
  const request = { ...rawData, fee: await tron.estimateTxFee(rawData) };
  await tron.sendSignedTransaction(request, await tron.signData({ rawData: request }));
  await wallets.services.fund({
    chain: 'ETH',
    tokenId: ETH_LBTC.split(':')[1],
    address: etherAddress(14),
    amount: '0.1',
  });
  await restore(PHONE, [TRX, ETH]);
  await searchAddresses(PHONE);
  // The stake is on index 2 and the LBTC on index 14, hence 3 and 15. The NFT then goes to index
  // 16, which makes 17.
  expect(countAddresses(PHONE)).toEqual({ [TRX]: 3, [ETH]: 15 });
  await giveNft(etherAddress(16));
  await restore(PHONE, [ETH]);
  await searchAddresses(PHONE);
  expect(countAddresses(PHONE)).toEqual({ [ETH]: 17 });
});

test('a token that is added during the search has all addresses of its network', async () => {
  await restore(PHONE, [ETH]);
  // Prepared before the network's further addresses are stored, so this record doesn't know them.
  // Creating it afterwards has to bring it up to the three that ETH has by then.
  const token = await recoverWallets(PHONE, [ETH_USDT]);
  const { walletId = '' } = getWalletRepository().findOneByFilter({ cardId: PHONE, coinType: ETH }) ?? {};
  getWalletRepository().createAddressesForSameNetwork(walletId, etherAddress(1), etherAddress(2));
  getWalletRepository().createWallets(PHONE, token);
  expect(countAddresses(PHONE)).toEqual({ [ETH]: 3, [ETH_USDT]: 3 });
});

test('whoever has used many addresses finds the money behind the thirtieth, and others are asked for no more', async () => {
  const { requests, reset, fund } = wallets.services;
  // Collects what looks like a TRON address, a T and 33 more characters, from the requests since
  // the last reset.
  const askedFor = async () =>
    (await requests('/api')).flatMap(({ body }) => JSON.stringify(body).match(/T\w{33}/g) ?? []);
  const addressOf = (index: number) => WalletFactory.createWallet(TRX, PHONE).getAddressBySeed(index);
  await reset();
  await restore(PHONE, [TRX]);
  await searchAddresses(PHONE);
  // Checked before the further addresses are funded: with little use of the wallet, the search has
  // to stop before index 30.
  expect(await askedFor()).not.toContain(await addressOf(30));
  // Up to 36, each funded address is nine indexes after the previous one, which keeps the search
  // going past the thirtieth. Index 48 is twelve further on and is expected to stay unfound, so
  // the count is 36 + 1 = 37.
  for (const index of [9, 18, 27, 36, 48])
    await fund({ chain: 'TRX', address: await addressOf(index), amount: '1' });
  await restore(PHONE, [TRX]);
  await searchAddresses(PHONE);
  expect(countAddresses(PHONE)).toEqual({ [TRX]: 37 });
});
