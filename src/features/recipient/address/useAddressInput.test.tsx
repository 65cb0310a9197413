/*
 * Runs the hook behind the recipient field through typing, pasting, clearing and the checks of a
 * recipient. Most tests keep the address, and often a memo, in state as a page would, enter text,
 * and look at what the fields then hold and say. The clipboard and the answers of chains are
 * mocked where a result depends on them. Store and database are shared by the tests, so what one
 * leaves there is seen by the next.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react';
import { SYSTEM_PROGRAM_ID, TOKEN_PROGRAM_ID } from 'coin-packages/solana/keys';
import * as Clipboard from 'expo-clipboard';
import { type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { ContractUtils } from '@/chains/ethereum/contractUtils';
import { getSolanaNode } from '@/chains/solana/connection';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { getXrplRpcApi, type XrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { addressBookActions } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { useMemoUseCase } from '../memo/useMemoUseCase';
import { useAddressInput } from './useAddressInput';

// Runs once for all tests. Cards and wallets that one row creates are still there for the next.
beforeAll(prepareDatabase);

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <NavigationContainer>{children}</NavigationContainer>
  </Provider>
);

const SHOP = 'UQAREREREREREREREREREREREREREREREREREREREREREbvW';
const EXCHANGE = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';
/**
 * Digits alone have no capitals that could carry a checksum, so these made-up addresses are valid
 * as they stand. The small letters of PAYER carry none either.
 */
const FRIEND = `0x${'1'.repeat(40)}`;
const CONTRACT = `0x${'2'.repeat(40)}`;
const LOST = `0x${'3'.repeat(40)}`;
const KEPT = `0x${'4'.repeat(40)}`;
const PAYER = `0x${'a'.repeat(40)}`;
const MINT = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';
const SOLANA_WALLET = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const SHORT_SOLANA_WALLET = '8v2mddefuc1wB9gWZxCZVgCR4eZBhJCzX89tgmDdJxE';
const ISSUER = 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De';
const HOLDER = 'rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH';
const LEAVER = 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3';

test('the comment of a payment link goes with its address, a typed one stays', () => {
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState('');
      const memo = useMemoUseCase(CoinType.TON);
      const { props } = useAddressInput({ coinType: CoinType.TON, address, setAddress, memo });
      return { memo, enter: props.onChangeText };
    },
    { wrapper },
  );
  const enter = (text: string) => {
    act(() => result.current.enter?.(text));
    // Read from `result.current` after `act`, since each render replaces the object; one taken
    // before would still have the old memo.
    return result.current.memo.memo;
  };
  // The comment came with SHOP. Entering SHOP again keeps it, and entering EXCHANGE drops it,
  // since it would send money there with the reference of somebody else.
  expect(enter(`ton://transfer/${SHOP}?text=order-17`)).toBe('order-17');
  expect(enter(SHOP)).toBe('order-17');
  expect(enter(EXCHANGE)).toBe('');
  // From here on the memo is the user's own and tied to no address, so the next change of address
  // must leave it alone.
  act(() => result.current.memo.onChangeMemo('mine'));
  expect(enter(SHOP)).toBe('mine');
});

const DEPOSIT = `${HOLDER}?dt=4021`;
/**
 * The additional parameter gets the whole code refused: it stays in the field as entered, and its
 * tag isn't taken over.
 */
const REFUSED = `${DEPOSIT}&id=5`;
/**
 * The x ends up behind the last letter of the address and breaks it, while the tag is still
 * readable.
 */
const MISTYPED = DEPOSIT.replace('?', 'x?');
/**
 * Each beginning of the code, from its first character to the whole. The last entry equals DEPOSIT
 * and still isn't split, unlike the same text entered at once.
 */
const typed = Array.from(DEPOSIT, (_, at) => DEPOSIT.slice(0, at + 1));

/** What is entered, and what then stands in the two fields. */
type Step = [text: string, address: string, tag: string];
const read: Step = [DEPOSIT, HOLDER, '4021'];

