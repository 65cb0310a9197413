/**
 * Everything that an M card does before it signs, with the link lost before and after each command in turn. What was lost
 * must not count as done, no wallet and no pairing may go, and another try must get there.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { HDKey } from '@scure/bip32';
import { setOtaService } from 'card-sdk/ota/serviceUrl';
import type { Transport } from 'card-sdk/transport/transport';
import { getCardInfo } from 'qdm-sdk/device';
import { getMCUVersion, getSEVersion, versionCheck } from 'qdm-sdk/versions';
import { getLastKeyId, updateKeyId } from 'qdm-sdk/wallet';
import { createSimulatedCard, type Mishap, type SimulatedCard } from 'simulators/card/card';
import { createFirmwareService, fetchFrom } from 'simulators/card/firmwareService';
import { simulatedOtaVerificationKey } from 'simulators/card/keys';
import { knownApp, knownPhrase, pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import { type CardState, seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { createTestRealm } from '@/database/testing';
import { asyncStore } from '@/platform/asyncStore';
import { prepareDatabase } from '@/platform/database';
import { CardType } from '@/utils/cardId';
import { becomeKnownApp } from '../testing';
import { CardService } from './cardService';
import { MApduManager } from './mApduManager';

// A walk repeats its operation for many commands and mishaps, so a single test can take far longer
// than the default limit.
vi.setConfig({ testTimeout: 60_000 });

const realm = await createTestRealm();
// Vitest moves this call above the imports, before the realm exists. The inner function reads the
// variable only when it is called, so nothing may ask for the realm while the modules are still
// loading.
vi.mock('@/database/getRealm', async original => ({ ...(await original<object>()), getRealm: () => realm }));

beforeAll(async () => {
  await becomeKnownApp();
  // The simulated service stands behind the stubbed fetch, and this key has to match it for its
  // firmware to be accepted.
  setOtaService({ url: 'https://firmware.example', verificationKey: simulatedOtaVerificationKey });
  vi.stubGlobal('fetch', fetchFrom(createFirmwareService()));
  // setImmediate doesn't wait for the given delay, so pauses in the code under test take no real
  // time.
  vi.stubGlobal('setTimeout', setImmediate);
});
afterAll(() => vi.unstubAllGlobals());

const appKeys = { publicKey: knownApp.appPublicKey, privateKey: knownApp.appPrivateKey };

/** All that has gone over the air. */
let sent = '';

/**
 * Makes a new connection to the same simulated card, as after a reconnection. What the card holds
 * stays in the card, while the transport, the manager and the service are new.
 */
function connect(card: SimulatedCard) {
  const link = card.connect();
  const transport: Transport = {
    cardType: link.cardType,
    request(command, data) {
      // Records the data before it is sent, so a command that gets lost is recorded as well. The
      // walk searches this text for the app's public key.
      sent += `${data}\n`;
      return link.request(command, data);
    },
  };
  const source = {
    getTransport: () => transport,
    getDeviceId: () => 'ble-1',
    // The card's ID is part of the name, so the manager finds it without the database.
    getDeviceName: () => `Quendalion ${card.state.cardId}`,
  };
  const commands = new MApduManager(source, async () => appKeys);
  return { transport, commands, service: new CardService(CardType.M, commands) };
}

const wallet = { wallet: seedsOf(knownPhrase).wallet };
const paired = pairedRegisters;
const main = { ...walletRegisters, seeds: wallet };

interface Operation {
  /**
   * Laid over the simulated card's defaults; what isn't given here, such as the firmware version,
   * comes from there.
   */
  state: Partial<CardState>;
  /**
   * Runs again on the same card after a mishap, so it must cope with a first try that got partway
   * or even finished unseen.
   */
  run(reached: ReturnType<typeof connect>, card: SimulatedCard): Promise<unknown>;
  /** What the card keeps in the end. */
  result: object;
}

/**
 * Takes the current versions from the card at each call, so a second try starts from what the
 * first has left. A version of 0 counts as a card without an applet.
 */
const update = ({ service }: ReturnType<typeof connect>, { state }: SimulatedCard) =>
  service.firmwareUpdate(
    {
      testMode: false,
      cardId: state.cardId,
      currentSeVersion: state.seVersion,
      currentMcuVersion: state.mcuVersion,
      newSeVersion: CardService.getNewSeVersion(CardType.M),
      newMcuVersion: CardService.getNewMcuVersion(CardType.M),
      noApplet: !state.seVersion,
      forceUpdateSE: false,
    },
    () => {},
  );

