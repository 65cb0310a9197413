/** The wallet's client against the real client of applications, over a relay of our own. */
import { WalletKit, type WalletKitTypes } from '@reown/walletkit';
import { SignClient } from '@walletconnect/sign-client';
import type { SessionTypes } from '@walletconnect/types';
import { startTestServices } from 'simulators/services/testing';
import { dropConnections } from 'simulators/services/walletConnect/relay';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { keychain } from '@/platform/keychain';
import {
  createWalletKit,
  endStoredSessions,
  eraseWalletConnect,
  requireWalletKit,
  restartTransport,
} from './walletKit';
import { EventType, getWalletKitClient, type WalletKitEvent } from './walletKitClient';

/**
 * Silences the console and records what is said: the first test searches these calls for keys.
 */
const logs = ['log', 'debug', 'warn', 'error', 'info'].map(name =>
  vi.spyOn(console, name as 'log').mockImplementation(() => {}),
);

let services: Awaited<ReturnType<typeof startTestServices>>;
let dapp: InstanceType<typeof SignClient>;

beforeAll(async () => {
  // The real function, taken before it is replaced: requests to localhost still go through it, and
  // all others fail as they would without a network.
  const ask = globalThis.fetch;
  // The library looks up sites, and counts.
  vi.stubGlobal('fetch', (url: string | URL, ...rest: never[]) =>
    String(url).includes('localhost') ? ask(url, ...rest) : Promise.reject(new TypeError('offline')),
  );
  services = await startTestServices();
  // One application serves all tests, so its list of sessions can still hold those of earlier
  // ones.
  dapp = await SignClient.init({
    projectId: 'dexter',
    relayUrl: Config.getWalletConnectRelayUrl(),
    customStoragePrefix: 'dapp',
    telemetryEnabled: false,
    metadata: { name: 'Dexter', description: '', url: 'https://dexter.example', icons: [] },
  });
});
afterAll(() => services.close());

const ADDRESS = '0x8E23Ee67d1332aD560396262C48ffbB01f93d052';
const address = AddressEntityFactory.createAddressEntity(CoinType.ETH, 0, ADDRESS);
/**
 * Shared by all tests, too. A session that one test leaves open is ended by the next initialize.
 */
const client = getWalletKitClient();

/** What comes, one after the other. */
function listen() {
  const events: WalletKitEvent[] = [];
  // Waits until an event of this type has come, then takes the oldest one out of the list. Events
  // of other types stay for later calls, so the order in which a test asks for different types
  // doesn't matter.
  const next = async (eventType: EventType) => {
    await expect.poll(() => events.some(event => event.eventType === eventType)).toBe(true);
    const at = events.findIndex(event => event.eventType === eventType);
    return events.splice(at, 1)[0] as WalletKitEvent;
  };
  return { onHandleEvent: (event: WalletKitEvent) => void events.push(event), next };
}

/**
 * Proposes only chain 1, so that a later switch to chain 137 has to extend the session.
 */
const propose = () =>
  dapp.connect({
    optionalNamespaces: {
      eip155: {
        chains: ['eip155:1'],
        methods: ['personal_sign', 'wallet_switchEthereumChain'],
        events: ['chainChanged'],
      },
    },
  });

async function connect() {
  const { uri = '', approval } = await propose();
  // The client forgets an approval that nobody waits for yet.
  const approved = approval();
  const heard = listen();
  await client.initialize({ uri, onHandleEvent: heard.onHandleEvent });
  const { payload } = await heard.next(EventType.SESSION_PROPOSAL_V2);
  // Somebody else has seen the code: the one that is shown is approved.
  client.onSessionProposal({ ...(payload as WalletKitTypes.SessionProposal), id: 666 });
  // The first argument is only logged; what gets approved is the stored proposal. The empty list
  // for MATIC must add no account to the session.
  await client.approveSession(1, { [CoinType.ETH]: [address], [CoinType.MATIC]: [] });
  return { uri, heard, session: await approved };
}

/**
 * Never rejects: an error becomes a value with its code. So a test can leave the request open
 * while the wallet acts, and compare the outcome later.
 */
const ask = (topic: string, method: string, params: unknown[], chainId = 'eip155:1') =>
  dapp.request({ topic, chainId, request: { method, params } }).then(
    result => ({ result }),
    error => ({ code: error.code, message: error.message }),
  );