// The steps of a row run in order on one hook, because the result depends on what was entered
// before. HOLDER right after its code keeps 4021, but HOLDER after an emptied field has no tag.
test.each<[string, ...Step[]]>([
  ['stays with its address', read, [HOLDER, HOLDER, '4021']],
  ['makes room for that of the next code', read, [`${HOLDER}?dt=5`, HOLDER, '5']],
  ['doesn’t go to another address', read, [LEAVER, LEAVER, '']],
  ['goes with its address', read, ['', '', ''], [HOLDER, HOLDER, '']],
  ['isn’t taken out of a refused code', [REFUSED, REFUSED, ''], [HOLDER, HOLDER, '']],
  ['stays in the code of a mistyped address', [MISTYPED, MISTYPED, '']],
  [
    'survives what is pasted behind its address',
    read,
    [`${HOLDER}107`, `${HOLDER}107`, '4021'],
    [HOLDER, HOLDER, '4021'],
  ],
  ['leaves with its address, also for a refused code', read, [`${LEAVER}?id=5`, `${LEAVER}?id=5`, '']],
  ['survives its address’s refused code', read, [REFUSED, REFUSED, '4021'], [HOLDER, HOLDER, '4021']],
  ['survives it for its own address alone', read, [REFUSED, REFUSED, '4021'], [LEAVER, LEAVER, '']],
  ['isn’t read while it is typed', ...typed.map((text): Step => [text, text, ''])],
])('the tag of an exchange’s code %s', (_, ...steps) => {
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState('');
      const memo = useMemoUseCase(CoinType.XRP);
      const { props } = useAddressInput({ coinType: CoinType.XRP, address, setAddress, memo });
      return { address, tag: memo.memo, enter: props.onChangeText };
    },
    { wrapper },
  );
  for (const [text, address, tag] of steps) {
    act(() => result.current.enter(text));
    expect(result.current).toMatchObject({ address, tag });
  }
});

test('an exchange’s code with a tag is refused where none can be sent', async () => {
  vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(DEPOSIT);
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState('');
      // No memo is passed, so the tag has nowhere to go. Taking only the address out of the code
      // would lose the tag unnoticed.
      return { address, ...useAddressInput({ coinType: CoinType.XRP, address, setAddress }) };
    },
    { wrapper },
  );
  await act(async () => result.current.props.onPaste());
  expect(result.current).toMatchObject({ address: DEPOSIT, isValid: false });
  // Emptied in between, so that the second half starts afresh: the code has to be refused when it
  // is entered as text, too, not only when it is pasted.
  act(() => result.current.props.onClear());
  act(() => result.current.props.onChangeText(DEPOSIT));
  expect(result.current).toMatchObject({ address: DEPOSIT, isValid: false });
});

test.each([
  [CoinType.TON, 'Pay ', `ton://transfer/${SHOP}?text=4021`, SHOP, '4021'],
  [CoinType.TON, 'Memo 107', ` TON:${SHOP}`, SHOP, ''],
  [CoinType.TON, 'Memo 107 ', `Address: ${SHOP}`, `Address: ${SHOP}`, ''],
  [CoinType.ETH, `My old address was ${FRIEND}, the new one is `, CONTRACT, CONTRACT, ''],
  [CoinType.ETH, `旧地址：${FRIEND}，新地址`, CONTRACT, CONTRACT, ''],
  // With a letter of the first one before it, the second one is an address as well.
  [CoinType.SOL, SOLANA_WALLET, ` ${SHORT_SOLANA_WALLET}`, SHORT_SOLANA_WALLET, ''],
])('%s: “%s” is deleted letter by letter before “%s”', (coinType, words, rest, address, comment) => {
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState('');
      const memo = useMemoUseCase(coinType);
      const { props } = useAddressInput({ coinType, address, setAddress, memo });
      return { address, shown: props.address, memo, enter: props.onChangeText };
    },
    { wrapper },
  );
  // The cursor stays where it is only if the field shows what was typed.
  for (let end = words.length; end > 0; end -= 1) {
    const text = words.slice(0, end) + rest;
    act(() => result.current.enter(text));
    expect(result.current).toMatchObject({ address: text, shown: text });
  }
  // The last letter goes here, and only now may the text be read: a link gives its address and
  // comment, while “Address: …” stays as it is.
  act(() => result.current.enter(rest));
  expect(result.current.address).toBe(address);
  // If only blanks surround the address, the field keeps showing them, though the address itself
  // has none. A link is replaced by its address in the field as well.
  expect(result.current.shown).toBe(rest.trim() === address ? rest : address);
  expect(result.current.memo.memo).toBe(comment);
});

