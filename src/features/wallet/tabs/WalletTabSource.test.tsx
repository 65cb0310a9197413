/*
 * Checks when the code and the rows of a tab are asked for, using a small page around
 * `WalletTabSource`. The test entry logs 'code' for an import and 'rows' for a fetch in `asked`,
 * while `isOnline` and `isSilent` decide whether these succeed. Both tests share this state, so
 * the second one sets it anew before it renders.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { FetcherError } from '@/services/http/axiosFetcher';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { WalletTab } from '@/ui/tabs/useTabItems';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { useTask } from '@/utils/hooks/useTask';
import { type ShownTab, WalletTabSource } from './WalletTabSource';
import type { AddedTab } from './walletTab';

const renderRow = ({ item }: { item: string }) => <Text>{item}</Text>;

const asked: string[] = [];
let isOnline = false;
let isSilent = false;

function usePositions() {
  const task = useTask(async () => {
    asked.push('rows');
    if (isSilent) throw new FetcherError('503', 503);
    return ['2 ETH'];
  });
  return { task, empty: <Text>Nothing earns yet</Text>, rowRenderer: renderRow };
}

const entry: AddedTab = {
  key: WalletTab.Earn,
  nameKey: 'mk_btn_title_earn',
  async load() {
    asked.push('code');
    if (!isOnline) throw new Error('offline');
    return usePositions;
  },
};

function Home() {
  const [isFocused, setIsFocused] = useState(false);
  // Keeps the last reported list while the tab is in the background, so it can be drawn again at
  // once.
  const [shown, setShown] = useState<ShownTab>();
  return (
    <>
      <Text onPress={() => setIsFocused(!isFocused)}>Switch</Text>
      <WalletTabSource entry={entry} isFocused={isFocused} onChange={setShown} />
      {isFocused && shown && <RecyclerView {...shown} />}
    </>
  );
}

/**
 * The async `act` lets promises settle that the click has set off, before the test goes on.
 */
const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));

test('a tab loads when it is opened, can be retried, and keeps its rows in the background', async () => {
  renderOnPhone(<Home />);
  expect(asked).toEqual([]);
  await press('Switch');
  // The first import has failed by now. The retry therefore logs a second 'code', and 'rows'
  // follows only after that import has succeeded.
  isOnline = true;
  await press('Try again');
  await screen.findByText('2 ETH');
  await press('Switch');
  await press('Switch');
  await screen.findByText('2 ETH');
  expect(asked).toEqual(['code', 'code', 'rows']);
});

test('the rows of a tab that nobody has answered are asked for again while the tab is seen', async () => {
  vi.useFakeTimers();
  isOnline = true;
  isSilent = true;
  // Emptied in place, because the test entry goes on pushing into this same array.
  asked.length = 0;
  renderOnPhone(<Home />);
  await press('Switch');
  await press('Switch');
  // The tab is in the background during this minute, so its failed fetch must not be repeated.
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(asked).toEqual(['code', 'rows']);
  await press('Switch');
  isSilent = false;
  await act(() => vi.advanceTimersByTimeAsync(4000));
  screen.getByText('2 ETH');
  vi.useRealTimers();
});
