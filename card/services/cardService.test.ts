/*
 * Runs CardService through ApduManager against simulated cards, and judges the outcome mainly by
 * the state left on the card. `serviceOf` connects a card, `update` derives a firmware request
 * from its state, and a test sets `card.interfere` to watch commands or to make one fail. The
 * stored app ID, the firmware service and the replaced fetch and timer are shared, and set once
 * before the tests; each test creates its own cards.
 */
import { setOtaService } from 'card-sdk/ota/serviceUrl';
import { createSimulatedCard, type SimulatedCard } from 'simulators/card/card';
import { createFirmwareService, fetchFrom } from 'simulators/card/firmwareService';
import { simulatedOtaVerificationKey, simulatedSEPublicKey } from 'simulators/card/keys';
import { knownApp, pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import type { CardModel } from 'simulators/card/profiles';
import { type CardState, emptyRegisters, type Registers, seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { createTestRealm } from '@/database/testing';
import { asyncStore } from '@/platform/asyncStore';
import { CardType } from '@/utils/cardId';
import { ApduManager } from './apduManager';
import { CardService, type FirmwareUpdateRequest } from './cardService';

/** Updates are tried again with every one of their steps going wrong. */
vi.setConfig({ testTimeout: 60_000 });

const realm = await createTestRealm();
// Vitest moves this call above the imports, where `realm` has no value yet. It works because
// `getRealm` reads the variable only when called; the factory itself must not touch it.
vi.mock('@/database/getRealm', async original => ({ ...(await original<object>()), getRealm: () => realm }));

beforeAll(async () => {
  await asyncStore.setItem('appId', knownApp.appId);
  await asyncStore.setItem('SEPubKey', simulatedSEPublicKey);
  setOtaService({ url: 'https://firmware.example', verificationKey: simulatedOtaVerificationKey });
  vi.stubGlobal('fetch', fetchFrom(createFirmwareService()));
  // A card takes at least a millisecond to answer, and here it answers some thousand times.
  vi.stubGlobal('setTimeout', setImmediate);
});
afterAll(() => vi.unstubAllGlobals());

/**
 * Must belong to the same app as the ID stored above: `getAppId` reads the key pair first, then
 * returns the stored ID.
 */
const appKeys = { publicKey: knownApp.appPublicKey, privateKey: knownApp.appPrivateKey };

function serviceOf(card: SimulatedCard): CardService {
  const transport = card.connect();
  const cardType = card.state.model === 'Ro' ? CardType.RO : CardType.UVO;
  return new CardService(cardType, new ApduManager({ getTransport: () => transport }, async () => appKeys));
}

const update = (card: SimulatedCard, request: Partial<FirmwareUpdateRequest> = {}) => {
  const service = serviceOf(card);
  // Read at each call, so that a second update starts from the version that a failed one left
  // behind.
  const { cardId, seVersion, mcuVersion } = card.state;
  return service.firmwareUpdate(
    {
      testMode: false,
      cardId,
      currentSeVersion: seVersion,
      currentMcuVersion: card.state.model === 'Ro' ? '0' : mcuVersion,
      newSeVersion: CardService.getNewSeVersion(service.cardType),
      newMcuVersion: CardService.getNewMcuVersion(service.cardType),
      noApplet: false,
      forceUpdateSE: false,
      ...request,
    },
    () => {},
  );
};

const NEWEST_MCU = CardService.getNewMcuVersion(CardType.UVO);
const main = walletRegisters;

describe('a firmware update', () => {
  // After the title and model come the changes to a card with a wallet, the changes to the usual
  // request, the expected result and the installing commands. Version 341 with an MCU version
  // other than the newest makes both parts due.
  test.each<[string, CardModel, Partial<CardState>, Partial<FirmwareUpdateRequest>, object, string[]]>([
    ['of a new card', 'Uvo', {}, {}, { seVersion: 348, mcuVersion: NEWEST_MCU }, []],
    ['asked for in test mode', 'Uvo', {}, { testMode: true }, { seVersion: 348 }, ['INSTALL']],
    [
      'of both parts',
      'Uvo',
      { seVersion: 341, mcuVersion: 'ffffffff' },
      {},
      { mcuVersion: NEWEST_MCU },
      ['INSTALL', 'FW_UPDATE'],
    ],
    ['of a Ro card', 'Ro', { seVersion: 16 }, {}, { seVersion: 103, mcuVersion: '0' }, ['INSTALL']],
    [
      'that a broken one left to do',
      'Ro',
      { seVersion: 0, main: pairedRegisters, backup: main },
      { noApplet: true },
      { seVersion: 103 },
      ['INSTALL'],
    ],
  ])('%s', async (_, model, state, request, result, installs) => {
    const card = createSimulatedCard(model, { state: { main, ...state } });
    const sent = new Set<string>();
    // Only listens: the result is undefined, which lets the command pass. The set drops repeats
    // and keeps the order of first use, so the check below also proves that INSTALL precedes
    // FW_UPDATE.
    card.interfere = name => void sent.add(name ?? '');
    expect(await update(card, request)).toMatchObject(result);
    expect([...sent].filter(name => /^(INSTALL|FW_UPDATE)$/.test(name))).toEqual(installs);
    // In the last row the wallet was in the backup area alone, so this also proves that it was
    // restored.
    expect(card.state.main).toEqual(main);
  });

  const other: Registers = {
    ...main,
    seeds: seedsOf('legal winner thank year wave sausage worth useful legal winner thank yellow'),
  };

  test('never restores the backup of an earlier, failed update', async () => {
    // The card holds one wallet and a stale backup of another. An update restores a backup that it
    // finds, so it must delete this one first, wherever the link breaks.
    await disturbEveryStep(
      ['lost before', 'lost after'],
      () => createSimulatedCard('Ro', { state: { seVersion: 16, main: other, backup: main } }),
      async (card, disturbance) => {
        const outcome = await update(card).catch(() => 'failed');
        const { at } = disturbance() ?? {};
        if (at) expect(outcome, at).toBe('failed');
        // The retry depends on where the first try broke. At version 0 the applet must be
        // installed; at 103 nothing is installed any more, and only a backup that is still there
        // gets restored.
        if (at) await update(card, { noApplet: !card.state.seVersion });
        expect(card.state, at).toMatchObject({ seVersion: 103, main: other, backup: undefined });
      },
    );
  });
});

test('a backup is restored only to a card without a wallet', async () => {
  const interrupted = createSimulatedCard('Uvo', { state: { backup: main } });
  expect(await serviceOf(interrupted).recoverBackupDataIfExists()).toBe(true);
  expect(interrupted.state).toMatchObject({ main, backup: undefined });
  const both = createSimulatedCard('Uvo', { state: { main, backup: pairedRegisters } });
  expect(await serviceOf(both).recoverBackupDataIfExists()).toBe(false);
  // The stale backup stays: this method restores or leaves it, but doesn't delete it beside a
  // wallet.
  expect(both.state).toMatchObject({ main, backup: pairedRegisters });
  const none = serviceOf(createSimulatedCard('Uvo', { state: { seVersion: 0 } }));
  await expect(none.recoverBackupDataIfExists()).rejects.toThrow('not selectable. statusCode=6a82');
});

// The rows need different ways through `resetCard`. A paired phone can delete a backup beside a
// wallet. In the other rows the backup outlives the first reset, so it is restored into the
// emptied card and wiped by a second one.
test.each<[string, Partial<CardState>]>([
  ['that knows the phone', { main, backup: main }],
  ['that knows nobody here', { main: { ...main, apps: [] }, backup: main }],
  ['whose wallet is in the backup area alone', { backup: main }],
])('a reset removes the wallet of a card %s, also after a failed update', async (_, state) => {
  const card = createSimulatedCard('Uvo', { state: { seVersion: 341, ...state }, autoConfirm: true });
  const service = serviceOf(card);
  // As 341 is below 348, an installation is due, and this refusal ends it.
  card.interfere = name => (name === 'INITIALIZE_UPDATE' ? { refusal: '6f00' } : undefined);
  const request = { cardId: card.state.cardId, currentSeVersion: 341, currentMcuVersion: NEWEST_MCU };
  const versions = { newSeVersion: 348, newMcuVersion: NEWEST_MCU };
  const failed = service.firmwareUpdate(
    { ...request, ...versions, testMode: false, noApplet: false, forceUpdateSE: false },
    () => {},
  );
  await expect(failed).rejects.toThrow();
  await service.resetCard();
  expect(card.state).toMatchObject({ main: emptyRegisters, backup: undefined });
});

describe('a new pairing password', () => {
  // The last column tells whether the new password may be in force. It is true for
  // SamePairingPasswordError too, since the card already has that password. The Uvo row fails
  // before any command is sent.
  test.each<[string, CardModel, Partial<CardState>, string, boolean]>([
    ['is set', 'Ro', { main }, '', true],
    [
      'that is the old one',
      'Ro',
      { main: { ...main, password: '87654321' } },
      'SamePairingPasswordError',
      true,
    ],
    ['for a locked card', 'Ro', { main: { ...main, isLocked: true } }, 'CardIsLockedError', false],
    ['beside a backup', 'Ro', { main, backup: main }, 'CardRegisterBackupPendingError', false],
    ['for a Uvo card', 'Uvo', { main }, 'unsupported cardType: Quendalion Uvo', false],
  ])('%s', async (_, model, state, failure, mayHaveChanged) => {
    const card = createSimulatedCard(model, { state });
    const onPasswordMayHaveChanged = vi.fn();
    const outcome = await serviceOf(card)
      .changePairingPassword('87654321', onPasswordMayHaveChanged)
      .then(() => '', String);
    expect(outcome).toContain(failure);
    expect(onPasswordMayHaveChanged).toHaveBeenCalledTimes(mayHaveChanged ? 1 : 0);
  });

  test('may be set although the reply is lost', async () => {
    const card = createSimulatedCard('Ro', { state: { main } });
    // The card gets the command and only its answer is lost. Without a status word the outcome is
    // unknown, so the callback must run although the call rejects.
    card.interfere = name => (name === 'CHANGE_PAIR_PWD' ? 'lost after' : undefined);
    const onPasswordMayHaveChanged = vi.fn();
    await expect(
      serviceOf(card).changePairingPassword('87654321', onPasswordMayHaveChanged),
    ).rejects.toThrow();
    expect(onPasswordMayHaveChanged).toHaveBeenCalledOnce();
  });
});
