/*
 * Checks which sentences the hint shows for various wallets, histories and hidden coins, with the
 * real database and store. For each case, a helper stores the wallets under a new card, makes that
 * card the current one, renders the hint and returns its text. The database must be ready before
 * the first case.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { MissingCoinsHint } from './MissingCoinsHint';

const { ADA, ARETH_SEPOLIA, BEP20_USDT, BSC, BTC, BTC49, BTC86, ETH, ETH_USDT, TRX, TRX_USDT } = CoinType;
const OTHER_ETHER = 'ETH on other networks appears once you’ve added it.';
const OTHER_USDT = 'USDT on other networks appears once you’ve added it.';
const BITCOIN = 'Bitcoin has several address types.';
const TOKENS = 'Tokens appear once you’ve added them.';

beforeAll(async () => {
  await prepareDatabase();
  provideCustomEvms(getCustomEvmService());
});

/**
 * Gives each call its own card, such as SW1 and then SW2, so that no case sees the wallets of
 * another.
 */
let cards = 0;

/** What the page of the first coin says to an owner of these coins. */
function read(
  model: string,
  own: readonly CoinType[],
  symbol: string,
  history: string,
  hidden: readonly CoinType[] = [],
) {
  cards += 1;
  const cardId = `${model}${cards}`;
  // The page belongs to the first coin, so the order matters: [ETH_USDT, ETH] tests the page of
  // USDT.
  const [coinType = ''] = own;
  getWalletRepository().createWallets(
    cardId,
    own.map(one => newTestWallet(one, ['address'], { enabled: !hidden.includes(one) })),
  );
  act(() => void store.dispatch(currentCardActions.cardSwitched(cardId)));
  // The history is read from both ends: 'empty, new phrase' sets both flags, 'used, new phrase'
  // only isNewSeed, and 'used' neither.
  const { unmount } = render(
    <NavigationContainer>
      <MissingCoinsHint
        wallet={{ coinType, symbol }}
        isEmpty={history.startsWith('empty')}
        isNewSeed={history.endsWith('new phrase')}
      />
    </NavigationContainer>,
    { wrapper: WithStore },
  );
  // Undefined if the hint renders nothing. The text must be read before unmounting removes it.
  const text = screen.queryByTestId('missing_coins_hint')?.textContent;
  unmount();
  return text;
}

// Each row has the model, the coins, the symbol of the first one, the history and the expected
// text. A token counts only for its own network: TRX_USDT doesn't stop the sentence about tokens
// on the page of ETH, but does on that of TRX.
test.each([
  ['SW', [ETH, BTC86], 'ETH', 'empty', `${OTHER_ETHER} ${TOKENS}`],
  ['SW', [ETH, ETH_USDT], 'ETH', 'empty, new phrase', OTHER_ETHER],
  ['SW', [ETH_USDT, ETH], 'USDT', 'empty', OTHER_USDT],
  ['SW', [BSC], 'BNB', 'empty', TOKENS],
  ['SW', [BTC86], 'BTC', 'empty', BITCOIN],
  ['SW', [BTC86, BTC49], 'BTC', 'empty', undefined],
  ['SW', [ADA], 'ADA', 'empty', undefined],
  ['SW', [ARETH_SEPOLIA], 'ETH', 'empty', undefined],
  // The M card holds one type of Bitcoin, and USDT on two networks
  ['QDM', [BTC], 'BTC', 'empty', undefined],
  ['QDM', [ETH_USDT], 'USDT', 'empty', OTHER_USDT],
  ['QDM', [ETH_USDT, BEP20_USDT], 'USDT', 'empty', undefined],
  ['QDU', [ETH, TRX, TRX_USDT], 'ETH', 'used', TOKENS],
  ['QDU', [TRX, TRX_USDT], 'TRX', 'used', undefined],
  ['QDU', [BTC86], 'BTC', 'used', undefined],
  ['QDU', [ETH], 'ETH', 'used, new phrase', undefined],
] as const)('%s with %s: %s, %s', (model, own, symbol, history, text) => {
  // No line ends within the link.
  expect(read(model, own, symbol, history)).toBe(text && `${text} Add\u00a0coins`);
});

test('nobody is told to add what he has hidden', () => {
  // The hidden token still counts as a token of Ethereum. Without it, a used ETH wallet on such a
  // card would get the sentence about tokens.
  expect(read('QDU', [ETH, ETH_USDT], 'ETH', 'used', [ETH_USDT])).toBeUndefined();
  expect(read('SW', [BTC86, BTC49], 'BTC', 'empty', [BTC49])).toBeUndefined();
});
