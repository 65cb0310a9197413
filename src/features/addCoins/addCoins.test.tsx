/*
 * Runs the whole flow of adding coins against the real database and store, with simulated cards in
 * place of real ones. A test opens a wallet, which mounts the container, then requests coins by a
 * plain function call and compares the result, the alerts and the stored addresses. The tests
 * share their cards and build on each other: wallets, digests and the custom network stay for
 * those that follow, so their order matters. The last tests check the search and the status of the
 * listed coins.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen, waitFor, within } from '@testing-library/react';
import { becomeKnownApp } from 'card/testing';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, thiefsSeeds, walletRegisters } from 'simulators/card/prepared';
import { beforeAll, expect, test, vi } from 'vitest';
import { deriveExtendedKeyMapForSoftware } from '@/chains/accounts';
import { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { RecoverCoinsTokensContainer } from '@/features/coinRecovery/RecoverCoinsTokensContainer';
import { useRecoverWalletsUseCase } from '@/features/coinRecovery/useRecoverWalletsUseCase';
import { IsGuestContext } from '@/features/guest/guestContext';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { UiAddCoinWalletItemStatus as Status } from '@/services/wallets/canHold';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { toShortDigest } from '@/utils/accountDigest';
import { getDisplayItems } from './displayItems';
import { useUiCoinItems } from './useUiCoinItems';

// Replaces Vitest's default limit of five seconds, as these tests derive keys and talk to
// simulated cards.
vi.setConfig({ testTimeout: 30_000 });

/**
 * The wallet on the phone and two cards. The oldest one can't hold some coins that the other can,
 * such as ATOM.
 */
const SOFTWARE = 'SW1';
const CARD = 'QDU0000001';
const OLDEST_CARD = 'QDM0000001';
const {
  ADA,
  ARETH,
  ATOM,
  BASE,
  BEP20_USDC,
  BSC,
  BTC86,
  DOGE,
  ETH,
  ETH_USDT,
  MATIC,
  OETH,
  SUI,
  TON,
  TRX,
  TRX_USDT,
  XRP,
  XRP_RLUSD,
  ZEC,
} = CoinType;
/**
 * Declared out here so that the hook gets the same array on each render.
 */
const SELECTED = [DOGE];
/** The published addresses of the test phrase. */
const ETH_ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const TRX_ADDRESS = 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH';
const SUI_ADDRESS = '0x5e93a736d04fbb25737aa40bee40171ef79f65fae833749e3c089fe7cc2161f1';

/**
 * The first address of each coin that the card has. A wallet without addresses still gets an
 * entry, with undefined, so a missing entry means that there is no wallet.
 */
const addressesOf = (cardId: string) =>
  Object.fromEntries(
    getWalletRepository()
      .queryWalletsByFilter({ cardId })
      .map(({ coinType, addresses }) => [coinType, addresses[0]?.address]),
  );

const around = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <NavigationContainer>{children}</NavigationContainer>
  </Provider>
);

/**
 * Reaches the container through the guest context. Only the test of a guest expects a call.
 */
const showRecoveredAlert = vi.fn();

/**
 * The card is switched before rendering, so that the container starts with the right one.
 */
function openWallet(cardId: string, isGuest = false): void {
  store.dispatch(currentCardActions.cardSwitched(cardId));
  renderOnPhone(
    around({
      children: (
        <IsGuestContext value={{ isGuest, showRecoveredAlert }}>
          <RecoverCoinsTokensContainer />
        </IsGuestContext>
      ),
    }),
  );
}

/** Adds coins, and resolves once that has ended. */
const add: typeof callAddCoins = (...request) => act(() => callAddCoins(...request));

/**
 * Stores a wallet without the flow under test: the keys come straight from the known phrase, so
 * that no card or alert is involved.
 */
async function giveWallet(cardId: string, coinType: CoinType): Promise<void> {
  const { recoverWallets } = renderHook(useRecoverWalletsUseCase).result.current;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, [coinType]);
  await recoverWallets(cardId, [coinType], undefined, { extendedKeyMap, addressMap: {} });
}

