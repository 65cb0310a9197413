/*
 * Checks that wallet changes are all or nothing, even if the app is killed at any of their writes.
 * A simulated process loads the app's modules afresh on top of a storage that outlives it, and
 * `Power` counts the writes and cuts them off. Each action is repeated from the same disk with 0,
 * 1, 2 and more writes allowed, until it gets through. After each cut, a new process starts, and
 * what it finds must equal the state before or after the whole action.
 */
import { expect, test, vi } from 'vitest';
import * as indexedDb from '@/platform/indexedDb';
import { stubLocalStorage } from '../../../tools/testing/localStorage';

/** Storage that survives the app: localStorage, and IndexedDB for keychain and database. */
const storage = stubLocalStorage();

const FIRST = 'test test test test test test test test test test test junk';
const SECOND = 'legal winner thank year wave sausage worth useful legal winner thank yellow';

/**
 * Uses the real modules and not the wrapped ones, so neither reading nor restoring the disk counts
 * as a write of the app.
 */
async function readDisk() {
  const keys = Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? '');
  const names = await indexedDb.listEntries('');
  return {
    texts: keys.map(key => [key, storage.getItem(key) ?? ''] as const),
    entries: await Promise.all(names.map(async name => [name, await indexedDb.readEntry(name)] as const)),
  };
}
type Disk = Awaited<ReturnType<typeof readDisk>>;

async function putDisk({ texts, entries }: Disk): Promise<void> {
  storage.clear();
  for (const name of await indexedDb.listEntries('')) await indexedDb.removeEntry(name);
  for (const [key, text] of texts) storage.setItem(key, text);
  for (const [name, entry] of entries) await indexedDb.writeEntry(name, entry);
}

/** Allows a number of writes. The next one is interrupted, and later ones are lost. */
class Power {
  #writesLeft = Number.POSITIVE_INFINITY;
  /**
   * Must stay above `death`. Fields are initialized in order, so further down, this empty function
   * would overwrite the resolver that `death` has put here.
   */
  #die = () => {};
  readonly death = new Promise<'died'>(resolve => {
    this.#die = () => resolve('died');
  });

  cutAfter(writes: number): void {
    this.#writesLeft = writes;
  }

