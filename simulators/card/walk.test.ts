/**
 * Operations of several steps, with every one of them going wrong in turn. What was lost must not count as done, no
 * wallet and no pairing may go, and another try must get there.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { apdu, coin, config, setting, type Transport, tx, utils, wallet } from 'card-sdk';
import { setOtaService } from 'card-sdk/ota/serviceUrl';
import { ECDSA } from 'maker-data/ecdsaScript.table';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { createSimulatedCard, type Mishap, type SimulatedCard } from './card';
import { createFirmwareService, fetchFrom } from './firmwareService';
import { simulatedOtaApiSecret, simulatedOtaVerificationKey } from './keys';
import { toNumericWords } from './phrase';
import { knownApp, knownPhrase, pairedRegisters, walletRegisters } from './prepared';
import type { CardModel } from './profiles';
import { type CardState, pairedApp } from './state';
import { disturbEveryStep } from './walk';

// Both test tables include the firmware updates, so the service is set once for the whole file and
// not within an operation.
beforeAll(() => {
  setOtaService({ url: 'https://firmware.example', verificationKey: simulatedOtaVerificationKey });
  // A card takes at least a millisecond to answer, and here it answers some ten thousand times.
  vi.stubGlobal('setTimeout', setImmediate);
});
// Clears the url and gives back the real setTimeout, so neither outlasts the tests here.
afterAll(() => {
  setOtaService({ url: '' });
  vi.unstubAllGlobals();
});

const { appId, appPrivateKey } = knownApp;
const main = walletRegisters;

const BITCOIN = '80000000';
/**
 * Two different digests of 32 bytes, 0101… and 0202…, so a signature returned in the wrong place
 * fails the check by index below.
 */
const digests = ['01', '02'].map(byte => byte.repeat(32));

/** The signatures of all digests in one run, as for the inputs of a transaction. */
async function signAll(transport: Transport): Promise<void> {
  // Both executions share this part, made from the coin type and address index 0; only the digest
  // appended to it differs.
  const argument = `15${await utils.getPath(BITCOIN, 0)}`;
  // Both lists hold functions and not promises, so no command starts while the lists are being
  // built. The called flow decides when each one is sent.
  const signatures = await tx.flow.getSignaturesFromQuendalionV2(
    transport,
    [() => tx.command.sendScript(transport, ECDSA.script + ECDSA.signature)],
    digests.map(digest => () => tx.command.executeScript(transport, appId, appPrivateKey, argument + digest)),
    tx.SignatureType.DER,
  );
  // Read for the same coin type and index 0 as the path above. With another index the signatures
  // would be checked against the wrong key.
  const publicKey = await new coin.ECDSACoin(BITCOIN).getPublicKey(transport, appPrivateKey, appId, 0);
  // The digest is already what was signed, so prehash is off: hashing it again would check another
  // message. The format must agree with the SignatureType.DER asked for above.
  const isSigned = (digest: string, index: number) =>
    secp256k1.verify(signatures[index] as Uint8Array, hexToBytes(digest), hexToBytes(publicKey), {
      prehash: false,
      format: 'der',
    });
  expect(digests.every(isSigned)).toBe(true);
}

/**
 * Enters the known phrase digit by digit, as a person would who reads the card's screen.
 */
async function enterPhrase(transport: Transport, { screen }: SimulatedCard): Promise<void> {
  const { secret } = wallet;
  // A false answer ends the run without an error and without typing. Whether the card really has
  // its wallet is then checked by walk, which compares the final state.
  if (!(await secret.initSecureRecovery(transport, 12))) return;
  for (const word of toNumericWords(knownPhrase)) {
    for (const digit of word) {
      if (screen.display.kind !== 'boxes') throw new Error(`The card shows ${screen.display.kind}`);
      // The card is told a position and not the digit. If the screen shows 3, 0, 7 and so on, the
      // digit 7 is sent as index 2. The display is read again for each digit, so a changed layout
      // is followed.
      await secret.setSecureRecoveryIdx(transport, screen.display.digits.indexOf(digit));
    }
    // Checked after each word, the last one included, so an unexpected status ends the run there,
    // before initMcuSetSeed is called.
    expect(await secret.getSecureRecoveryStatus(transport)).toBe('7003');
  }
  expect(await secret.initMcuSetSeed(transport)).toBe('9000');
}

