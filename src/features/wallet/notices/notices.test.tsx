/*
 * Checks which notice wins above the coins, and that the hint to add coins is never lost without a
 * replacement. The tests set flags in the real storage modules and then read the rendered text.
 * Storage, database and store are shared by the tests, so each one starts with card QDU1 and a
 * visible hint, and those that set the flags for an only copy take them back.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { WalletPageAddCoinHintStorage as hints } from '@/services/wallets/addCoinHint';
import { setIsCopyEmptied } from '@/services/wallets/emptiedCopies';
import { setIsOnlyCopy } from '@/services/wallets/onlyCopy';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { AddCoinHintLink, TokenListHeaderContainer } from './TokenListHeaderContainer';

const HINT = 'Add coins';
const WARNING = 'Some of your coins won’t be supported for much longer.';
const addCoins = vi.fn();

beforeAll(prepareDatabase);
beforeEach(() => {
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  hints.markVisible('QDU1');
});
// Puts back the real clock even if a test fails before its end.
afterEach(() => {
  hints.clear();
  vi.useRealTimers();
});

/**
 * BNB is the default coin. Notice can be swapped for AddCoinHintLink, which then gets the very
 * same props.
 */
const renderHeader = (coinType: CoinType = CoinType.BNB, Notice = TokenListHeaderContainer) =>
  renderOnPhone(
    <Provider store={store}>
      <Notice
        deprecatedCoins={[{ coinType }]}
        onPressSunsetWarningKnowMore={() => {}}
        onPressAddBackup={() => {}}
        onPressAddCoin={addCoins}
      />
    </Provider>,
  );

test('the notice about a coin that is about to be removed comes before the hint to add coins', () => {
  // Months count from 0, so this is 1 June 2024, while the support for BNB is still ending. Just
  // Date is faked, so timers keep working.
  vi.useFakeTimers({ now: Date.UTC(2024, 5, 1), toFake: ['Date'] });
  renderHeader();
  expect([screen.queryByText(WARNING) !== null, screen.queryByText(HINT)]).toEqual([true, null]);
  // On 1 January 2026 the coin is past that state, its warning is gone and the hint gets its
  // place.
  vi.setSystemTime(Date.UTC(2026, 0, 1));
  renderHeader();
  expect(screen.queryByText(HINT)).not.toBeNull();
});

test('a network that closes for good is named with its last day, and with what is lost', () => {
  // 24 December 2026, a week before the closing day that the text names.
  vi.useFakeTimers({ now: Date.UTC(2026, 11, 24), toFake: ['Date'] });
  renderHeader(CoinType.ICX);
  const text =
    'The ICON network closes for good on 31 December 2026. Coins that you haven’t exchanged by then are lost.';
  expect(screen.queryByText(text)).not.toBeNull();
});

test('a card that was emptied isn’t called the only copy of its wallet', () => {
  const digest = 'a'.repeat(40);
  getCardRepository().create('QDU1');
  // The account digest links the card to the emptied copies, which are stored under the digest and
  // not under the card.
  getCardRepository().updateAccountDigests('QDU1', digest.slice(0, 10), digest);
  setIsOnlyCopy('QDU1', true);
  const shown = () => {
    const { unmount } = renderHeader();
    const isShown = !!screen.queryByText(/only copy/);
    // Unmounted each time, so the next call can't find the text of an earlier one.
    unmount();
    return isShown;
  };
  expect(shown()).toBe(true);
  setIsCopyEmptied(digest, 'QDU1', true);
  expect(shown()).toBe(false);
  // Takes back both flags, as a leftover only-copy warning would displace the hint in later tests.
  setIsCopyEmptied(digest, 'QDU1', false);
  setIsOnlyCopy('QDU1', false);
});

test('only the cards of a set tell which of them are empty, not another one with the same phrase', () => {
  const digest = 'b'.repeat(40);
  setIsCopyEmptied(digest, 'QDR9', true);
  const isTold = (cardId: string) => {
    getCardRepository().create(cardId);
    getCardRepository().updateAccountDigests(cardId, digest.slice(0, 10), digest);
    store.dispatch(currentCardActions.cardSwitched(cardId));
    const { unmount } = renderHeader();
    const isShown = !!screen.queryByText(/These cards are empty: QDR9/);
    unmount();
    return isShown;
  };
  // All three have the digest of the emptied QDR9. The difference comes from
  // CardTypeMapper.isRoCard, which holds for QDR8 alone.
  expect(['QDR8', 'QDU8', 'SW8'].map(isTold)).toEqual([true, false, false]);
});

test('pressing the hint to add coins closes it for that card', () => {
  renderHeader();
  fireEvent.click(screen.getByText(HINT));
  expect(addCoins).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(HINT)).toBeNull();
  hints.markVisible('QDU2');
  // Hiding is kept per card: QDU1 stays hidden when QDU2 is made visible, and without a card there
  // is no hint.
  expect([hints.getIsVisible('QDU1'), hints.getIsVisible('QDU2'), hints.getIsVisible()]).toEqual([
    false,
    true,
    false,
  ]);
});

test('that coins may be missing is always said: above the coins, or else below them', () => {
  // Looks for the sentence in the whole text of the component, since the hint and the link below
  // lay it out differently.
  const isSaid = (Notice: typeof TokenListHeaderContainer) => {
    const { container, unmount } = renderHeader(CoinType.BNB, Notice);
    const text = container.textContent;
    unmount();
    return text.includes('Coins you haven’t added are safe, but not in the total.');
  };
  const read = () => [TokenListHeaderContainer, AddCoinHintLink].map(isSaid);
  // The pairs are [above, below], and exactly one of them must be true.
  expect(read()).toEqual([true, false]);
  setIsOnlyCopy('QDU1', true);
  // The hint is still due, but the warning has taken its place, so the link says it.
  expect(read()).toEqual([false, true]);
  setIsOnlyCopy('QDU1', false);
  hints.markHidden('QDU1');
  // Now there is no warning, but the hint itself is hidden.
  expect(read()).toEqual([false, true]);
});

test('the hint to add coins disappears after five starts', async () => {
  const seen: boolean[] = [];
  for (let start = 1; start <= 6; start += 1) {
    // A fresh copy of the module stands for a new start of the app: what it keeps in memory is
    // lost, what it has stored remains.
    vi.resetModules();
    const { WalletPageAddCoinHintStorage } = await import('@/services/wallets/addCoinHint');
    // Counted twice per start, as when the page is shown again, but it may count once. Otherwise
    // the hint would be gone by the third start.
    for (const _ of ['shown', 'shown again']) WalletPageAddCoinHintStorage.countStart('QDU1');
    seen.push(WalletPageAddCoinHintStorage.getIsVisible('QDU1'));
  }
  expect(seen).toEqual([true, true, true, true, true, false]);
});
