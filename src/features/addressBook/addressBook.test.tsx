/*
 * Renders the real navigator on a chosen route and checks both the screen and the store. The store
 * is shared and isn't reset between tests, so contacts and the selected card carry over. That
 * makes the order of the tests matter, and some clean up after themselves.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { parse } from 'valibot';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { addressBookActions, addressBookAnswers } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { RouteName } from '@/utils/routeName.table';
import { AddressBookStackNavigator } from './AddressBookStackNavigator';

beforeAll(prepareDatabase);

/** As an older file may have them. */
const CONTACTS = parse(addressBookAnswers.contactAddresses, [
  { id: '1', label: 'Maya', coinType: CoinType.ETH, address: `0x${'1'.repeat(40)}` },
  { id: '2', label: 'No address', coinType: CoinType.ETH },
  { id: '3', label: 'Forgotten chain', coinType: 'ZZ', address: 'zz1' },
  { label: 'No chain', address: 'zz1' },
]);

/**
 * Two different TON addresses. The memo tests need both to be complete and valid, and use them
 * with the last character cut off as unfinished input.
 */
const EXCHANGE = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';
const SHOP = 'UQAREREREREREREREREREREREREREREREREREREREREREbvW';

/**
 * Starts directly on the given route, without pressing through other pages.
 */
const open = (params: object, name: RouteName = RouteName.ADDRESS_BOOK_LIST) =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer initialState={{ routes: [{ name, params }] }}>
        <AddressBookStackNavigator />
      </NavigationContainer>
    </Provider>,
  );

test('contacts that can’t be paid aren’t offered, and can be deleted in the settings', async () => {
  for (const contact of CONTACTS) store.dispatch(addressBookActions.contactAddressAdded(contact));
  // The labels of CONTACTS that are on screen at the moment of the call.
  const names = () => CONTACTS.map(({ label }) => label).filter(label => screen.queryByText(label));
  const { unmount } = open({ onSelectContactAddress: () => {} });
  await screen.findByText('Maya');
  expect(names()).toEqual(['Maya']);
  // Otherwise the queries below would still find the rows of this render.
  unmount();

  // Maya is stored for ETH, so the store isn't empty but the filtered list is, and the message
  // names the network.
  const tezos = open({ coinType: CoinType.XTZ, onSelectContactAddress: () => {} });
  await screen.findByText('No contacts for Tezos yet');
  tezos.unmount();

  open({});
  // Skips Maya, who stays in the store for the next test.
  for (const { label } of CONTACTS.slice(1)) {
    fireEvent.click(await screen.findByText(label));
    fireEvent.click(await screen.findByText('Delete'));
    // The form's own button has the same text; the last match is the one in the dialog.
    fireEvent.click((await screen.findAllByText('Delete')).at(-1) as HTMLElement);
    // The contact is removed only after the dialog's promise resolves, hence the polling.
    await expect
      .poll(() => store.getState().domain.addressBook.contactAddresses.some(it => it.label === label))
      .toBe(false);
  }
});

test('a contact that is added during a search for it is found', async () => {
  open({});
  // The search field exists only if there are contacts, here Maya from the test before.
  fireEvent.change(await screen.findByTestId('search_input'), { target: { value: 'anna' } });
  await screen.findByText('No matching contacts.');
  const anna = { id: '5', label: 'Anna', coinType: CoinType.ETH, address: `0x${'2'.repeat(40)}` };
  act(() => store.dispatch(addressBookActions.contactAddressAdded(anna)));
  await screen.findByText('Anna');
});