/**
 * Each step first looks at what the card holds, so a second run on the same card goes on where the
 * first one failed.
 */
async function copyPhrase(transport: Transport, { screen, state }: SimulatedCard): Promise<void> {
  // The first try can fail although the card already has its seeds. Then nothing is left to do,
  // and a new phrase would put another wallet in question.
  if (state.main.seeds) return;
  // A phrase still waiting on the card from a failed try is kept, and only its sum is sent.
  if (!state.newPhrase) await wallet.secret.createSeedByCard(transport, appId, appPrivateKey, 12);
  if (screen.display.kind !== 'phrase') throw new Error(`The card shows ${screen.display.kind}`);
  // The words are numbers written as text, and their sum shows that they were copied: 12 and 1500
  // would add up to 1512.
  const sum = screen.display.words.reduce((total, word) => total + Number(word), 0);
  expect(await wallet.secret.sendCheckSum(transport, sum)).toBe(true);
}

/**
 * The service is made anew in each call, so a retry does not reuse the one from the failed run.
 */
const updateFirmware = (transport: Transport, { state }: SimulatedCard) =>
  apdu.ota.updateSE({
    transport,
    cardId: state.cardId,
    appId,
    appPrivateKey,
    progressCallback: () => {},
    callAPI: fetchFrom(createFirmwareService()),
    apiSecret: simulatedOtaApiSecret,
  });

/**
 * One walk of the table. After a mishap, run is called again with the same card, so it must cope
 * with whatever the first call left behind. The result is matched in part: properties it doesn't
 * name are not compared.
 */
interface Operation {
  model: CardModel;
  state: Partial<CardState>;
  run(transport: Transport, card: SimulatedCard): Promise<unknown>;
  /** What the card keeps in the end. */
  result: object;
}

const operations: Record<string, Operation> = {
  'rename and list apps': {
    model: 'Uvo',
    state: { main },
    async run(transport) {
      await wallet.client.renameDevice(transport, appId, appPrivateKey, 'Tablet');
      const apps = await wallet.client.getPairedApps(transport, appId, appPrivateKey);
      // The whole list is compared, so a second entry for the same app would fail as well as an
      // old name.
      expect(apps).toEqual([{ appId, deviceName: 'Tablet' }]);
    },
    result: { main: { ...main, apps: [pairedApp(knownApp.appPublicKey, 'Tablet')] } },
  },
  'read the pairing password': {
    model: 'Uvo',
    state: { main },
    run: async transport =>
      expect(await wallet.client.getPairingPassword(transport, appId, appPrivateKey)).toBe('12345678'),
    result: { main },
  },
  'copy a phrase that the card makes': {
    model: 'Uvo',
    state: { main: pairedRegisters },
    run: copyPhrase,
    result: {
      main: { ...pairedRegisters, seeds: { wallet: expect.any(String), cardano: expect.any(String) } },
    },
  },
  'enter a phrase on the card': {
    model: 'Uvo',
    state: { main: pairedRegisters },
    run: enterPhrase,
    result: { main },
  },
  'sign on a Uvo card': { model: 'Uvo', state: { main }, run: signAll, result: { main } },
  'sign by scripts on a Ro card': {
    model: 'Ro',
    state: { main, seVersion: 16 },
    run: signAll,
    result: { main },
  },
  'sign a digest on a Ro card': {
    model: 'Ro',
    state: { main },
    async run(transport) {
      // Signing and reading the public key must use this same path, or the signature would not
      // verify.
      const path = utils.getFullPath({ pathType: config.PathType.SLIP0010, pathString: "44'/148'/0'" });
      const request = { transport, appId, appPrivateKey, path, data: 'd1'.repeat(32) };
      const { signature } = await coin.signData({ ...request, curve: coin.SignCurve.ED25519 });
      const publicKey = await coin.getPublicKeyByPath(transport, appId, appPrivateKey, path);
      const isSigned = ed25519.verify(hexToBytes(signature), hexToBytes(request.data), hexToBytes(publicKey));
      expect(isSigned).toBe(true);
    },
    result: { main },
  },
  'back up and restore': {
    model: 'Ro',
    state: { main },
    async run(transport, { state }) {
      const { exportBackupData, importBackupData } = setting.backup;
      const backup = await exportBackupData(transport, appId, appPrivateKey, 'QDR0000002');
      // Its id is the one that the backup was exported for. It is made in each run, and walk does
      // not disturb it: only commands to the first card are counted and made to fail.
      const second = createSimulatedCard('Ro', { state: { cardId: 'QDR0000002' } });
      await importBackupData(second.connect(), backup);
      expect(second.state.main).toEqual(state.main);
    },
    result: { main },
  },
};

