/** The WalletConnect client, created for the first connection or payment. */
import type { WalletKit } from '@reown/walletkit';
import type { Core } from '@walletconnect/core';
import { Config } from '@/platform/config/config';
import { delay } from '@/utils/delay';
import { messageOf } from '@/utils/texts';
import { now, SECOND } from '@/utils/time';
import { KitStorage } from './kitStorage';
import { loadLibrary } from './loadLibrary';
import { sentPayments } from './sentPayments';
import { SdkErrorKey, WalletKitUtils } from './walletKitUtils';

type Kit = InstanceType<typeof WalletKit>;

/** What connected apps are told about this wallet. */
export const METADATA = {
  name: 'Quendalion',
  get description() {
    return Config.getWalletConnectDescription();
  },
  get url() {
    return Config.getMakerWebsiteUrl();
  },
  get icons() {
    return [Config.getWalletConnectIconUrl()];
  },
  redirect: { native: 'quendalion://' },
};

/** How long to wait for an app's proposal after scanning its code. */
export const INITIALIZE_SESSION_TIMEOUT = 10 * SECOND;
/** Leaves time to read that the request is done. */
export const BACK_BROWSER_AFTER_CONNECTED_TIME = 2 * SECOND;

/** The longest that cleaning up old pairings may delay a connection. */
const CLEANUP_MS = 3 * SECOND;

/** How long to wait before an app that couldn't be reached is told again that its session has ended. */
const RETRY_MS = 5 * SECOND;

let kit: Kit | undefined;
let core: InstanceType<typeof Core> | undefined;
let storage: KitStorage | undefined;
let creation: Promise<void> | undefined;
/** Of the sessions of earlier runs. */
let formerTopics: string[] = [];

/** Every caller waits for the same kit. After a failure the next one tries again. */
export function createWalletKit(): Promise<void> {
  creation ??= create().catch(async error => {
    await forgetWalletKit();
    throw error;
  });
  return creation;
}

export const hasWalletKit = (): boolean => !!kit;

export function requireWalletKit(): Kit {
  if (!kit) throw new Error('WalletKit is not initialized');
  return kit;
}

let restart: Promise<void> = Promise.resolve();

/**
 * For whoever comes back to the application: while a phone sleeps, the relay drops its connection, and nobody tells it. On
 * phones, the library doesn't notice either. What has come meanwhile is delivered then, and nothing gets lost if the
 * connection was still alive.
 */
export function restartTransport(): void {
  if (!kit) return;
  restart = kit.core.relayer
    .restartTransport()
    .catch(error => console.warn('restartTransport >>>', messageOf(error)));
}

/** The longest that a new code waits for it. */
const RESTART_MS = 5 * SECOND;

export const awaitTransport = (): Promise<void> => Promise.race([restart, delay(RESTART_MS)]);

const isOwnMachine = (url: string): boolean => /^(localhost|127\.0\.0\.1)$/.test(new URL(url).hostname);

async function create(): Promise<void> {
  const startedAt = now();
  const library = await loadLibrary();
  storage = await KitStorage.open();
  const projectId = Config.getWalletConnectProjectId();
  const relayUrl = Config.getWalletConnectRelayUrl() || undefined;
  core = new library.Core({
    projectId,
    relayUrl,
    storage,
    telemetryEnabled: false,
    // Its log lines contain keys and accounts, and users can send log files to support.
    logger: 'silent',
  });
  // When offline, browsers say so, and the library doesn't even try a relay on the same machine.
  if (relayUrl && isOwnMachine(relayUrl)) core.relayer.confirmOnlineStateOrThrow = async () => {};
  const made = await library.WalletKit.init({
    core,
    metadata: { ...METADATA },
    payConfig: {
      appId: Config.getWalletConnectPayId(),
      baseUrl: Config.getWalletConnectPayUrl() || undefined,
      logger: 'silent',
    },
  });
  kit = made;
  formerTopics = Object.keys(made.getActiveSessions());
  void endFormerSessions();
  const pairings = made.core.pairing.getPairings();
  console.log(`createWalletKit >>> ${pairings.length} pairings of earlier runs`);
  const cleaning = (async () => {
    for (const { topic } of pairings) {
      await deletePairing(made, topic);
      console.log(`createWalletKit >>> one less after ${now() - startedAt} ms`);
    }
  })();
  await Promise.race([cleaning, delay(CLEANUP_MS)]);
  console.log(`createWalletKit >>> ${made.core.pairing.getPairings().length} pairings left`);
}

const logged = (work: Promise<unknown>): Promise<unknown> =>
  work.catch(error => console.warn('deletePairing >>>', error));

async function deletePairing({ core }: Kit, topic: string): Promise<void> {
  await logged(core.relayer.unsubscribe(topic));
  const reason = WalletKitUtils.getSdkError(SdkErrorKey.USER_DISCONNECTED, 'Cleanup unused pairing');
  await Promise.all([
    logged(core.pairing.pairings.delete(topic, reason)),
    logged(core.crypto.deleteSymKey(topic)),
    logged((async () => core.expirer.del(topic))()),
  ]);
}

/** The library stores its core in this global variable, and would reuse the old one. */
const CORE = '_walletConnectCore_';

/** The next call creates a new client, which doesn't know the old sessions. */
async function forgetWalletKit(): Promise<void> {
  const old = core;
  core = undefined;
  kit = undefined;
  creation = undefined;
  Reflect.deleteProperty(globalThis, CORE);
  old?.heartbeat.stop();
  await old?.relayer.transportClose().catch(error => console.warn('forgetWalletKit >>>', error));
  await storage?.close();
  storage = undefined;
}

/** If the app can't be reached, it is told later. */
async function endSession(made: Kit, topic: string): Promise<void> {
  const isActive = () => kit === made && topic in made.getActiveSessions();
  if (!isActive()) return;
  const reason = WalletKitUtils.getSdkError(SdkErrorKey.USER_DISCONNECTED);
  await made.disconnectSession({ topic, reason }).catch(error => console.warn('endSession >>>', error));
  if (isActive()) setTimeout(() => void endSession(made, topic), RETRY_MS);
}

const endSessions = async (made: Kit, topics = Object.keys(made.getActiveSessions())): Promise<void> => {
  await Promise.all(topics.map(topic => endSession(made, topic)));
};

/** Tells the apps of earlier runs that their sessions have ended: nobody answers their requests any more. */
export const endFormerSessions = (): Promise<void> => endSessions(requireWalletKit(), formerTopics);

/** For the start: their apps then offer to connect again. Throws if the keychain can't be read now. */
export async function endStoredSessions(): Promise<void> {
  if (!kit && (await KitStorage.hasSessions())) await createWalletKit();
}

/** Disconnects all apps, if they can be reached, and deletes everything about them. */
export async function eraseWalletConnect(): Promise<void> {
  sentPayments.eraseAll();
  if (!kit && (await KitStorage.isEmpty())) return;
  const ending = createWalletKit()
    .then(() => endSessions(requireWalletKit()))
    .catch(error => console.warn('eraseWalletConnect >>>', error));
  await Promise.race([ending, delay(CLEANUP_MS)]);
  await forgetWalletKit();
  await KitStorage.erase();
}