test('once the address has changed, a typed memo isn’t the beginning of the pasted one', async () => {
  vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue('107');
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState(SHOP);
      const memo = useMemoUseCase(CoinType.TON);
      const { props } = useAddressInput({ coinType: CoinType.TON, address, setAddress, memo });
      return { memo, enter: props.onChangeText };
    },
    { wrapper },
  );
  act(() => result.current.memo.onChangeMemo('4021'));
  act(() => result.current.enter(EXCHANGE));
  // The change of address alone doesn't remove a typed memo. It only ends the typing, which
  // matters for the paste that follows.
  expect(result.current.memo.memo).toBe('4021');
  await act(async () => result.current.memo.onPasteMemo());
  // Adding the pasted text to the typed one would give “4021107”, a memo that nobody meant.
  expect(result.current.memo.memo).toBe('107');
});

test('a code for another coin is warned of until the next code, which may have the same address', () => {
  const { result } = renderHook(
    () => {
      const [code, setCode] = useState<{ address: string; otherCoin?: CoinType }>({ address: '' });
      // The page has to keep the other coin next to the address and hand both back, since the hook
      // gets them as props.
      const setAddress = (address: string, _: unknown, otherCoin?: CoinType) =>
        setCode({ address, otherCoin });
      return useAddressInput({ coinType: CoinType.ETH_USDT, ...code, setAddress }).props;
    },
    { wrapper },
  );
  const enter = (text: string) => {
    act(() => result.current.onChangeText(text));
    return result.current.doubts;
  };
  const warning = 'Only send POL to this address, over the Polygon network. Anything else may be lost.';
  // In a payment link, the number behind the @ is the chain ID, and 137 is Polygon. The field is
  // for a token on Ethereum, hence the warning.
  expect(enter(`ethereum:${FRIEND}@137?value=1e18`)).toEqual([warning]);
  expect(enter(FRIEND.slice(0, -1))).toEqual([]);
  // Typing the last digit again completes the same address, and no new code has been read, so the
  // warning has to return.
  expect(enter(FRIEND)).toEqual([warning]);
  // A code without a chain ID means Ethereum itself. It has to end the warning although the
  // address is the same.
  expect(enter(`ethereum:${FRIEND}`)).toEqual([]);
});

test.each([
  ['a part is added, and a double tap adds it once', SHOP.slice(0, 9), SHOP.slice(9), SHOP],
  ['a whole address takes the place of another', EXCHANGE, SHOP, SHOP],
  ['blanks change nothing', EXCHANGE, ' \n', EXCHANGE],
])('pasting into “To”: %s', async (_, before, text, expected) => {
  vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(text);
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState(before);
      return { address, ...useAddressInput({ coinType: CoinType.TON, address, setAddress }) };
    },
    { wrapper },
  );
  // In the first row, the first tap joins 9 characters and the rest to a whole address. The second
  // tap finds the same text in the clipboard and must not add it again.
  for (let tap = 0; tap < 2; tap += 1) await act(async () => result.current.props.onPaste());
  expect(result.current.address).toBe(expected);
});

test('an exchange that needs a tag can’t be chosen where none can be sent', async () => {
  // An account on the XRP Ledger with this flag demands a destination tag.
  const account_data = { Flags: 0x00020000 };
  const answer = { result: { account_data } } as Awaited<ReturnType<XrplRpcApi['getAccountInfo']>>;
  vi.spyOn(getXrplRpcApi(), 'getAccountInfo').mockResolvedValue(answer);
  const { result } = renderHook(
    () => {
      const recipient = { coinType: CoinType.XRP, address: HOLDER, setAddress: () => {} };
      // The same recipient twice, both without a memo. Only the second declares that none can be
      // sent, and only that one may be refused.
      return [useAddressInput(recipient), useAddressInput({ ...recipient, isWithoutMemo: true })];
    },
    { wrapper },
  );
  // The account is looked up after the render. Without this wait, both results could be read
  // before the answer is there.
  await act(vi.dynamicImportSettled);
  expect(result.current.map(({ isValid }) => isValid)).toEqual([true, false]);
  expect(result.current[1]?.props.errorText).toBe('This recipient needs a tag');
});

