/*
 * Checks that a WalletConnect link opens once, and that a request for an ended session is reported
 * once. The mocks of navigation, store and link source share the object phone: through it, a test
 * sends links, sets the connection state and sees what was opened or told. Each start loads the
 * modules anew, which empties their memory as a new process would, while stored values remain.
 * Modules with such memory are thus imported after the start, to get the same instance as the
 * hook.
 */
import { renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { getMmkv } from '@/platform/keyValueStore';

/**
 * The inner address is encoded because its own question mark and ampersand would otherwise split
 * it into parameters of the outer link.
 */
const PAIRING = `quendalion://wc?uri=${encodeURIComponent(`wc:${'7f'.repeat(32)}@2?relay-protocol=irn&symKey=${'5e'.repeat(32)}`)}`;
const REQUEST = 'quendalion://wc?requestId=1767139200&sessionTopic=a1';

/**
 * Hoisted, since the mock factories below are moved above the imports and need this object by
 * then.
 */
const phone = vi.hoisted(() => ({
  opened: vi.fn(),
  told: vi.fn(),
  connectState: vi.fn(() => 'IDLE'),
  /** Android hands out the link that began the task at each start. */
  first: '',
  // The mocked link hook puts the current handler here, so a test can deliver a link while the
  // application runs.
  follow: (_: string) => {},
}));
vi.mock('@/features/navigation/rootNavigation', () => ({
  RootNavigation: {
    whenReady: (run: () => void) => run(),
    navigateToWalletConnectFromDeeplink: phone.opened,
  },
}));
vi.mock('@/state/currentCard', () => ({ selectCurrentCardId: () => 'SW1' }));
vi.mock('@/state/store', () => ({
  getStore: () => ({
    getState: () => ({ domain: { walletConnect: { connectState: phone.connectState() } } }),
    dispatch: ({ payload }: { payload: { subtitle: string } }) => phone.told(payload.subtitle),
  }),
}));
vi.mock('@/platform/links/useDeepLink', () => ({
  useDeepLink: (handle: (url: string) => void) =>
    useEffect(() => {
      phone.follow = handle;
      handle(phone.first);
    }, [handle]),
}));

async function start(link: string) {
  vi.resetModules();
  phone.first = link;
  // The import has to follow the reset; an earlier one would keep the memory of the previous
  // start.
  const { useWalletConnectDeeplinkEffect } = await import('./deeplinks');
  renderHook(useWalletConnectDeeplinkEffect);
}

afterEach(() => vi.clearAllMocks());

test('a WalletConnect link opens once, also when the system starts the application with it again', async () => {
  await start(PAIRING);
  expect(phone.opened).toHaveBeenCalledExactlyOnceWith(PAIRING);
  // Its site didn't answer, and its button opens the same link.
  const { usedLinks } = await import('@/features/dapp/walletConnect/pairing/usedLinks');
  // Giving the link back allows one more opening: of the two deliveries that follow, only the
  // first counts, which makes 2 in all.
  usedLinks.giveBack(PAIRING);
  phone.follow(PAIRING);
  phone.follow(PAIRING);
  expect(phone.opened).toHaveBeenCalledTimes(2);
  usedLinks.giveBack(PAIRING);
  // What was given back counts only while the application runs. After a new start, the same link
  // is known as used and opens nothing.
  await start(PAIRING);
  expect(phone.opened).toHaveBeenCalledTimes(2);
  const stored = getMmkv()
    .getAllKeys()
    .map(key => getMmkv().getString(key));
  // The link's key consists of repeated 5e. To recognize used links, something is stored, but it
  // must not contain that key.
  expect(stored.join()).not.toContain('5e5e5e');
});

test('a site that opens the wallet for a request is told of once if its session has ended, and a stranger never', async () => {
  await start('');
  const { keychain } = await import('@/platform/keychain');
  const sessions = JSON.stringify([{ topic: 'a1' }]);
  // The list of sessions is JSON text within the JSON object, so it is encoded twice.
  await keychain.set('walletConnect', JSON.stringify({ 'wc@2:client:0.3//session': sessions }));
  phone.connectState.mockReturnValue('CONNECTING');
  phone.follow(REQUEST);
  // Waits until the handler has asked for the state, so that the change below doesn't overtake it.
  await vi.waitFor(() => expect(phone.connectState).toHaveBeenCalled());
  phone.connectState.mockReturnValue('DISCONNECTED');
  // By now, the session has ended for the site, too.
  await keychain.remove('walletConnect');
  phone.follow(REQUEST.replace('a1', 'b2'));
  const { KitStorage } = await import('@/services/walletConnect/kitStorage');
  // Awaiting the same lookup gives the handler time to finish; without it, the next expectation
  // could pass before anything was decided.
  await KitStorage.hadSession('b2');
  expect(phone.told).not.toHaveBeenCalled();
  // The session is gone from the keychain by now, yet a1 is still told apart from b2, which never
  // had one.
  phone.follow(REQUEST);
  await vi.waitFor(() => expect(phone.told).toHaveBeenCalled());
  phone.follow(REQUEST);
  expect(phone.told).toHaveBeenCalledExactlyOnceWith('WC2_0_error_ended');
});
