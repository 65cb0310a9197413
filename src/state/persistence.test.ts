/*
 * Runs the real store and its persistence over a stubbed local storage, to check what survives a
 * restart. A typical test leaves a stored record, or dispatches actions and flushes them, then
 * loads the modules anew and looks at the restored state or the stored text. The cases cover
 * upgrading older records, which fields are kept, unreadable and slow storage, and failed writes.
 * A start goes through `startModules` and then `initPersistor`; spies on reading have to be placed
 * in between. Actions from the static imports work on a newly loaded store, because they are plain
 * objects with a type.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import * as indexedDb from '@/platform/indexedDb';
import { getMmkv } from '@/platform/keyValueStore';
import { BridgeXyzKycStatus } from '@/services/bankRamp/customerProfile';
import { stubLocalStorage } from '../../tools/testing/localStorage';
import { addressActions, RevealedStatus } from './address';
import { addressBookActions } from './addressBook';
import { BridgeXyzTosStatus, bridgeXyzActions } from './bridgeXyz';
import { browserActions } from './browser';
import { currentCardActions } from './currentCard';
import { asyncStorageTestActions, mmkvTestActions } from './developerSlices';
import { exchangeOrderActions } from './exchangeOrder';
import { featureVersionActions } from './featureVersion';
import { flowActions } from './flow';
import { historyActions } from './history';
import { marketActions } from './market';
import { notifyActions } from './notify';
import { remoteConfigActions } from './remoteConfig';
import { recordableParams, routeActions } from './route';
import { ScreenLockType, settingActions } from './setting';
import { setupActions } from './setup';
import { stakingActions } from './staking';
import { LoadingStatus, walletActions } from './wallet';

const storage = stubLocalStorage();
// Records left by one test would otherwise be restored by the next. The keychain isn't emptied
// here, but `keychainStorage` ignores entries whose marker is gone from the ordinary storage.
beforeEach(() => storage.clear());

/** A record as every release has written it: every field a text of its own. */
function leave(key: string, record: object, version?: number) {
  // Without a version there is no `_persist` field at all, which is a different case from version
  // 0 or -1.
  const fields = version === undefined ? record : { ...record, _persist: { version, rehydrated: true } };
  // Fields are encoded twice, first each on its own and then the whole record: an empty list is
  // stored as the text "[]" within the JSON.
  const texts = Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]);
  getMmkv().set(`persist:${key}`, JSON.stringify(Object.fromEntries(texts)));
}

/** A new process: nothing is left of the last one but what it stored. */
async function startModules() {
  // Empties the module cache, so that the imports below evaluate the store and the persistence
  // again with fresh state. The imports at the top of this file keep their old instances.
  vi.resetModules();
  // What the keychain lies in survives a process.
  vi.doMock('@/platform/indexedDb', () => indexedDb);
  const persistence = await import('./persistence');
  // Fixed answers for the coin facts that upgrades look up, so the expected values below can be
  // traced to here: 'POL' for MATIC, 'Tether' for the Arbitrum token, and 'BIP44' for index 0
  // against 'SLIP0010' for index 1.
  persistence.initCoinFacts({
    getSymbolByCoinType: () => 'POL',
    getTokenItemFromMap: () => ({ name: 'Tether', symbol: 'USDT' }),
    createStellarAddressLabel: index => (index ? 'SLIP0010' : 'BIP44'),
  });
  return { ...persistence, ...(await import('./store')) };
}

async function restart() {
  const modules = await startModules();
  await modules.initPersistor();
  // What is still to be written would otherwise reach the storage of the next test.
  await modules.getPersistor().flush();
  return modules;
}

const arbitrumToken = 'ARETH:0xfd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9';

/**
 * Has no coin type of its own: the upgrade takes it from the map's key, '3C', unless the offer
 * already has one, like 'C3' under the key a.
 */
const offer = { cryptoCurrency: 'ETH', stakeRule: {}, validators: [] };
const collection = {
  coinType: '3C',
  userAddress: '0x2',
  contractAddress: '0x1',
  name: 'A',
  imageUrl: '',
  amount: '1',
};
const piece = {
  name: 'A1',
  description: '',
  imageUrl: '',
  thumbnailUrl: '',
  contentType: '',
  amount: '1',
  tokenId: '1',
  tokenType: 'ERC721',
  urls: [],
};
const tab = { url: 'https://a.example', state: [] };
/**
 * The schema gives a missing `displayWeight` the value 0, so it is written out here to let the
 * stored and the restored announcement be equal.
 */
const announcement = { name: 'a', startTime: '', endTime: '', displayWeight: 0 };