  /**
   * With `cutAfter(2)`, the first two writes leave 1 and 0 and are carried out. The third leaves
   * -1: it is torn and the process dies. From -2 on, writes vanish silently.
   */
  write(act: () => void, tear = () => {}): void {
    this.#writesLeft--;
    if (this.#writesLeft >= 0) act();
    if (this.#writesLeft !== -1) return;
    tear();
    this.#die();
  }
}

/**
 * Makes only writes of the database entry fail. The keychain and localStorage still work, so the
 * new secrets are already prepared when the import fails.
 */
let isDiskFull = false;

/**
 * Copied before the first start, while the methods are still those of the test.
 */
const consoleOfTest = { ...console };

/** Starts a new process with the storage that the last one has left. */
async function start() {
  // Each start puts its own log around the console.
  Object.assign(console, consoleOfTest);
  // Each process has its own. Code of a dead process that is still running keeps hitting its own
  // cut, and can't write to the disk of the next one.
  const power = new Power();
  const change = (name: string, act: () => Promise<void>) =>
    new Promise<void>((resolve, reject) => {
      // The promise settles only if this runs. For a lost write, it stays pending, so the code
      // waiting for it stops there, as in a killed process.
      const write = () => {
        act().then(resolve, reject);
      };
      // The worst case for a keychain: the old entry is deleted, and the new one isn't written.
      const tear = () => {
        if (name.startsWith('keychain/')) indexedDb.removeEntry(name);
      };
      // Neither a rejected write nor one of the logs is counted, so the cuts fall only on writes
      // that matter for the wallet.
      if (isDiskFull && name === 'quendalion.db') reject(new Error('disk full'));
      else if (name.startsWith('logs/')) write();
      else power.write(write, tear);
    });
  // Gives the process empty memory: the modules imported from here on are new instances, with the
  // wrapped storage. The app must therefore be imported dynamically, after this.
  vi.resetModules();
  vi.doMock('@/platform/indexedDb', () => ({
    ...indexedDb,
    writeEntry: (name: string, value: unknown) => change(name, () => indexedDb.writeEntry(name, value)),
    removeEntry: (name: string) => change(name, () => indexedDb.removeEntry(name)),
  }));
  // Inherits reading from the shared storage and replaces only the two methods that change it.
  // There is no tearing here: a text is either written or not.
  globalThis.localStorage = Object.create(storage, {
    setItem: { value: (key: string, text: string) => power.write(() => storage.setItem(key, text)) },
    removeItem: { value: (key: string) => power.write(() => storage.removeItem(key)) },
  });
  const { initializeApplication } = await import('@/app/start/initializeApplication');
  // No limit is set yet, so whatever the app writes while starting, including repairs after a cut,
  // gets through.
  await initializeApplication();
  return {
    /** Runs an action and ends the process: when it is done, or at the write after the given number. */
    async run(load: Action, writes = Number.POSITIVE_INFINITY): Promise<'done' | 'died'> {
      const { getPersistor } = await import('@/state/store');
      const act = await load();
      power.cutAfter(writes);
      // The race is needed because an action that was cut off may never settle.
      const outcome = await Promise.race([act().then(() => 'done' as const), power.death]);
      if (outcome === 'done') await getPersistor().flush();
      // The next write counts down to -2, so later ones are lost without tearing an entry or
      // reporting another death.
      power.cutAfter(-1);
      return outcome;
    },
  };
}
/** Loads its modules before the power can fail: otherwise, they could be those of the next process, and it went on there. */
type Action = () => Promise<() => Promise<void>>;

const doNothing: Action = async () => async () => {};
const restore = (phrase: string, password: string): Action => {
  return async () => {
    const { importSoftwareWallet } = await import('./importSoftwareWallet');
    return () => importSoftwareWallet(password, phrase, false);
  };
};
const changePassword: Action = async () => {
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  return () => SecureKeychainManager.setGenericPassword('second-password-2');
};
const deleteWallet: Action = async () =>
  (await import('@/features/security/reset/resetWallets')).deleteSoftwareWallet;
const resetAll: Action = async () =>
  (await import('@/features/security/reset/resetWallets')).resetAllWalletsState;

/** What the user finds when they open the app. */
async function look() {
  const { run } = await start();
  const { SecureKeychainManager } = await import('@/services/secrets/secureKeychainManager');
  const { getCardRepository } = await import('@/database/cards/cardRepository');
  const { getWalletRepository } = await import('@/database/wallets/walletRepository');
  const { getStore } = await import('@/state/store');
  const { cardId, onboarded, accountDigest } = getCardRepository().requireSoftwareCard();
  const wallets = getWalletRepository().queryWalletsByFilter({ cardId });
  // Read after the start, so `leftOver` names only what the app has failed to clean up. As it is
  // compared too, a forgotten marker or prepared phrase makes the states differ.
  const { texts, entries } = await readDisk();
  const password = await SecureKeychainManager.askForPassword();
  const found = {
    phrase: await SecureKeychainManager.getGenericMnemonic(),
    password: password.is === 'there' ? password.secret : undefined,
    hasPassword: getStore().getState().domain.setting.hasPassword,
    onboarded,
    accountDigest,
    addresses: wallets.map(({ addresses }) => addresses[0]?.address),
    leftOver: [...texts, ...entries]
      .map(([name]) => name)
      .filter(name => /mnemonicSeed\.next$|ending$/.test(name)),
  };
  // Ends this process, so that it can't write any more while the next one runs.
  await run(doNothing, 0);
  return found;
}

const restoreFirst = restore(FIRST, 'first-password-1');
/** Only the keychain still has it. */
const restoreAndLose: Action = async () => {
  const act = await restoreFirst();
  return async () => {
    await act();
    // Saves first, since a save that was still outstanding could write the entry back after it was
    // removed.
    await (await import('@/platform/database')).saveDatabase();
    await indexedDb.removeEntry('quendalion.db');
  };
};

test.each<[string, Action, Action]>([
  ['a first wallet', doNothing, restoreFirst],
  ['another wallet in its place', restoreFirst, restore(SECOND, 'second-password-2')],
  ['the same wallet with a new password', restoreFirst, restore(FIRST, 'second-password-2')],
  ['a wallet whose database was lost', restoreAndLose, restoreFirst],
  ['a new password', restoreFirst, changePassword],
  ['a deletion', restoreFirst, deleteWallet],
  ['a reset', restoreFirst, resetAll],
])(
  '%s, interrupted at any write, is complete or undone',
  async (_, prepare, act) => {
    await putDisk({ texts: [], entries: [] });
    await (await start()).run(prepare);
    const disk = await readDisk();
    const before = await look();
    // Starting the app in `look` may have changed the disk, so the copy taken before it is put
    // back.
    await putDisk(disk);
    await (await start()).run(act);
    const after = await look();
    // Makes sure that the action has a visible effect. If both states were equal, the loop below
    // would prove little.
    expect(after).not.toEqual(before);

    let outcome: string | undefined;
    // Needs no known number of writes: it ends with the first limit under which the action
    // completes.
    for (let writes = 0; outcome !== 'done'; writes++) {
      await putDisk(disk);
      outcome = await (await start()).run(act, writes);
      // A mixture fails. When the second wallet replaces the first, its phrase together with
      // 'first-password-1' matches neither state.
      expect([before, after], `cut off after ${writes} writes`).toContainEqual(await look());
    }
  },
  // The app is started several hundred times.
  180_000,
);

test('a wallet that can’t be saved on a full disk leaves the former one', async () => {
  await putDisk({ texts: [], entries: [] });
  await (await start()).run(restoreFirst);
  const before = await look();
  const { run } = await start();
  await run(async () => async () => {
    // Loaded while the disk still has room, so only the import itself meets the error.
    const act = await restore(SECOND, 'second-password-2')();
    isDiskFull = true;
    await expect(act()).rejects.toThrow('disk full');
    isDiskFull = false;
    // The next save writes the current state of the memory.
    await (await import('@/platform/database')).saveDatabase();
  });
  // Shows that both the secrets and the data in memory were rolled back: otherwise, the save above
  // would have stored parts of the second wallet.
  expect(await look()).toEqual(before);
});
