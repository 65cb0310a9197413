/*
 * Checks what the coin lists show for a typed search. The first group drives CoinSelectorModal
 * through the states of an outside search, with Selector playing the parent that stores the
 * keyword. The second renders CoinListView alone with a fixed query, to see which coins its words
 * match.
 */
import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { CoinListView } from './CoinListView';
import { type CoinSearch, CoinSelectorModal } from './CoinSelectorModal';

const ADDRESS = '0xdac17f958d2ee523a2206206994597c13d831ec7';
const NOTHING = 'No coin found';
const FAILED = 'This couldn’t be loaded';

/**
 * Holds the keyword in state as a real search service would, so that the modal can see its
 * debounced text come back. The only coin is Tether, whose names don't contain the address that is
 * typed; it can be found only through foundFor.
 */
function Selector({ answer, foundFor }: { answer: Partial<CoinSearch>; foundFor?: string }) {
  const [keyword, setKeyword] = useState('');
  const tether = { coinType: CoinType.ETH_USDT, name: 'Tether', symbol: 'USDT', foundFor };
  // The answer is spread last so that a case can replace any part. With an empty setKeyword the
  // keyword stays '' while the typed text is the address, and the modal goes on treating the
  // search as under way.
  const search = { loading: false, error: undefined, tryAgain: vi.fn(), keyword, setKeyword, ...answer };
  return (
    <CoinSelectorModal
      coins={[tether]}
      isVisible
      title=""
      search={search}
      setIsVisible={vi.fn()}
      onClickCoin={vi.fn()}
    />
  );
}

// An empty list of shown texts means that neither the coin, the failure nor the “nothing found”
// note may appear: the loading page stands there instead.
test.each<[name: string, answer: Partial<CoinSearch>, foundFor: string | undefined, shown: string[]]>([
  ['hasn’t begun', { setKeyword() {} }, undefined, []],
  ['is on its way', { loading: true }, undefined, []],
  ['has failed', { error: new Error('down') }, undefined, [FAILED]],
  ['has found nothing', {}, undefined, [NOTHING]],
  ['has found a token by its address', {}, ADDRESS, ['Tether']],
])('a search that %s says what is known', async (_name, answer, foundFor, shown) => {
  // Time also advances by itself, since the awaited queries below wait with timers and would
  // otherwise hang.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await prepareDatabase();
  renderOnPhone(
    <WithStore>
      <OverlayHost>
        <Selector answer={answer} foundFor={foundFor} />
      </OverlayHost>
    </WithStore>,
  );
  fireEvent.change(await screen.findByRole('searchbox'), { target: { value: ADDRESS } });
  // Longer than the modal's pause of 500 ms, so the keyword has been set by now unless the case
  // prevents it.
  await vi.advanceTimersByTimeAsync(1000);
  const all = [NOTHING, FAILED, 'Tether'];
  // Compares all three texts at once, so one that shouldn't be there fails the test too. The
  // filter keeps the order of the list above.
  await vi.waitFor(() => expect(all.filter(text => screen.queryByText(text))).toEqual(shown));
  vi.useRealTimers();
});

test.each([
  ['toncoin', CoinType.TON],
  ['usdt trc20', CoinType.TRX_USDT],
  ['usdt trx', CoinType.TRX_USDT],
])('%o finds a coin by a name that people or exchanges give it', async (queryText, coinType) => {
  await prepareDatabase();
  // The two Tether coins have the same name and symbol, so only the words for their network can
  // tell them apart.
  const coins = [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' },
    { coinType: CoinType.TON, name: 'TON', symbol: 'TON' },
    { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT' },
    { coinType: CoinType.TRX_USDT, name: 'Tether USD', symbol: 'USDT' },
  ];
  renderOnPhone(
    <WithStore>
      <CoinListView coins={coins} queryText={queryText} onQueryTextChanged={vi.fn()} onClickCoin={vi.fn()} />
    </WithStore>,
  );
  const rows = await screen.findAllByTestId(/^select_coin_/);
  // The whole list is compared: “usdt trx” must leave out the USDT on Ethereum as well as find the
  // one on Tron.
  expect(rows.map(row => row.dataset.testid)).toEqual([`select_coin_${coinType}`]);
});