/** What was stored, under which version, and what stands in its fields after the start. */
test.each<[string, string, number | undefined, object, object]>([
  [
    'wallets without a version run every step',
    'wallet',
    undefined,
    {
      wallets: [
        { coinType: 'MATIC', symbol: 'MATIC' },
        { coinType: '90', coinName: 'XRP' },
      ],
    },
    {
      wallets: [
        { coinType: 'MATIC', symbol: 'POL' },
        { coinType: '90', coinName: 'XRP Ledger', explorerUrl: 'https://livenet.xrpl.org/transactions/' },
      ],
      IconUrls: {},
    },
  ],
  [
    'a broken tab is left out, and the others stay',
    'browser',
    1,
    { browsers: [null, { id: 'a', url: 'a' }, { id: 'b', url: 'b', state: ['b'], network: '3C' }] },
    { browsers: [{ id: 'b', url: 'b', state: ['b'], network: '3C' }] },
  ],
  [
    'fields of another kind count as missing, but a lock stays locked',
    'setting',
    -1,
    { screenLockType: 7, hasPassword: 'yes', fiatRateMap: { EUR: '0.9', GBP: [] } },
    { screenLockType: 'EnterPassword', hasPassword: false, fiatRateMap: { EUR: '0.9' } },
  ],
  [
    'wallets of version 2 skip the first steps',
    'wallet',
    2,
    {
      wallets: [
        { coinType: 'MATIC', symbol: 'MATIC' },
        { coinType: arbitrumToken, symbol: 'old' },
      ],
    },
    {
      wallets: [
        { coinType: 'MATIC', symbol: 'MATIC' },
        { coinType: arbitrumToken, symbol: 'USDT', coinName: 'Tether' },
      ],
    },
  ],
  [
    'pictures that are numbers go',
    'wallet',
    1,
    { IconUrls: { a: '7', b: '42', c: 7, d: '', e: '123', f: 'https://x' } },
    { IconUrls: { e: '123', f: 'https://x' } },
  ],
  [
    'Stellar addresses get their labels',
    'wallet',
    3,
    {
      wallets: [
        {
          coinType: '94',
          addresses: [
            { index: 0, label: '1' },
            { index: 1, label: '2' },
          ],
        },
        { coinType: '94' },
      ],
    },
    {
      wallets: [
        {
          coinType: '94',
          addresses: [
            { index: 0, label: 'BIP44' },
            { index: 1, label: 'SLIP0010' },
          ],
        },
        { coinType: '94' },
      ],
    },
  ],
  [
    'an entry that is broken does not take the others with it',
    'wallet',
    undefined,
    { wallets: [null, { symbol: 'ETH' }, { coinType: '3C', symbol: 'ETH' }] },
    { wallets: [{ coinType: '3C', symbol: 'ETH' }] },
  ],
  [
    'a wallet record of today is taken as it is',
    'wallet',
    5,
    { wallets: [{ coinType: '90', coinName: 'XRP' }] },
    { wallets: [{ coinType: '90', coinName: 'XRP' }] },
  ],
  [
    'history gets its filters',
    'history',
    0,
    { historyEntities: [{ txId: '1' }] },
    { historyEntities: [{ txId: '1' }], filterOptions: {} },
  ],
  [
    'browser tabs become one list',
    'browser',
    0,
    { browsers: { Hardware: [{ ...tab, id: 'h' }], Software: [{ ...tab, id: 's' }] } },
    {
      browsers: [
        { ...tab, id: 's' },
        { ...tab, id: 'h' },
      ],
    },
  ],
  ['NFTs load anew', 'nft', 0, { nftMap: { a: 1 }, sort: 'name' }, { nftMap: {} }],
  [
    'notifications keep what was read',
    'notification',
    0,
    { readNotificationIds: ['1'], lastViewedNotificationIdByWallet: { Uvo: '2', M: '3' }, page: 1 },
    {
      notify: {
        notifications: {},
        readNotificationIds: ['1'],
        lastViewedNotificationIds: ['2', '3'],
        hasMore: false,
      },
    },
  ],
  [
    'banners load anew',
    'market',
    0,
    { banners: [1], bannersUpdatedMillisAt: 2, newsListUpdatedMillisAt: 3 },
    { banners: [], newsListUpdatedMillisAt: 3 },
  ],
  [
    'of stored answers, what can’t be read any more goes',
    'market',
    1,
    {
      announcements: [{ ...announcement, routeParams: { coinType: 90 } }, { name: 7 }, null],
      newsList: 'busy',
      closedAnnouncementNames: ['a'],
    },
    {
      announcements: [{ ...announcement, routeParams: {} }],
      newsList: [],
      closedAnnouncementNames: ['a'],
    },
  ],
  [
    'staking offers carry their coin',
    'staking',
    0,
    { stakingInfoMap: { '3C': offer, a: { ...offer, coinType: 'C3' }, b: null }, userDelegationsMap: {} },
    { stakingInfoMap: { '3C': { ...offer, coinType: '3C' }, a: { ...offer, coinType: 'C3' } } },
  ],
  [
    'a piece that can’t be read costs no other, and no collection that was hidden',
    'nft',
    1,
    {
      nftMap: {
        U1: {
          collections: { a: [{ ...collection, nfts: [piece, { ...piece, urls: 7 }] }, { name: 'B' }] },
          hiddenContracts: { '0x1': true },
          sortType: 'loudest',
        },
      },
    },
    {
      nftMap: {
        U1: { collections: { a: [{ ...collection, nfts: [piece] }] }, hiddenContracts: { '0x1': true } },
      },
    },
  ],
  [
    'promotions open once more',
    'featureVersion',
    0,
    { featureVersion: '91', promotionExpanding: false },
    { featureVersion: '91', promotionExpanding: true },
  ],
  [
    'a passed screen lock that was once kept does not open the application',
    'setting',
    undefined,
    { hasAuthenticated: true, screenLockType: 'EnterPassword' },
    { hasAuthenticated: false, screenLockType: 'EnterPassword' },
  ],
])('%s', async (_, key, version, record, expected) => {
  leave(key, record, version);
  const { store } = await restart();
  const slice = (store.getState().domain as unknown as Record<string, Record<string, unknown>>)[key];
  // Fields of the old record are looked up too, so one that should have gone must come out
  // undefined, which `toEqual` treats as absent. In the NFT row, `sort` is stored but not
  // expected, and the row fails if it is still there.
  const fields = Object.keys({ ...record, ...expected });
  expect(Object.fromEntries(fields.map(field => [field, slice?.[field]]))).toEqual(expected);
});