/** The last one that doesn't take the password encrypted. */
const OLD_VERSION = 73;

/**
 * Each entry is walked twice, once with lost connections and once with refused commands. The
 * results are partial: fields that they don't name aren't compared.
 */
const operations: Record<string, Operation> = {
  pair: {
    state: {},
    run: ({ service }) => service.recoverDevice('Phone', '12345678'),
    result: { main: { ...paired, apps: [{ appId: knownApp.appId }] } },
  },
  'pair with old firmware': {
    state: { seVersion: OLD_VERSION },
    // Six digits here, not eight: the card keeps them filled up to eight characters, as ff123456.
    run: ({ service }) => service.recoverDevice('Phone', '123456'),
    result: { main: { password: 'ff123456', apps: [{ appId: knownApp.appId }] } },
  },
  'read card, password and apps': {
    state: { main },
    async run({ service }) {
      expect(await service.getCardInfo()).toMatchObject({
        cardId: 'QDM0000001',
        pairStatus: true,
        walletStatus: true,
        isCardRecognized: true,
        SEVersion: 111,
        MCUVersion: '130A0909',
      });
      expect(await service.getPairingPassword()).toBe('12345678');
      expect(await service.getPairedApps()).toMatchObject([{ deviceName: 'Phone', isCurrent: true }]);
    },
    result: { main },
  },
  'change settings': {
    state: { main },
    // Both calls set a state and don't flip one, so repeating them is harmless. Showing set to
    // false appears on the card as hidesAddresses set to true.
    async run({ service }) {
      await service.switchLockStatus(true);
      await service.toggleDisplayAddress(false);
    },
    result: { main: { ...main, isLocked: true, hidesAddresses: true } },
  },
  'copy a phrase that the card makes': {
    state: { main: paired },
    async run({ service }, { screen, state }) {
      // An earlier try may have finished with only its answer lost. A second phrase must not be
      // asked for then.
      if (state.main.seeds) return;
      // The card may have made its phrase before the link went. That phrase is still waiting for
      // its sum, so it is used and no other is made.
      if (!state.newPhrase) await service.createSeedByCard(12);
      if (screen.display.kind !== 'phrase') throw new Error(`The card shows ${screen.display.kind}`);
      // The card shows its words as numbers, and their total is what the user has to enter.
      const sum = screen.display.words.reduce((total, word) => total + Number(word), 0);
      // The wrong sum must come first, because the right one ends the process. It also shows that
      // a mistake costs nothing: the same phrase still takes the right sum afterwards.
      expect(await service.sendCheckSum(sum + 48)).toBe(false);
      expect(await service.sendCheckSum(sum)).toBe(true);
    },
    result: { main: { ...paired, seeds: { wallet: expect.any(String) } }, newPhrase: undefined },
  },
  'take a seed': {
    state: { main: paired },
    async run({ service }, { state }) {
      // The Cardano seed follows the wallet's seed in the same string. The test with old firmware
      // sends the wallet's seed alone.
      const { wallet: seed, cardano } = seedsOf(knownPhrase);
      if (!state.main.seeds) await service.setSeed(seed + cardano);
    },
    result: { main },
  },
  'take a seed with old firmware': {
    state: { main: paired, seVersion: 105 },
    async run({ service }, { state }) {
      if (!state.main.seeds) await service.setSeed(seedsOf(knownPhrase).wallet);
    },
    result: { main },
  },
  'show what its owner has': {
    state: { main },
    async run({ service }, { screen }) {
      await service.updateBalance([
        { coinType: CoinType.BTC, balance: '123456789.5' },
        { coinType: CoinType.XRP, balance: '0.1234567891' },
      ]);
      // Coins that aren't in the call show 0, as ETH and LTC do. The XRP balance is cut after
      // eight decimals and not rounded: 0.1234567891 becomes 0.12345678.
      const lines = ['12345678.5 BTC', '0 ETH', '0 LTC', '0.12345678 XRP'];
      expect(screen.display).toEqual({ kind: 'ready', lines });
    },
    result: { main },
  },
  'remember its last addresses': {
    state: { main, seVersion: 63 },
    async run({ transport }) {
      await updateKeyId(transport, ['3C00000105', '0000000009']);
      // The card answers in its own order, not that of the update: the ID sent second comes first.
      // Coins that weren't sent are listed with zeros, and the letters come back in lower case.
      const keyIds = ['0000000009', '3C00000105', '0200000000', '9000000000', '9100000000'];
      expect(await getLastKeyId(transport)).toEqual(keyIds.map(id => id.toLowerCase()));
    },
    result: { main },
  },
  'read accounts': {
    state: { main },
    async run({ service }) {
      // Derives the same accounts from the seed with an independent library, so the card's keys
      // are compared with the standard's result and not with recorded values.
      const master = HDKey.fromMasterSeed(hexToBytes(wallet.wallet));
      for (const path of ["m/44'/0'/0'", "m/44'/145'/0'", "m/44'/554'/0'"]) {
        const { publicKey, chainCode } = master.derive(path);
        // The library's types allow a missing key. An empty array then makes the comparison fail.
        // A full answer has 33 + 32 bytes, which is 130 hex digits.
        const expected = [publicKey, chainCode].map(bytes => bytesToHex(bytes ?? new Uint8Array()));
        expect(await service.getAccountKey(path)).toBe(expected.join(''));
      }
    },
    result: { main },
  },
  'update the oldest firmware': {
    state: { seVersion: 75, lacksBackupApplet: true },
    run: update,
    result: { seVersion: 111, lacksBackupApplet: false },
  },
  'update its firmware': {
    state: { main, seVersion: 99 },
    run: update,
    result: { main, backup: undefined, seVersion: 111 },
  },
  'update its firmware where an earlier update has left its wallet in the backup area': {
    state: { main: paired, backup: main, seVersion: 99 },
    run: update,
    result: { main, backup: undefined, seVersion: 111 },
  },
};