test('a dApp connects, sends a request, changes the chain, and is disconnected', async () => {
  const { uri, heard, session } = await connect();
  expect(session.namespaces.eip155?.accounts).toEqual([`eip155:1:${ADDRESS}`]);
  expect(session.peer.metadata.name).toBe('Quendalion');

  // Not awaited yet, since the answer comes only after the wallet has responded below.
  const signature = ask(session.topic, 'personal_sign', ['0x68', ADDRESS]);
  const { payload } = await heard.next(EventType.SESSION_REQUEST_V2);
  const { id } = payload as { id: number };
  // Clears the stored request before it returns, while the response is still on its way. The
  // rejection that follows finds no request and throws.
  client.approveRequest(id, '0xsigned');
  // The second answer is none.
  await expect(client.rejectRequest(id, 'too late')).rejects.toThrow();
  expect(await signature).toEqual({ result: '0xsigned' });

  // The request waits for a screen that listens to it.
  client.setEventCallback(undefined);
  const refused = ask(session.topic, 'personal_sign', ['0x69', ADDRESS]);
  // The request must have arrived while no callback is set. Otherwise it would be delivered
  // directly, and setEventCallback would have nothing to hand over.
  await expect.poll(() => client.sessionRequestEvent).toBeDefined();
  client.setEventCallback(heard.onHandleEvent);
  const next = await heard.next(EventType.SESSION_REQUEST_V2);
  await client.rejectRequest((next.payload as { id: number }).id, 'User rejected');
  expect(await refused).toMatchObject({ code: 5000, message: expect.stringContaining('User rejected') });

  // Libraries tell a chain that can't be used by this code.
  const unknown = ask(session.topic, 'wallet_switchEthereumChain', [{ chainId: '0x76adf1' }]);
  const { payload: wish } = await heard.next(EventType.SESSION_REQUEST_V2);
  // The wallet gets the number and writes it in hexadecimal again: 7,777,777 is 0x76adf1, the
  // chain that was asked for.
  await client.rejectChain((wish as { id: number }).id, 7_777_777);
  expect(await unknown).toEqual({ code: 4902, message: 'Unrecognized chain ID "0x76adf1".' });

  // A chain that was not proposed.
  const switched = ask(session.topic, 'wallet_switchEthereumChain', [{ chainId: '0x89' }]);
  // approveSession changes the chain of the session only if a switch request is stored by then;
  // otherwise it would approve the proposal again.
  await heard.next(EventType.SESSION_REQUEST_V2);
  // 0x89 is 137, which the account for MATIC covers. The session is updated and acknowledged
  // before the request is answered, so the new chains can be checked right after the result.
  await client.approveSession(1, { [CoinType.ETH]: [address], [CoinType.MATIC]: [address] });
  expect(await switched).toEqual({ result: '' });
  expect(dapp.session.get(session.topic).namespaces.eip155?.chains).toEqual(['eip155:1', 'eip155:137']);

  // Connecting again ends the first session, which leaves the application with the second one
  // only.
  const second = await connect();
  await expect.poll(() => dapp.session.keys).toEqual([second.session.topic]);
  // The application ends it; the wallet has nothing left to end.
  await dapp.disconnect({ topic: second.session.topic, reason: { code: 6000, message: 'bye' } });
  await second.heard.next(EventType.SESSION_DELETE_V2);
  // The client still holds the topic of the ended session and tries to disconnect it. A failure
  // there is logged and doesn't reject.
  await client.unInitialize();

  const third = await connect();
  await eraseWalletConnect();
  await expect.poll(() => dapp.session.keys).toEqual([]);
  // Writes to the keychain are delayed, so the storage is closed before its entry is removed. A
  // write that came later would bring the entry back.
  expect(await keychain.get('walletConnect')).toBeUndefined();
  expect(() => requireWalletKit()).toThrow('WalletKit is not initialized');

  const said = JSON.stringify(logs.flatMap(log => log.mock.calls));
  // Each code carries its pairing's key as symKey, and none of the three may show up in what was
  // logged.
  for (const { uri: address } of [{ uri }, second, third]) {
    const key = /symKey=(\w+)/.exec(address)?.[1] ?? 'none';
    expect(said).not.toContain(key);
  }
});

test('after the phone has slept, sites reach the wallet again, with what they have asked meanwhile, and so do new codes', async () => {
  // The client still holds the topic of the session erased by the test before. Disconnecting that
  // fails without a kit, is logged, and a new kit is made.
  const { session, heard } = await connect();
  dropConnections();
  // The application reconnects first, so that it can send its request before the wallet restarts
  // its own connection.
  await dapp.core.relayer.restartTransport();
  const signature = ask(session.topic, 'personal_sign', ['0x68', ADDRESS]);
  restartTransport();
  const { payload } = await heard.next(EventType.SESSION_REQUEST_V2);
  client.approveRequest((payload as { id: number }).id, '0xsigned');
  expect(await signature).toEqual({ result: '0xsigned' });

  dropConnections();
  await dapp.core.relayer.restartTransport();
  restartTransport();
  // Before pairing, initialize waits for the restart that was begun on the line above.
  await connect();

  // Without a network, that never ends.
  vi.spyOn(requireWalletKit().core.relayer, 'restartTransport').mockReturnValueOnce(new Promise(() => {}));
  restartTransport();
  // Goes on although the restart never settles: awaitTransport waits 5 seconds at most.
  await connect();
  // Replaces the promise that never settles, for which the next pairing would wait those 5 seconds
  // again. The mock was good for one call.
  restartTransport();
  await client.unInitialize();
});