test('a restart keeps personal data and settings, and nothing else', async () => {
  const { store, getPersistor } = await restart();
  const contact = { id: '1', coinType: '3C', address: '0x1', label: 'Ann' };
  const currency = { coinType: '3C', symbol: 'ETH', network: 'ethereum' };
  const orderInfo = {
    fromAddress: '0x1',
    toAddress: '0x2',
    fromAmount: '1',
    toAmount: '2',
    txId: '0x3',
    timestamp: 4,
    provider: 'One',
    swapId: '1',
    vendorOrderId: '',
    customerServiceUrl: '',
  };
  const orders = [{ fromCurrency: currency, toCurrency: currency, orderInfo }];
  const customer = {
    email: 'ann@example.org',
    kycLink: 'https://example.org/?session=secret',
    tosLink: '',
    kycStatus: BridgeXyzKycStatus.Active,
    tosStatus: BridgeXyzTosStatus.Approved,
  };
  // Mixes changes that must survive, such as the contact, with ones that must not, such as the
  // loading status, the mounted flag and the route. Unless those were changed first, a field that
  // was dropped would look the same as one that was never touched.
  for (const action of [
    walletActions.enableMEVProtectionChanged(false),
    walletActions.walletsLoadingStatusChanged(LoadingStatus.Loading),
    walletActions.pendingWalletModalIdsAdded(['ReleaseNoteModal']),
    settingActions.screenLockTypeChange(ScreenLockType.EnterPassword),
    currentCardActions.cardSwitched('QDU1'),
    currentCardActions.connectingCardChanged('QDR2'),
    addressActions.revealStatusChange({ address: 'tz1', revealStatus: RevealedStatus.HAS_REVEALED }),
    marketActions.announcementsLoaded([announcement]),
    historyActions.historyFilterOptionChange({ cardId: 'QDU1', filterOptions: { coinTypes: ['3C'] } }),
    historyActions.historyIsMountedChanged({ cardId: 'QDU1', isMounted: true }),
    browserActions.initBrowserWithIdCompleted({ id: 't', url: 'https://example.org' }),
    addressBookActions.contactAddressAdded(contact),
    stakingActions.stakingInfoMapUpdated({
      '3C': { coinType: '3C', cryptoCurrency: 'ETH', stakeRule: {}, validators: [] },
    }),
    exchangeOrderActions.exchangeOrdersLoaded({ accountDigest: 'ab', orders }),
    bridgeXyzActions.customerInitialized({ customerId: 'c1', ...customer }),
    featureVersionActions.featureVersionChange('92'),
    remoteConfigActions.featureFlagUpdated({ featureKey: 'assets_repo_version', value: 7 }),
    notifyActions.singleNotificationRead('5'),
    asyncStorageTestActions.setValue('a'),
    mmkvTestActions.setValue('m'),
    routeActions.routeNavigated({ routeName: 'SEND', params: { coinType: '3C' } }),
    flowActions.historyFilterModalShown(),
    setupActions.userSkippedOnboarding(),
  ]) {
    store.dispatch(action);
  }
  // Waits for the writes, since the restart below sees only what has reached the storage.
  await getPersistor().flush();

  const { domain } = (await restart()).store.getState();
  // Compares only the fields named here. Those that aren't kept are back at their initial values:
  // the loading status was set to Loading and is 'idle' again, and the history filter was shown
  // and is hidden.
  expect(domain).toMatchObject({
    wallet: {
      enableMEVProtection: false,
      walletsLoadingStatus: 'idle',
      pendingWalletModalIds: ['ReleaseNoteModal'],
    },
    setting: { screenLockType: 'EnterPassword', hasAuthenticated: false },
    currentCard: { cardId: 'QDU1' },
    address: { revealAddresses: { tz1: 'HasRevealed' } },
    market: { announcements: [{ name: 'a' }] },
    history: { filterOptions: { QDU1: { coinTypes: ['3C'] } }, isMounted: {} },
    browser: { browsers: [{ id: 't' }] },
    addressBook: { contactAddresses: [contact] },
    staking: { stakingInfoMap: { '3C': { coinType: '3C' } } },
    exchangeOrder: { ordersMap: { ab: orders } },
    bridgeXyz: { customerId: 'c1', customerProfile: customer },
    featureVersion: { featureVersion: '92' },
    remoteConfig: { assets_repo_version: 7 },
    notification: { notify: { readNotificationIds: ['5'] } },
    asyncStorageTest: { value: 'a' },
    mmkvTest: { value: 'm' },
    flow: { isHistoryFilterModalVisible: false },
    setup: { isUserSkippedOnboarding: false },
  });
  expect(domain.currentCard.connectingCardId).toBeUndefined();
  // Secrets belong in the keychain, with a marker left in the ordinary storage, so the customer's
  // ID must not appear there.
  expect(getMmkv().getString('persist:bridgeXyz')).not.toContain('c1');
  expect(domain.route).toEqual({});
});

