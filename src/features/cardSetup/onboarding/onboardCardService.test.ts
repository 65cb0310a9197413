/*
 * Checks what `OnboardCardService` stores, refuses and copies, using the repositories and the
 * store, with keys derived from a known phrase. Each test first lays down what the phone already
 * has, then passes a `held` card as if it had just been read, and looks at the error or the stored
 * wallets. The first four tests use card IDs of their own, while the table at the end repeats some
 * and therefore erases wallets first.
 */
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { knownPhrase } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { deriveExtendedKeyMapForSoftware } from '@/chains/accounts';
import { DEFAULT_COIN_TYPES, getDefaultCoinTypes } from '@/chains/recoverWallets';
import { eraseWallet } from '@/chains/walletStores';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { OnboardMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { stubLocalStorage } from '../../../../tools/testing/localStorage';
import { CardHoldsOtherWalletError, OnboardCardService } from './onboardCardService';

// Imports are evaluated before this call, so the stub is there for the tests but not while the
// modules load.
stubLocalStorage();

test('a second card of a set opens the existing wallet, and adds none', async () => {
  await prepareDatabase();
  const cards = getCardRepository();
  const accountDigest20 = 'ab'.repeat(20);
  cards.create('QDR0000001');
  cards.markAsOnboarded('QDR0000001', true);
  const held = { cardId: 'QDR0000002', accountDigest20 } as ConnectedCardInfo;
  // The second one as early versions have stored it.
  for (const stored of [accountDigest20, '']) {
    // The short digest is the first 10 of the 40 characters, and stays the same in both rounds.
    cards.updateAccountDigests('QDR0000001', accountDigest20.slice(0, 10), stored);
    // The known card has no wallets, so the empty key map contradicts nothing. The service gets
    // past its key check and throws for the twin.
    await expect(
      OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap: {} }),
    ).rejects.toMatchObject({ name: 'CardAlreadyOnboardedError', scannedCardId: 'QDR0000001' });
  }
  // The refusal comes before the service creates a card, so the second one leaves no entry.
  expect(cards.findAllOnboarded().map(({ cardId }) => cardId)).toEqual(['QDR0000001']);
});

test('a restored card’s further addresses are searched, also after another wallet was created', async () => {
  await prepareDatabase();
  const cardId = 'QDR0000003';
  getCardRepository().create(cardId);
  getCardRepository().markAsOnboarded(cardId, true);
  // Leaves the method of another set-up in the store. The service must not consult it in a repair,
  // or it would mark this card as a new seed and skip the search.
  getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.AppGenerateSeed));
  const held = { cardId, accountDigest20: 'cd'.repeat(20) } as ConnectedCardInfo;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES);
  await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap, isRepair: true });
  expect(AddressSearches.isLooking(cardId)).toBe(true);
});

test('a card with a new seed shows no wallet of its old one', async () => {
  await prepareDatabase();
  const cardId = 'QDU0000005';
  const cards = getCardRepository();
  cards.create(cardId);
  cards.updateAccountDigests(cardId, 'ab'.repeat(5), 'ab'.repeat(20));
  cards.markAsOnboarded(cardId, true);
  const ripple = { coinType: CoinType.XRP, coinName: 'XRP', symbol: 'XRP', decimals: 6, explorerUrl: '' };
  // With no stored wallet there would be nothing to protect, and the service would go on without
  // asking.
  getWalletRepository().createWallets(cardId, [{ ...ripple, addresses: [], enabled: true, extendedKey: '' }]);
  const held = {
    cardId,
    accountDigest: 'cd'.repeat(5),
    accountDigest20: 'cd'.repeat(20),
  } as ConnectedCardInfo;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES);
  // The rejection is turned into a value because the test goes on to call `replaceWallets` on it.
  const failure = await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap }).catch(
    e => e,
  );
  expect(failure).toBeInstanceOf(CardHoldsOtherWalletError);
  // The mark is set before the error is thrown, so it doesn't depend on the user's answer.
  expect(cards.findOneById(cardId)?.lostPairing).toBe(true);
  // Runs the onboarding again with `replacesWallets`, which erases the old wallets before it
  // creates the new ones.
  await failure.replaceWallets();
  const coins = getWalletRepository().queryWalletsByFilter({ cardId });
  // `sort` works in place, so the shared constant is copied first.
  expect(coins.map(({ coinType }) => coinType).sort()).toEqual([...DEFAULT_COIN_TYPES].sort());
});