test('a proposal that comes late, for a code scanned before, is refused, and the one for the last code is shown', async () => {
  // Made beforehand, so that the spies sit on the same kit that initialize will use.
  await createWalletKit();
  const kit = requireWalletKit();
  const refuse = vi.spyOn(kit, 'rejectSession');
  // Runs once, when initialize has already noted the topic of the new code. The call to pair
  // inside then reaches the real method.
  vi.spyOn(kit, 'pair').mockImplementationOnce(params => {
    const late = { id: 666, params: { pairingTopic: 'of-the-former-code' } };
    // No proposal is shown yet at this moment, so it can be refused only because its pairing topic
    // is another one.
    client.onSessionProposal(late as WalletKitTypes.SessionProposal);
    return kit.pair(params);
  });
  const { uri = '', approval } = await propose();
  // Caught at once, so that the refusal becomes a text to compare and not an unhandled rejection.
  const answer = approval().catch(({ message }) => message);
  const heard = listen();
  await client.initialize({ uri, onHandleEvent: heard.onHandleEvent });
  const { payload } = await heard.next(EventType.SESSION_PROPOSAL_V2);
  expect(uri).toContain((payload as WalletKitTypes.SessionProposal).params.pairingTopic);
  expect(refuse).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 666 }));
  await client.rejectSession(payload.id);
  expect(await answer).toMatch(/rejected/i);
});

test('whoever has left without answering a site’s proposal can open the same code again', async () => {
  const { uri = '', approval } = await propose();
  const answer = approval().catch(({ message }) => message);
  const left = listen();
  await client.initialize({ uri, onHandleEvent: left.onHandleEvent });
  await left.next(EventType.SESSION_PROPOSAL_V2);
  // Drops the proposal from the client but sends the application no answer, so its approval stays
  // open and the same code can bring the proposal again.
  await client.unInitialize();
  const heard = listen();
  await client.initialize({ uri, onHandleEvent: heard.onHandleEvent });
  const { payload } = await heard.next(EventType.SESSION_PROPOSAL_V2);
  await client.rejectSession(payload.id);
  expect(await answer).toMatch(/rejected/i);
});

test('a dApp of an earlier run is told that its session has ended, also if the phone is offline at the start', async () => {
  const { session } = await connect();
  // The storage gathers writes for 200 ms, so the session reaches the keychain with a delay.
  await expect.poll(() => keychain.get('walletConnect')).toContain(session.topic);
  const stored = (await keychain.get('walletConnect')) ?? '';
  const offline = new Error('No internet connection detected');
  // Keeps the application from hearing about the end when everything is erased below.
  vi.spyOn(requireWalletKit(), 'disconnectSession').mockRejectedValue(offline);
  await eraseWalletConnect();
  // Imitates a new start: the old kit is gone, and the keychain holds what an earlier run would
  // have left there.
  await keychain.set('walletConnect', stored);
  const { init } = WalletKit;
  vi.spyOn(WalletKit, 'init').mockImplementationOnce(async options => {
    const kit = await init(options);
    // Only the first attempt fails; the next one reaches the real method.
    vi.spyOn(kit, 'disconnectSession').mockRejectedValueOnce(offline);
    return kit;
  });
  await endStoredSessions();
  // Ending the sessions isn't awaited when the kit is made, and its first attempt fails, so the
  // application still has this one.
  expect(dapp.session.keys).toContain(session.topic);
  // The second attempt comes 5 seconds after the first, hence the longer limit.
  await expect.poll(() => dapp.session.keys, { timeout: 10_000 }).not.toContain(session.topic);
});

test('connecting to a dApp times out, and a session that starts after that is ended', async () => {
  // The proposal stays stored after its approval, so approveSession can be called once more below.
  await connect();
  const kit = requireWalletKit();
  // Replaced by the promise's own resolve function, with which the test decides when the
  // application confirms.
  let reach = (_: SessionTypes.Struct) => {};
  vi.spyOn(kit, 'approveSession').mockReturnValue(
    new Promise(resolve => {
      reach = resolve;
    }),
  );
  const leave = vi.spyOn(kit, 'disconnectSession').mockResolvedValue();
  // Only from here on, as connecting above depends on real time.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const approval = client.approveSession(1, { [CoinType.ETH]: [address] });
  // Just as long as approveSession waits for a confirmation. After that it resolves without a
  // session and without an error.
  await vi.advanceTimersByTimeAsync(20_000);
  await approval;
  reach({ topic: 'late' } as SessionTypes.Struct);
  await vi.waitFor(() => expect(leave).toHaveBeenCalledWith(expect.objectContaining({ topic: 'late' })));
  // The session of the first connection stays the active one.
  expect(client.activeSessionTopic).not.toBe('late');
});