test('a screen’s recorded parameters include no secrets and no functions', () => {
  const names = ['password', 'createdPassword', 'newPassword', 'mnemonic', 'seedsHex', 'backupData'];
  // They all get the same plain text, so they can only be recognised by their names; `coinType` is
  // a text too and stays.
  const secrets = Object.fromEntries(names.map(name => [name, 'a']));
  expect(recordableParams({ ...secrets, coinType: '3C', onRead: () => {} })).toEqual({ coinType: '3C' });
});

const customerOf = (customerId: string) => bridgeXyzActions.customerInitialized({ customerId } as never);

describe('restoring the state', () => {
  const addContact = addressBookActions.contactAddressAdded({
    id: '1',
    coinType: '',
    address: '',
    label: '',
  });

  test('with an unreadable personal record fails, and keeps the record', async () => {
    getMmkv().set('persist:addressBook', '{"contactAddresses":');
    const { initPersistor, getPersistor, store } = await startModules();
    await expect(initPersistor()).rejects.toThrow('JSON');
    // A change of the slice would normally be written. After the failure it must not be, since it
    // would replace the damaged record with one that holds just this contact, and the rest could
    // no longer be recovered.
    store.dispatch(addContact);
    await getPersistor().flush();
    expect(getMmkv().getString('persist:addressBook')).toBe('{"contactAddresses":');
  });

  test('with an unreadable cache starts with an empty one', async () => {
    getMmkv().set('persist:market', '{"banners":');
    // Unlike the address book, these slices may be lost: a damaged record of theirs must not stop
    // the start or affect `currentCard`, which is still readable.
    for (const name of ['address', 'browser', 'exchangeOrder']) getMmkv().set(`persist:${name}`, '{"');
    leave('currentCard', { cardId: 'QDU1' });
    const { store } = await restart();
    expect(store.getState().domain).toMatchObject({
      currentCard: { cardId: 'QDU1' },
      market: { banners: [] },
    });
    // The empty list has replaced the damaged record, encoded the way `leave` encodes fields.
    expect(getMmkv().getString('persist:market')).toContain('"banners":"[]"');
  });

  // The first action changes the slice without naming a customer, so the stored c1 must come back.
  // The second names c2, which a late restoration must not overwrite with c1.
  test.each([
    ['who opens the bank’s page stays its customer', bridgeXyzActions.countriesMapChanged({}), 'c1'],
    ['who signs up again is the new customer', customerOf('c2'), 'c2'],
  ])('while the keychain can’t be read: %s', async (_, action, expected) => {
    const first = await restart();
    first.store.dispatch(customerOf('c1'));
    await first.getPersistor().flush();
    // Not `restart`, because the keychain has to refuse before `initPersistor` runs.
    const { initPersistor, getPersistor, store } = await startModules();
    // Imported after the reset to get the instance that the new store uses; spying on an older one
    // would have no effect on it.
    const { keychain } = await import('@/platform/keychain');
    const refuse = async () => Promise.reject(new Error('User interaction is not allowed.'));
    const spies = (['get', 'set'] as const).map(name => vi.spyOn(keychain, name).mockImplementation(refuse));
    await initPersistor();
    store.dispatch(action);
    await getPersistor().flush();
    for (const spy of spies) spy.mockRestore();
    // Nothing is dispatched after the keychain works again, so c1 can only come back through a
    // repeated attempt to read it.
    await vi.waitFor(() => expect(store.getState().domain.bridgeXyz.customerId).toBe(expected), 3000);
    // In the second row, c2 has been set by the dispatch, so the wait above may end at once. This
    // pause gives a repeated attempt time to happen before the stored result is judged.
    await new Promise(resolve => setTimeout(resolve, 1000));
    await getPersistor().flush();
    expect((await restart()).store.getState().domain.bridgeXyz.customerId).toBe(expected);
  });

  test('that takes longer than 30 s fails, overwrites nothing, and still ends', async () => {
    leave('currentCard', { cardId: 'QDU1' }, -1);
    const { initPersistor, mmkvStorage, store } = await startModules();
    // The 30 and 40 seconds pass by advancing these timers; `Date` isn't in the list and stays
    // real.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
    const read = mmkvStorage.getItem;
    vi.spyOn(mmkvStorage, 'getItem').mockImplementation(async key => {
      await new Promise(resolve => setTimeout(resolve, 40_000));
      return read(key);
    });
    // The rejection is turned into a text right away. Left until the `await` below, it would count
    // as unhandled while the timers advance.
    const outcome = initPersistor().catch(String);
    store.dispatch(addContact);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await outcome).toContain('not restored within 30000 ms');
    // The contact added meanwhile has not been written: the only record is still the one left at
    // the start.
    expect(getMmkv().getAllKeys()).toEqual(['persist:currentCard']);
    // Reaches the 40 s at which the delayed reads answer. The card is restored even though
    // `initPersistor` has already failed.
    await vi.advanceTimersByTimeAsync(10_000);
    expect(store.getState().domain.currentCard.cardId).toBe('QDU1');
    vi.useRealTimers();
  });
});