test('the owner of a card can replace a single odd key that this phone has of it', async () => {
  await prepareDatabase();
  const cardId = 'QDR0000006';
  const accountDigest20 = 'ef'.repeat(20);
  const held = { cardId, accountDigest20 } as ConnectedCardInfo;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES);
  const { ETH, BTC86 } = CoinType;
  // ETH gets the key of BTC86, so one comparison fails while others match. A single match is
  // enough to rule out `WrongAccountDigestError`, but all must match for the wallets to count as
  // the card's own.
  const stored = { ...extendedKeyMap, [ETH]: extendedKeyMap[BTC86] ?? '' };
  await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap: stored });
  // The digest is the same and only a key differs, so the user gets the error that can be
  // confirmed.
  await expect(
    OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap, isRepair: true }),
  ).rejects.toThrow(CardHoldsOtherWalletError);
});

test.each([
  ['SW1', 'QDU0000011'],
  ['QDR0000011', 'QDU0000012'],
  ['QDU0000013', 'QDR0000012'],
  ['QDM0000011', 'QDM0000012'],
  // The M card's keys may differ from others.
  ['QDM0000011', 'QDU0000014', false],
  ['SW1', 'QDM0000013', false],
])(
  'the wallet of %s is all there on %s, a new card with its phrase',
  async (from, cardId, isCopied = true) => {
    await prepareDatabase();
    const { BTC, BTC86, ETH, XRP, ADA, ETH_USDT } = CoinType;
    const [cards, wallets] = [getCardRepository(), getWalletRepository()];
    // `copySameWallet` searches all cards, and SW1 and QDM0000011 occur in two rows each.
    // Leftovers of an earlier row could be taken as the source.
    for (const card of cards.query({})) eraseWallet(card.cardId);
    const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, [BTC, BTC86, ETH]);
    // The ETH key is what links the old wallet to the new card: `compareKeys` skips coins that are
    // missing from the key map, such as ETH_USDT.
    const mine = { extendedKey: extendedKeyMap[ETH] ?? '' };
    const add = (owner: string, ...coins: ReturnType<typeof newTestWallet>[]) => {
      if (!cards.findOneById(owner)) cards.create(owner);
      wallets.createWallets(owner, coins);
    };
    // The second address and the hidden XRP are details that a fresh recovery wouldn't bring back,
    // so they prove the copy.
    add(from, newTestWallet(ETH, ['0xa', '0xb'], mine), newTestWallet(XRP, ['r'], { enabled: false }));
    add(from, newTestWallet(ETH_USDT, ['0xa', '0xb'], mine), newTestWallet(ADA, ['addr']));
    const ether = wallets.findOneByFilter({ cardId: from, coinType: ETH });
    // Index 1 is the second address, 0xb.
    wallets.updateAddressLabel(ether?.walletId ?? '', 1, 'Savings');
    AddressSearches.write(from, { coins: {}, addresses: { SOL: ['So2'] } });
    // One with fewer coins, and one of another seed, which tells the same digest.
    add(`${from}9`, newTestWallet(ETH, ['0xa'], mine));
    // The card ending in 8 shares this digest and has six coins against four. It would win if
    // digests counted, so the result shows that keys decide.
    const digest = { accountDigest: '12'.repeat(5), accountDigest20: '12'.repeat(20) };
    add(
      `${from}8`,
      ...[ETH, XRP, ADA, 'SOL', 'TRX', 'DOGE'].map(coinType => newTestWallet(coinType, ['0xc'])),
    );
    cards.updateAccountDigests(`${from}8`, digest.accountDigest, digest.accountDigest20);

    // A new seed would normally be marked as such. A copied wallet must not be, since its
    // addresses may have been used.
    getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.AppGenerateSeed));
    const held = { cardId, ...digest, SEVersion: 400, hasCardanoSeed: false } as ConnectedCardInfo;
    await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap });
    const coins = wallets.queryWalletsByFilter({ cardId });
    const found = coins.map(({ coinType }) => coinType).sort();
    // The Uvo card's wallet is older than its support for Cardano.
    const copied = isCopied ? [XRP, ETH_USDT, ...(cardId.startsWith('QDR') ? [ADA] : [])] : [];
    // ETH is both copied and a default coin, yet is expected once. `copied` therefore names only
    // what comes on top of the defaults.
    expect(found).toEqual([...getDefaultCoinTypes(cardId), ...copied].sort());
    // In these rows just one of the two is an M card, so the default coins are all there is to
    // check.
    if (!isCopied) return;
    expect(coins.find(({ coinType }) => coinType === XRP)?.enabled).toBe(false);
    expect(wallets.findOneByFilter({ cardId, coinType: ETH })?.addresses).toMatchObject([
      { address: '0xa' },
      { address: '0xb', label: 'Savings' },
    ]);
    // The new card searches for further addresses itself.
    expect(AddressSearches.read(cardId)).toMatchObject({ addresses: { SOL: ['So2'] } });
    // The copy starts with an empty `coins`, so these entries were made for the new card, one for
    // each of its wallets.
    expect(Object.keys(AddressSearches.read(cardId).coins).sort()).toEqual(found);
  },
);