test('an address that the oldest card can’t pay is named as such, and can be saved', () => {
  store.dispatch(currentCardActions.cardSwitched('QDM0000001'));
  // The prefix bc1p marks a Taproot address. It is a valid Bitcoin address, so the refusal below
  // can't come from its form.
  const address = 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr';
  const contact = { coinType: CoinType.BTC, address, setAddress: () => {} };
  // Saving a contact involves no payer, so the limits of the card don't matter there. With a
  // payer, the same address is refused.
  const { result } = renderHook(
    () => [useAddressInput(contact), useAddressInput({ ...contact, payer: 'bc1q' })],
    { wrapper },
  );
  expect(result.current.map(({ isValid }) => isValid)).toEqual([true, false]);
  expect(result.current[1]?.props.errorText).toMatch(/^Your card can’t pay to addresses of this kind/);
  // The store outlives this test, so the card must not stay the current one for those that follow.
  act(() => store.dispatch(currentCardActions.cardSwitched(undefined)));
});

test('a contact with a memo isn’t named where none can be sent', () => {
  const contact = { id: '1', label: 'Exchange', coinType: CoinType.TON, address: EXCHANGE, memo: '4021' };
  store.dispatch(addressBookActions.contactAddressAdded(contact));
  const { result } = renderHook(
    () => {
      const memo = useMemoUseCase(CoinType.TON, '4021');
      const recipient = { coinType: CoinType.TON, address: EXCHANGE, setAddress: () => {} };
      // The contact stands for the address together with its memo. The second field has no memo,
      // so the name would suggest a payment that reaches the contact when it may not.
      return [useAddressInput({ ...recipient, memo }), useAddressInput(recipient)];
    },
    { wrapper },
  );
  expect(result.current.map(({ props }) => props.label)).toEqual(['Exchange', '']);
});

test('an address that came without its leading zero gets it, and says so', () => {
  // 64 digits behind the 0x. Without the zero there are 63, the only length that gets one put in
  // front.
  const whole = `0x0${'a'.repeat(63)}`;
  const { result } = renderHook(
    () => {
      const [address, setAddress] = useState('');
      return { address, ...useAddressInput({ coinType: CoinType.APTOS, address, setAddress }) };
    },
    { wrapper },
  );
  const enter = (text: string) => act(() => result.current.props.onChangeText(text));
  enter(whole.replace('0x0', '0x'));
  expect(result.current).toMatchObject({ address: whole, isValid: true });
  expect(result.current.props.doubts).toEqual([expect.stringContaining('a 0 was put in front')]);
  // Somebody who types is at the last digit but one.
  enter(whole.slice(0, -1));
  // This one has 63 digits as well, a 0 and 62 times a, so its length alone would earn it another
  // zero. As the rest of an address that is being edited, it has to stay untouched.
  expect(result.current).toMatchObject({ address: whole.slice(0, -1), isValid: false });
});