/**
 * Kept apart because the card's version changes here too. The result names backup as undefined, so
 * a backup left over after the retry fails the test.
 */
const updates: Record<string, Operation> = {
  'update a Uvo card': {
    model: 'Uvo',
    state: { main, seVersion: 341 },
    run: updateFirmware,
    result: { main, backup: undefined, seVersion: 348 },
  },
  'update a Ro card': {
    model: 'Ro',
    state: { main, seVersion: 16 },
    run: updateFirmware,
    result: { main, backup: undefined, seVersion: 103 },
  },
};

/** Runs an operation with one thing going wrong, then again; and once with nothing wrong. */
async function walk({ model, state, run, result }: Operation, mishaps: Mishap[]): Promise<void> {
  const makeCard = () => createSimulatedCard(model, { state, autoConfirm: true });
  // The seeds that the card starts with, not the SDK's wallet of the same name. Undefined for
  // operations that begin without a wallet, which skips the check for a lost one.
  const wallet = state.main?.seeds;
  await disturbEveryStep(mishaps, makeCard, async (card, disturbance) => {
    // A rejection becomes a word instead of ending the walk, so the state of the card can be
    // examined after a failure too. A failed expectation within run also counts as failed.
    const outcome = await run(card.connect(), card).then(
      () => 'done',
      () => 'failed',
    );
    // Asked after the run, because the mishap is only known once its command was reached. It is
    // undefined in the closing run, which had fewer commands than the step number and therefore
    // must end as done.
    const { mishap, at } = disturbance() ?? {};
    // Some refusals are no matter: a card that will not be switched off has signed all the same.
    if (typeof mishap !== 'object') expect(outcome, at).toBe(mishap ? 'failed' : 'done');
    // Between the two tries the seeds may lie in the backup instead of the main registers, as long
    // as one of the two has them unchanged.
    if (wallet) expect(card.state.main.seeds ?? card.state.backup?.seeds, at).toEqual(wallet);
    // A second try over a new connection to the same card. The count of commands goes on past the
    // failed one, so nothing is disturbed now, and an error here is not caught and fails the test.
    if (mishap) await run(card.connect(), card);
    expect(card.state, at).toMatchObject(result);
  });
}

/**
 * These are strings and the refusal is an object. By that difference walk decides whether the
 * first try has to fail.
 */
const losses: Mishap[] = ['lost before', 'lost after'];
const refusals: Mishap[] = [{ refusal: '6f00' }];

test.each(Object.entries({ ...operations, ...updates }))('%s, with the connection lost', (_, operation) =>
  walk(operation, losses),
);

test.each(Object.entries({ ...operations, ...updates }))('%s, with a command refused', (_, operation) =>
  walk(operation, refusals),
);