beforeAll(async () => {
  await prepareDatabase();
  provideCustomEvms(getCustomEvmService());
  for (const cardId of [SOFTWARE, CARD, OLDEST_CARD]) getCardRepository().create(cardId);
});

test('the phone’s wallet derives the keys of new coins from its phrase', async () => {
  // These tokens don't exist, so no node knows their decimals.
  vi.spyOn(Wallet.prototype, 'requireTokenDecimals').mockResolvedValue();
  openWallet(SOFTWARE);
  // No phrase is stored yet. The request resolves to false and explains itself on the screen; it
  // doesn't reject.
  expect(await add([TRX])).toBe(false);
  await screen.findByText(/doesn’t have the keys of this wallet/);

  await SecureKeychainManager.setGenericMnemonic(knownPhrase);
  // The chain's coin type, a colon and the contract's address make up the coin type of a token.
  const token = `${ETH}:0x00000000000000000000000000000000000000aa`;
  const info = { tokenName: 'Own token', symbol: 'OWN', decimals: '6' };
  // Three coins are requested, but four wallets result, because the token brings ETH with it.
  expect(await add([TRX, SUI, token], { [token]: info })).toBe(true);
  expect(addressesOf(SOFTWARE)).toEqual({
    [TRX]: TRX_ADDRESS,
    [SUI]: SUI_ADDRESS,
    [token]: ETH_ADDRESS,
    // It pays the token's fees.
    [ETH]: ETH_ADDRESS,
  });
  const stored = getWalletRepository().findOneByFilter({ cardId: SOFTWARE, coinType: token });
  // The decimals were given as the text '6' and are stored as a number.
  expect(stored).toMatchObject({ coinName: 'Own token', symbol: 'OWN', decimals: 6 });

  // Other pages offer to add a coin that has no address to show.
  getWalletRepository().updateSameNetworkAddressesHidden(SOFTWARE, TRX, 0, true);
  // TRX is in the wallet already. Adding it again succeeds and brings its hidden address back into
  // view.
  expect(await add([TRX])).toBe(true);
  const [tron] = getWalletRepository().queryWalletsByFilter({ cardId: SOFTWARE, coinType: TRX });
  expect(tron?.addresses[0]?.hidden).toBe(false);

  // Tokens use their chain's addresses, even without an account key: no recovery phrase is needed.
  await SecureKeychainManager.setGenericMnemonic('');
  // Sui names a coin by address, module and name. Repeating 'ab' 32 times gives the 64 hex digits
  // of a full address.
  const suiToken = `${SUI}:0x${'ab'.repeat(32)}::own::OWN`;
  // The details of a token may also come from an async function instead of an object. The expected
  // address is the one that SUI got above.
  expect(await add([suiToken], async () => ({ [suiToken]: info }))).toBe(true);
  expect(addressesOf(SOFTWARE)[suiToken]).toBe(SUI_ADDRESS);
});

test('a card is asked only for keys that it hasn’t given yet, also while another wallet is in use', async () => {
  await becomeKnownApp();
  await giveWallet(CARD, ETH);
  openWallet(SOFTWARE);
  // No simulated card is around yet, so this can only succeed with the key stored for ETH, which
  // BASE and ETH_USDT share. The cardId in the request wins over the current card, which is the
  // phone's wallet.
  expect(await add([BASE, ETH_USDT], undefined, { cardId: CARD })).toBe(true);
  expect(addressesOf(CARD)).toEqual({ [ETH]: ETH_ADDRESS, [BASE]: ETH_ADDRESS, [ETH_USDT]: ETH_ADDRESS });

  cardsAround.add('Uvo', { main: walletRegisters });
  // The M card doesn't know ATOM.
  const accountDigest = toShortDigest(await AccountDigestGenerator.bip32generate(knownPhrase));
  // A second card with the same wallet: the shared digest is what makes the three belong together.
  // Only this one is offered as an alternative, since the M card can't give the key for ATOM.
  getCardRepository().create('QDU0000002');
  for (const cardId of [OLDEST_CARD, CARD, 'QDU0000002']) {
    getCardRepository().updateCardInfo(cardId, { accountDigest, walletCreated: true });
    getCardRepository().markAsOnboarded(cardId, true);
  }
  // Not awaited at once, because the text to check is on the screen only while the request waits
  // for a card.
  const adding = callAddCoins([BTC86, ATOM], undefined, { cardId: CARD });
  await screen.findByText(/To use card QDU0000002 instead/);
  expect(await act(() => adding)).toBe(true);
  // A partial match, as the card still has the three coins from above.
  expect(addressesOf(CARD)).toMatchObject({
    [BTC86]: 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
    // A chain that only cards support.
    [ATOM]: 'cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4',
  });
});