/**
 * Kept out of the table above, so that it is walked only with lost connections; a refusal has its
 * own test below. The version is read in capitals, while the card's state has it in lower case.
 */
const microcontroller: Operation = {
  state: { main, mcuVersion: '120a0f0b' },
  run: async ({ commands }) => expect(await commands.updateMCU(() => {}, false)).toBe('130A0909'),
  result: { main, mcuVersion: '130a0909' },
};

/**
 * After "lost before" the card hasn't seen the command. After "lost after" it has carried it out,
 * but the app sees the same failure, so the next try meets a changed card.
 */
const losses: Mishap[] = ['lost before', 'lost after'];
const refusals: Mishap[] = [{ refusal: '7f00' }, { refusal: '6f00' }];

/** Runs an operation with one thing going wrong, then again; and once with nothing wrong. */
async function walk({ state, run, result }: Operation, mishaps: Mishap[]): Promise<void> {
  sent = '';
  // Every step gets a new card, so that one mishap can't affect the next. The card confirms by
  // itself, as nobody is there to press its button.
  const makeCard = () => createSimulatedCard('M', { state, autoConfirm: true });
  await disturbEveryStep(mishaps, makeCard, async (card, disturbance) => {
    // Keeps the error as a value, because whether it is allowed depends on the mishap, which is
    // looked up afterwards.
    const failure = await run(connect(card), card).then(
      () => undefined,
      error => error,
    );
    // Empty in the run where nothing went wrong; that run must succeed at once.
    const { mishap, at } = disturbance() ?? {};
    if (!mishap) expect(failure).toBeUndefined();
    // Losses are strings and refusals are objects. A lost link must always reach the caller as an
    // error, even if the card has done its work.
    if (typeof mishap === 'string') expect(failure, at).toBeInstanceOf(Error);
    // Some refusals are no matter. Any other is a failure.
    if (!failure) expect(card.state, at).toMatchObject(result);
    // During a firmware update the wallet may be in the backup area for a while. It must be in one
    // of the two places after any mishap, before another try has had a chance to repair things.
    if (state.main?.seeds) expect(card.state.main.seeds ?? card.state.backup?.seeds, at).toEqual(wallet);
    // The card knows the app by this ID, so the pairing would be of no use if a failure changed or
    // removed it.
    expect(await asyncStore.getItem('appId')).toBe(knownApp.appId);
    // The second try uses a new connection to the same card. Nothing catches its errors, so a
    // rejection fails the test.
    if (mishap) await run(connect(card), card);
    expect(card.state, at).toMatchObject(result);
  });
  // It goes beside the password.
  if (state.seVersion !== OLD_VERSION) expect(sent.includes(knownApp.appPublicKey)).toBe(false);
}