// Each row gives the recipient, the coin, the address, the contract of what is sent, whether it
// may be chosen, and the one notice expected. An undefined notice means that the field must say
// nothing at all.
test.each([
  ['a friend', CoinType.ETH, FRIEND, undefined, true, undefined],
  ['a collection’s own contract', CoinType.ETH, CONTRACT, CONTRACT, false, /belongs to nobody/],
  ['somebody on another network', CoinType.TRX_USDT, FRIEND, undefined, false, /^This.*You need one on TRON/],
  ['nobody', CoinType.TRX_USDT, FRIEND.slice(1), undefined, false, /isn’t a valid TRON address/],
  ['a contract', CoinType.ETH, CONTRACT, undefined, true, /smart contract/],
  ['who pays', CoinType.ETH, PAYER, undefined, true, /the address that pays/],
  ['an erased card', CoinType.ETH, LOST, undefined, true, /“Savings”, which this phone can’t use/],
  ['an erased card whose wallet another one has', CoinType.ETH, KEPT, undefined, true, undefined],
  ['who holds the token', CoinType.XRP_RLUSD, HOLDER, undefined, true, undefined],
  [
    'a Bitcoin address',
    CoinType.BCH,
    '1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa',
    undefined,
    true,
    /could also be a Bitcoin/,
  ],
  ['a token of Solana', CoinType.SOL, MINT, undefined, true, /smart contract/],
  ['a wallet on Solana', CoinType.SOL, SOLANA_WALLET, undefined, true, undefined],
  ['who issues the token', CoinType.XRP_RLUSD, ISSUER, undefined, true, /issues RLUSD/],
  ['who has stopped holding it', CoinType.XRP_RLUSD, LEAVER, undefined, true, /add a trust line/],
])('%s: the field says what is known, before anything is sent', async (...row) => {
  const [_who, coinType, address, contract, isValid, warning] = row;
  const cards = getCardRepository();
  // LOST is on the first card only, KEPT on both. Once the first card is marked as lost, KEPT can
  // still be reached through the second, so only LOST deserves the warning.
  for (const [cardId, addresses] of [
    ['QDU0000001', [LOST, KEPT]],
    ['QDU0000002', [KEPT]],
  ] as const) {
    // An earlier row may have created the card already, and its wallets with it.
    if (cards.findOneById(cardId)) continue;
    cards.create(cardId);
    cards.markAsOnboarded(cardId, true);
    getWalletRepository().createWallets(cardId, [newTestWallet(CoinType.ETH, addresses)]);
  }
  cards.updateCardLabel('QDU0000001', 'Savings');
  cards.markAsLostPairing('QDU0000001');
  vi.spyOn(ContractUtils, 'isContractAddress').mockImplementation(async (_coin, to) => to === CONTRACT);
  // The owner is all that tells the two kinds apart here: the account of a token belongs to the
  // token program, that of a wallet to the system program.
  vi.spyOn(getSolanaNode(), 'getAccountInfo').mockImplementation(async account => ({
    owner: account === MINT ? TOKEN_PROGRAM_ID : SYSTEM_PROGRAM_ID,
    data: new Uint8Array(),
    lamports: 1,
  }));
  // Everybody has a line with a balance of 7, and the limit makes the difference. HOLDER accepts
  // more of the token, while the 0 of LEAVER means no further payment is accepted, whatever is
  // still held.
  vi.spyOn(getXrplRpcApi(), 'getAccountLines').mockImplementation(async (holder, account = '') => {
    const line = { account, currency: '524C555344000000000000000000000000000000', balance: '7' };
    return [{ ...line, limit: holder === HOLDER ? '9999999999999999e80' : '0' }];
  });

  const { result } = renderHook(
    () => useAddressInput({ coinType, address, contract, payer: PAYER, setAddress: () => {} }),
    { wrapper },
  );
  await act(vi.dynamicImportSettled);
  const { isInputInvalid, errorText, doubts = [] } = result.current.props;
  expect(result.current.isValid).toBe(isValid);
  // The error text counts only while the input is invalid, as in the view. The whole list is
  // compared, so an unexpected second notice fails the row too.
  const told = [...(isInputInvalid ? [errorText] : []), ...doubts];
  expect(told).toEqual(warning ? [expect.stringMatching(warning)] : []);
});

test('a chain that doesn’t answer at first still warns of a contract', async () => {
  const isContract = vi.spyOn(ContractUtils, 'isContractAddress');
  // The first answer is undefined, which means unknown and not “no”; later ones are true. The
  // warning can therefore only come from asking again.
  isContract.mockResolvedValueOnce(undefined).mockResolvedValue(true);
  const { result } = renderHook(
    () => useAddressInput({ coinType: CoinType.ETH, address: CONTRACT, payer: PAYER, setAddress: () => {} }),
    { wrapper },
  );
  // The second request may come later than the one second that `waitFor` allows by default.
  await waitFor(
    () => expect(result.current.props.doubts).toEqual([expect.stringMatching(/smart contract/)]),
    {
      timeout: 20_000,
    },
  );
});