test('whoever holds an impostor of the card gets no address of its thief, and is told why', async () => {
  openWallet(CARD);
  // This card answers with other seeds, while the digest stored for CARD in the test above is that
  // of the known phrase. DOGE needs a key that CARD hasn't given yet, so the card has to be asked.
  cardsAround.add('Uvo', { main: walletRegisters, thiefsSeeds });
  expect(await add([DOGE])).toBe(false);
  await screen.findByText('This card has a different wallet now');
  // The path is an array because a string would be split at dots and brackets, which a coin type
  // might contain.
  expect(addressesOf(CARD)).not.toHaveProperty([DOGE]);
});

test('a card whose firmware turns out to be too old while it is asked adds nothing', async () => {
  getCardRepository().updateCardInfo(CARD, {});
  openWallet(CARD);
  // Version 331 is given to the simulated card and not to the repository, so it can only come to
  // light while the card is asked.
  cardsAround.add('Uvo', { main: walletRegisters, seVersion: 331 });
  expect(await add([XRP_RLUSD])).toBe(false);
  expect((await screen.findByRole('alertdialog')).textContent).toMatch(/update/);
  expect(addressesOf(CARD)).not.toHaveProperty([XRP_RLUSD]);
});

test('a custom network is replaced by the official coin once the user agrees', async () => {
  // The number is the chain ID, and 8453 is that of Base. That is why adding BASE conflicts with
  // this network.
  const own = 'CustomEvm=8453';
  getCustomEvmService().createOrUpdate({
    chainId: 8453,
    name: 'Mine',
    symbol: 'M',
    rpcUrl: 'https://a.example',
  });
  await giveWallet(SOFTWARE, own);
  openWallet(SOFTWARE);
  // Stays pending until the alert is answered, so it can't be awaited before the click.
  const refused = callAddCoins([BASE]);
  fireEvent.click(await screen.findByRole('button', { name: 'Cancel' }));
  expect(await refused).toBe(false);
  // Refusing leaves the custom network's wallet as it was.
  expect(addressesOf(SOFTWARE)).toHaveProperty([own]);
  // The closed alert still fades out, and would be found in place of the next one.
  await waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull());

  const adding = callAddCoins([BASE]);
  const alert = await screen.findByRole('alertdialog');
  expect(alert.textContent).toContain('Base');
  fireEvent.click(within(alert).getByRole('button', { name: 'Got it' }));
  // Agreeing swaps the wallets: BASE appears with the same address that other EVM coins have, and
  // the custom network's wallet is gone.
  expect(await act(() => adding)).toBe(true);
  expect(addressesOf(SOFTWARE)).toHaveProperty([BASE], ETH_ADDRESS);
  expect(addressesOf(SOFTWARE)).not.toHaveProperty([own]);
});

