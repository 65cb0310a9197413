/*
 * Runs SelectAddedCoinContainer against a real database and store for one card: which coins can be
 * paid with, what an empty list says, and what a search answers. The last group checks where the
 * buttons of MissingCoins lead. The tests build on each other: balances and hidden coins left by
 * one are what the next ones start from, so their order matters.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';
import { getTokenAddress, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { MissingCoins } from '@/features/addCoins/MissingCoins';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { LoadingStatus, walletActions } from '@/state/wallet';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SelectAddedCoinContainer } from './SelectAddedCoinContainer';

// The container takes navigateToManage from this hook but calls it only on a press, which no test
// here does. The first tests can thus render without a navigator.
vi.mock('@/features/pageActions/useWalletPageActions', () => ({ useWalletPageActions: () => ({}) }));
vi.mock('@/ui/hooks/useShownCoins', () => ({ useShownCoins() {} }));

const CARD = 'SW1';
const LINK = '0x514910771af9ca656af840dff83e8264ecf986ca';
const Stack = createNativeStackNavigator();

// The database has to be ready before a repository is used, and the card has to be the current
// one, since the container lists the current card's wallets.
beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create(CARD);
  store.dispatch(currentCardActions.cardSwitched(CARD));
});

// ETH has 2 on the known address, which is enough whatever the new one holds. BSC has 0 there and
// an unknown amount on the new one, so its hasBalance is undefined and its row stays disabled.
test('a coin can be paid with while the balance of a new address isn’t known', async () => {
  const coins = { [CoinType.ETH]: '2', [CoinType.BSC]: '0' };
  getWalletRepository().createWallets(
    CARD,
    Object.keys(coins).map(coinType => newTestWallet(coinType, ['0xa'])),
  );
  getWalletRepository().updateBalances(
    CARD,
    Object.entries(coins).map(([coinType, balance]) => ({
      coinType,
      balances: [{ address: '0xa', balance }],
    })),
  );
  // Gives each wallet a second address after the balances were stored, so nothing is known of 0xb
  // yet.
  for (const { walletId } of getWalletRepository().queryWalletsByFilter({ cardId: CARD }))
    getWalletRepository().createAddressesForSameNetwork(walletId, '0xb');
  renderOnPhone(
    <WithStore>
      <SelectAddedCoinContainer disableNoBalanceItem onClickCoin={vi.fn()} />
    </WithStore>,
  );
  const rows = await screen.findAllByTestId(/^select_coin_/);
  // Disabled rows are still listed, so they are told apart by the attribute and not by their
  // absence.
  const open = rows.filter(row => !row.hasAttribute('disabled')).map(row => row.dataset.testid);
  expect(open).toEqual([`select_coin_${CoinType.ETH}`]);
});

// “Nothing to send yet” may appear only when emptiness is certain. Here it depends on BSC alone,
// because coinTypes leaves out the ETH that has a balance.
test('nobody is told that there is nothing while a new address may hold something', async () => {
  AddressSearches.markAsNewSeed(CARD);
  store.dispatch(walletActions.walletsLoadingStatusChanged(LoadingStatus.Finished));
  renderOnPhone(
    <WithStore>
      <SelectAddedCoinContainer
        disableNoBalanceItem
        coinTypes={[CoinType.BSC]}
        emptyComponent={<Text>Nothing to send yet</Text>}
        onClickCoin={vi.fn()}
      />
    </WithStore>,
  );
  const note = () => screen.queryByText('Nothing to send yet');
  expect(note()).toBeNull();
  // Now both addresses are known to hold 0, so nothing is left that could have a balance.
  const balances = ['0xa', '0xb'].map(address => ({ address, balance: '0' }));
  // The update goes through the repository, not through props. act lets React finish rendering
  // what follows from it before the next line looks.
  act(() => void getWalletRepository().updateBalances(CARD, [{ coinType: CoinType.BSC, balances }]));
  expect(note()).not.toBeNull();
});

// ETH still has its balance of 2 from the first test, so the wallet isn't empty although its list
// is. The container then shows the link for managing coins and ignores emptyComponent.
test('whoever has hidden all coins is led to them, and not told that there are none', () => {
  const wallets = getWalletRepository();
  for (const { walletId } of wallets.queryWalletsByFilter({ cardId: CARD }))
    wallets.updateEnabled(walletId, false);
  renderOnPhone(
    <WithStore>
      <SelectAddedCoinContainer
        disableNoBalanceItem
        emptyComponent={<Text>Nothing to send yet</Text>}
        onClickCoin={vi.fn()}
      />
    </WithStore>,
  );
  expect(screen.queryByText('Nothing to send yet')).toBeNull();
  expect(screen.getByText('Choose the coins you want to see here.')).toBeTruthy();
});

// The columns are the case, the typed text, the coins the list is limited to, and the text that
// has to appear. BNB counts as hidden because the test before has disabled its wallet.
test.each([
  ['a coin that the wallet doesn’t have', 'solana', undefined, 'Add SOL'],
  ['one of several kinds', 'bitcoin', undefined, 'Add Bitcoin Taproot'],
  ['one by another name', 'Ripple', undefined, 'Add XRP'],
  ['a token', 'tether', undefined, 'Add USDT'],
  ['a token by its contract', getTokenAddress(CoinType.ETH_USDT), undefined, 'Add USDT'],
  ['an own token by its contract', LINK.toUpperCase(), undefined, 'ChainLink Token'],
  ['one that only cards hold', 'cosmos hub', undefined, 'No coin found'],
  ['one that it has hidden', 'bnb', undefined, 'No coin found'],
  ['one that it has hidden on one of several networks', 'usdc', undefined, 'No coin found'],
  ['one that isn’t asked for', 'solana', [CoinType.ETH], 'No coin found'],
])('a search for %s', (_, text, coinTypes, answer) => {
  const wallets = getWalletRepository();
  // USDC on BSC is in the wallet but hidden, so a search for it mustn't offer to add USDC from
  // another network. The token at LINK is in the wallet; typed in capitals, its address still
  // matches because the list compares both sides in lower case.
  wallets.createWallets(CARD, [
    newTestWallet(CoinType.BEP20_USDC, ['0xa'], { enabled: false }),
    newTestWallet(getTokenType(CoinType.ETH, LINK), ['0xa']),
  ]);
  const ether = wallets.findOneByFilter({ cardId: CARD, coinType: CoinType.ETH });
  // Undoes for ETH what the test before did to all wallets. If no coin is enabled, the container
  // shows its empty view, which has no search field.
  wallets.updateEnabled(ether?.walletId ?? '', true);
  // MissingCoins stands in for the plain note unless the list is limited to certain coins. In that
  // case renderNotFound is undefined and CoinListView shows its own “No coin found”.
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Receive">
            {() => (
              <SelectAddedCoinContainer
                coinTypes={coinTypes}
                renderNotFound={
                  coinTypes ? undefined : searchText => <MissingCoins searchText={searchText} />
                }
                onClickCoin={vi.fn()}
              />
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  fireEvent.change(screen.getByPlaceholderText('Search by name or symbol'), { target: { value: text } });
  expect(screen.getByText(answer)).toBeTruthy();
});

// Both the button for one coin and the general one have to hand the search text on, so that the
// next page starts with the same search.
test.each(['Add USDT', 'Add coins'])('“%s” lists what was searched for', async button => {
  renderOnPhone(
    <WithStore>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Receive">{() => <MissingCoins searchText="tether" />}</Stack.Screen>
          <Stack.Screen name="ADD_COIN_TOKENS">
            {({ route }) => <Text>{JSON.stringify(route.params)}</Text>}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </WithStore>,
  );
  fireEvent.click(screen.getByText(button));
  await screen.findByText('{"searchText":"tether"}');
});
