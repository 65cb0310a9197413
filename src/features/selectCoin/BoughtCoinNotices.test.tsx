/*
 * Checks when a form says that the wanted coin was replaced, how that coin is named, and the
 * warning about a closing network. getByText throws if nothing matches, so it needs no expect.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { BoughtCoinNotices } from './BoughtCoinNotices';

const { BTC86, ETH, ICX, TON } = CoinType;

test('a form that begins with another coin than the wanted one says so until the user has chosen', () => {
  const draw = (wanted: CoinType, shown: CoinType) => (
    <WithStore>
      <BoughtCoinNotices wanted={{ coinType: wanted }} shown={shown} />
    </WithStore>
  );
  const { rerender, unmount } = renderOnPhone(draw(TON, BTC86));
  screen.getByText(/TON isn’t available/);
  // The component remembers BTC86 as the first coin shown. ETH differs from it, which counts as
  // the user's choice, so the notice goes although TON is still wanted.
  rerender(draw(TON, ETH));
  expect(screen.queryByText(/isn’t available/)).toBeNull();
  // Rendering again would keep the remembered coin, so the last case needs a new mount.
  unmount();
  renderOnPhone(draw(ETH, ETH));
  expect(screen.queryByText(/isn’t available/)).toBeNull();
});

test.each([
  ['a coin of several networks', { coinType: CoinType.BASE_USDC }, 'USDC (Base)'],
  [
    'a token that only the market knows',
    { coinType: `${CoinType.ETH_PREFIX}0x1`, symbol: 'PEPE' },
    'PEPE (Ethereum)',
  ],
])('%s isn’t available on the network that is named', (_name, wanted, shown) => {
  renderOnPhone(
    <WithStore>
      <BoughtCoinNotices wanted={wanted} shown={ETH} />
    </WithStore>,
  );
  screen.getByText(text => text.startsWith(`${shown} isn’t available`));
});

test('a coin whose network is about to close is bought by nobody who doesn’t know', () => {
  // Months count from zero, so 11 is December. Only Date is faked, and real timers go on working.
  vi.useFakeTimers({ now: new Date(2026, 11, 1), toFake: ['Date'] });
  renderOnPhone(<BoughtCoinNotices shown={ICX} />);
  screen.getByText(/ICON network closes for good on 31 December/);
  vi.useRealTimers();
});