// Each row leads to a different reason. No network with chain ID 5001 is created in these tests,
// and 'new' is not the name of a coin.
test.each<[string, CoinType, RegExp]>([
  [OLDEST_CARD, XRP_RLUSD, /can’t hold .*Uvo and Ro cards can/],
  [SOFTWARE, ATOM, /can’t hold Cosmos/],
  [CARD, ADA, /reset/],
  [CARD, ZEC, /update/],
  [CARD, 'CustomEvm=5001', /network is no longer in the app/],
  [CARD, 'new', /doesn’t know this coin yet/],
])('%s says why it can’t hold %s, and asks for no card', async (cardId, coinType, reason) => {
  // Here the version is stored beforehand, so the reasons that depend on it can be given without a
  // card. Rows for other wallets are not affected.
  getCardRepository().updateCardInfo(CARD, { seVersion: 345 });
  openWallet(cardId);
  expect(await add([coinType])).toBe(false);
  expect((await screen.findByRole('alertdialog')).textContent).toMatch(reason);
});

test('whoever has no wallet yet is led to setting one up', async () => {
  // Being a guest is decided by the context alone; the wallets that earlier tests stored for this
  // card don't change it.
  openWallet(SOFTWARE, true);
  expect(await add([TRX])).toBe(false);
  expect(showRecoveredAlert).toHaveBeenCalled();
});

// Covers other names of a coin, names of networks, and token standards with and without a hyphen.
// Only the first result counts, so these rows pin down the order and not the rest of the list.
test.each([
  ['ripple', XRP],
  ['Toncoin', TON],
  ['matic', MATIC],
  ['binance', BSC],
  ['bsc', BSC],
  ['Arbitrum One', ARETH],
  ['OP Mainnet', OETH],
  ['Polygon POS', MATIC],
  ['usdt trc20', TRX_USDT],
  ['usdt trc-20', TRX_USDT],
  ['usdt erc20', ETH_USDT],
  ['usdc bep20', BEP20_USDC],
])('whoever looks for %s finds that coin first', (searchText, coinType) => {
  store.dispatch(currentCardActions.cardSwitched(SOFTWARE));
  // The search text goes into both steps, as the hook and getDisplayItems each take it.
  const { result } = renderHook(() => useUiCoinItems([], searchText), { wrapper: around });
  expect(getDisplayItems(result.current, { searchText })[0]?.coinType).toBe(coinType);
});

test('the list marks the coins that are already added, and offers none that can’t be', () => {
  store.dispatch(currentCardActions.cardSwitched(SOFTWARE));
  const { result } = renderHook(() => useUiCoinItems(SELECTED, 'usdt'), { wrapper: around });
  // Reads result.current anew on each call, so it sees the list after every act below. Undefined
  // means that the coin isn't listed.
  const statusOf = (coinType: CoinType) =>
    result.current.find(item => item.coinType === coinType)?.itemStatus;
  // DOGE is found although the search is for 'usdt': the hook's list still contains coins that
  // don't match.
  expect(statusOf(DOGE)).toBe(Status.CanSelect_Selected);
  // BASE is in the wallet since the test that replaced the custom network.
  expect(statusOf(BASE)).toBe(Status.HaveAddedInWallet);
  // Whoever looks for a hidden coin here gets it back in sight.
  const { walletId = '' } = getWalletRepository().findOneByFilter({ cardId: SOFTWARE, coinType: BASE }) ?? {};
  // Hiding the wallet turns its status from added to selectable, without another render by hand.
  act(() => getWalletRepository().updateEnabled(walletId, false));
  expect(statusOf(BASE)).toBe(Status.CanSelect_Unselected);
  expect(statusOf(BTC86)).toBe(Status.CanSelect_Unselected);
  // The phone's wallet can't hold ATOM, so it is left out, unlike on the oldest card below, where
  // it is listed but can't be selected.
  expect(statusOf(ATOM)).toBeUndefined();
  expect(result.current[0]?.coinSymbol).toBe('USDT');
  act(() => void store.dispatch(currentCardActions.cardSwitched(OLDEST_CARD)));
  // Coins that only newer cards support are listed, but can't be selected.
  expect(statusOf(ATOM)).toBe(Status.CannotSelect_UvoOnly);
  // It holds USDT on Bitcoin, too.
  act(() => void store.dispatch(currentCardActions.cardSwitched(CARD)));
  // Several networks have USDT, and the one on Ethereum must stay ahead of the one on Bitcoin.
  expect(result.current[0]?.coinType).toBe(ETH_USDT);
});