test.each([
  ['a payment link', {}, `ton://transfer/${EXCHANGE}?text=4021`],
  ['a payment that was being entered', { address: EXCHANGE, memo: '4021' }, EXCHANGE],
])(
  'a contact takes the memo of %s: it stays while the address is corrected, and goes with it',
  async (_from, given, text) => {
    open({ coinType: CoinType.TON, ...given }, RouteName.ADDRESS_BOOK_PAGE);
    const address = await screen.findByTestId('address_text_input');
    // Returns the memo as it is after the address has changed.
    const enter = (value: string) => {
      fireEvent.change(address, { target: { value } });
      return (screen.getByTestId('memo_text_input') as HTMLInputElement).value;
    };
    // Both rows start with the memo 4021, from the link or from the route. Incomplete addresses
    // leave it alone, even the beginning of the shop's; only the complete address of the shop
    // empties it.
    expect(enter(text)).toBe('4021');
    expect(enter(EXCHANGE.slice(0, -1))).toBe('4021');
    expect(enter(EXCHANGE)).toBe('4021');
    expect(enter(SHOP.slice(0, -1))).toBe('4021');
    expect(enter(SHOP)).toBe('');
  },
);

test.each([
  ['entered', '4021', EXCHANGE, ['4021']],
  ['taken out', '', EXCHANGE, []],
  ['entered for another address', '4021', SHOP, []],
])('whoever saves a contact while paying has the memo in the payment if it was %s', async (...row) => {
  const [_, memo, address, expected] = row;
  const onMemoSaved = vi.fn();
  // The route's memo differs from those in the rows, so a reported "4021" can only come from the
  // field.
  const given = { coinType: CoinType.TON, address: EXCHANGE, memo: 'invoice', onMemoSaved };
  open(given, RouteName.ADDRESS_BOOK_PAGE);
  const enter = (id: string, value: string) =>
    fireEvent.change(screen.getByTestId(id), { target: { value } });
  await screen.findByTestId('contact_name');
  enter('contact_name', 'Exchange');
  enter('address_text_input', address);
  // Entered after the address, since a change to another complete address would empty it.
  enter('memo_text_input', memo);
  fireEvent.click(screen.getByTestId('save_contact'));
  // Flattening the calls gives ['4021'] for one call and [] for none, so this also checks how
  // often it was called.
  expect(onMemoSaved.mock.calls.flat()).toEqual(expected);
  const { contactAddresses } = store.getState().domain.addressBook;
  // The contact itself is saved with its memo in all three cases, whether or not the payment hears
  // of it.
  expect(contactAddresses.at(-1)).toMatchObject({ address, memo });
  act(() =>
    store.dispatch(addressBookActions.contactAddressDeleted({ id: contactAddresses.at(-1)?.id ?? '' })),
  );
});

test('the phone’s wallet can save contacts on Bitcoin, which is one network with all its addresses', async () => {
  // Stays in effect for the test below, as nothing switches back.
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  open({ coinType: CoinType.BTC86 }, RouteName.ADDRESS_BOOK_PAGE);
  const network = await screen.findByTestId('contact_network');
  expect(network.textContent).toBe('Bitcoin');
  fireEvent.click(network);
  // The entry is checked only if the form has replaced BTC86 with the very coin type that the list
  // contains.
  await screen.findByRole('radio', { name: 'Bitcoin', checked: true });
});

test('a contact for Ethereum is saved once more for Flare, where others have that address', async () => {
  const { ETH, FLR, SGB } = CoinType;
  const contact = { id: 'e', label: 'Anna', coinType: ETH, address: `0x${'7'.repeat(40)}` };
  store.dispatch(addressBookActions.contactAddressAdded(contact));
  // Returns how many contacts have the address afterwards. If the number hasn't grown, saving was
  // disabled.
  const saveFor = async (coinType: CoinType) => {
    const { unmount } = open({ coinType, address: contact.address }, RouteName.ADDRESS_BOOK_PAGE);
    fireEvent.change(await screen.findByTestId('contact_name'), { target: { value: 'Anna, Flare' } });
    fireEvent.click(screen.getByTestId('save_contact'));
    unmount();
    return store
      .getState()
      .domain.addressBook.contactAddresses.filter(({ address }) => address === contact.address).length;
  };
  // The count starts at 1 with the dispatched contact. ETH is refused as a duplicate, FLR adds a
  // second, and SGB is refused again.
  expect(await saveFor(ETH)).toBe(1);
  expect(await saveFor(FLR)).toBe(2);
  expect(await saveFor(SGB)).toBe(2);
  // "EVM" would name the networks where she has the other one.
  open({});
  await screen.findByText('FLR');
});