describe('a change of the state', () => {
  const addContact = (id: string) =>
    addressBookActions.contactAddressAdded({ id, coinType: '3C', address: '0x1', label: id });
  const stored = () => getMmkv().getString('persist:addressBook') ?? '';

  test('that can’t be saved is reported once, and saved as soon as possible', async () => {
    const { store, getPersistor, mmkvStorage } = await restart();
    const isTold = () => store.getState().domain.flow.isSaveFailedAlertVisible;
    const full = vi.spyOn(mmkvStorage, 'setItem').mockRejectedValue(new Error('full'));
    store.dispatch(addContact('Ann'));
    await getPersistor().flush();
    expect(isTold()).toBe(true);
    // Hiding the alert is itself a change of the state. The contact is still unsaved, but the
    // flush that follows must not raise the alert again for it.
    store.dispatch(flowActions.saveFailedAlertHidden());
    await getPersistor().flush();
    expect(isTold()).toBe(false);
    store.dispatch(addContact('Bob'));
    await getPersistor().flush();
    expect(isTold()).toBe(true);
    full.mockRestore();
    // Changes the flow slice and not the address book, yet both contacts have to be stored after
    // it: the failed write is made up for without another contact being added.
    store.dispatch(flowActions.saveFailedAlertHidden());
    await getPersistor().flush();
    expect(stored()).toMatch(/Ann.*Bob/);
  });

  test('is saved before the next event, and never after a pause', async () => {
    const { store, getPersistor } = await restart();
    store.dispatch(addContact('Ann'));
    // Lets pending microtasks run and calls no `flush`, so the write must have happened before a
    // timer or an input event could run.
    await Promise.resolve();
    expect(stored()).toContain('Ann');
    // After a pause, even an explicit `flush` must not write the new contact.
    getPersistor().pause();
    store.dispatch(addContact('Bob'));
    await getPersistor().flush();
    expect(stored()).not.toContain('Bob');
  });
});