test.each(Object.entries({ ...operations, 'update its microcontroller': microcontroller }))(
  '%s, with the connection lost',
  (_, operation) => walk(operation, losses),
);

test.each(Object.entries(operations))('%s, with a command refused', (_, operation) =>
  walk(operation, refusals),
);

test('an update fails when the microcontroller refuses the firmware', async () => {
  const card = createSimulatedCard('M', { state: microcontroller.state });
  // Only this command is refused. For any other name the function gives undefined, and the card
  // answers as usual.
  card.interfere = name => (name === 'FW_RESET' ? { refusal: '6f00' } : undefined);
  await expect(microcontroller.run(connect(card), card)).rejects.toThrow('MCU Update Failed');
  expect(card.state.mcuVersion).toBe('120a0f0b');
});

test.each<[string, Partial<CardState>]>([
  // In capitals, as the application reads it.
  ['whose microcontroller forbids it', { mcuVersion: '12031C08' }],
  ['whose wallet only another phone could save', { main: { ...main, apps: [] } }],
])('a card %s keeps its firmware and its wallet', async (_, state) => {
  // The case's own state comes last, so its main replaces the paired one. In the second case the
  // wallet is there, but no app is paired.
  const card = createSimulatedCard('M', { state: { main, seVersion: 99, ...state } });
  // Whether the update rejects is left open. What counts is that the version and the wallet are
  // unchanged afterwards.
  await update(connect(card), card).catch(() => {});
  expect(card.state).toMatchObject({ seVersion: 99, main: { seeds: wallet } });
});

test('a full disk doesn’t make a new card an old one', async () => {
  const { transport } = connect(createSimulatedCard('M'));
  // Reads the version once while storage still works. From then on, nothing that this reading
  // stored can be replaced or removed.
  await getMCUVersion(transport);
  for (const method of ['setItem', 'removeItem'] as const)
    vi.spyOn(asyncStore, method).mockRejectedValue(new Error('database or disk is full'));
  const again = connect(createSimulatedCard('M')).transport;
  // Must pass although no result can be saved: the version has to come from the card and not from
  // a failed write.
  await versionCheck(again, 90);
  // Eight hex digits are a whole version, such as 130A0909.
  expect(await getMCUVersion(again)).toHaveLength(8);
  vi.restoreAllMocks();
});

test('one refused reading of its version doesn’t make a new card an old one', async () => {
  const card = createSimulatedCard('M');
  const { transport } = connect(card);
  card.interfere = () => ({ refusal: '6f00' });
  // A refusal gives 0 and no error. If that 0 were remembered, the check against 90 below would
  // reject a card that is new enough.
  expect(await getSEVersion(transport)).toBe(0);
  card.interfere = undefined;
  await versionCheck(transport, 90);
});

test.each([
  ['is neither paired nor new', '02000501aabbccddee00', 'Unsupported Pair_Status:02'],
  ['has a wallet that its first firmware made badly', '010005013d84ba58bf00', 'Please Recover your wallet'],
])('a card that %s is refused', async (_, info, message) => {
  const link = createSimulatedCard('M', { state: { main } }).connect();
  // Replaces only the answer to the card information, with 9000 added as its success status. All
  // else goes to the simulated card. The first byte is the pairing status, so 02 turns up in the
  // first message.
  const request = (command: string, data: string) =>
    command.startsWith('000980ca') ? Promise.resolve(`${info}9000`) : link.request(command, data);
  await expect(getCardInfo({ cardType: link.cardType, request })).rejects.toThrow(message);
});

test('a stored M card is recognised by its Bluetooth ID when the search had no name for it', async () => {
  await prepareDatabase();
  // Differs from the simulated card's own ID, QDM0000001, so the expected answer can come only
  // from the database.
  getCardRepository().safeCreateByBleDeviceId('QDM0000007', 'ble-1');
  const { transport } = connect(createSimulatedCard('M'));
  const source = { getTransport: () => transport, getDeviceId: () => 'ble-1', getDeviceName: () => null };
  expect(await new MApduManager(source, async () => appKeys).getCardId()).toBe('QDM0000007');
});
