/**
 * The link to a card breaks before or after every single command of an operation. The operation must fail then, the
 * card must be as before or as after, and a second try must bring it there.
 */

import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { commands } from 'maker-data/commands.table';
import { createSimulatedCard, type Mishap } from 'simulators/card/card';
import { simulatedSEPublicKey } from 'simulators/card/keys';
import type { CardModel } from 'simulators/card/profiles';
import { type CardState, emptyRegisters, pairedApp, seedsOf } from 'simulators/card/state';
import { expect, test } from 'vitest';
import { toAppPrivateKey } from './crypto/appPrivateKey';
import { mcu, setting, type Transport, wallet } from './index';

const appPrivateKey = toAppPrivateKey('7'.repeat(64));
const publicKeyOf = (privateKey: string) =>
  bytesToHex(secp256k1.getPublicKey(Uint8Array.from(Buffer.from(privateKey, 'hex')), false));
const app = pairedApp(publicKeyOf(appPrivateKey), 'Phone');
const otherPublicKey = publicKeyOf('8'.repeat(64));
const other = pairedApp(otherPublicKey, 'Tablet');
const { appId } = app;

const registers = { ...emptyRegisters, password: '12345678', apps: [app] };
const seeds = seedsOf(`${'abandon '.repeat(11)}about`);

/**
 * `isDone` judges the card's state alone, since an operation whose last reply is lost has failed
 * for the caller but succeeded on the card.
 */
interface Operation {
  model: CardModel;
  state: Partial<CardState>;
  run(transport: Transport): Promise<unknown>;
  isDone(state: CardState): boolean;
  /** The status words with which a card refuses what it has already done. */
  refusal?: string;
}

const operations: Record<string, Operation> = {
  register: {
    model: 'Ro',
    state: { main: registers },
    run: transport =>
      wallet.client.register(transport, otherPublicKey, '12345678', 'Tablet', simulatedSEPublicKey),
    isDone: ({ main }) => main.apps.length === 2,
    refusal: '6a80',
  },
  removePairedDevice: {
    model: 'Uvo',
    state: { main: { ...registers, apps: [app, other] } },
    // The app removes the other one and not itself, so it is still paired when the second try
    // needs its key.
    run: transport => wallet.client.removePairedDevice(transport, appId, appPrivateKey, other.appId),
    isDone: ({ main }) => main.apps.length === 1,
    refusal: '6a88',
  },
  changePairingPassword: {
    model: 'Ro',
    state: { main: registers },
    run: transport =>
      wallet.client.changePairingPassword(transport, appId, appPrivateKey, '87654321', simulatedSEPublicKey),
    isDone: ({ main }) => main.password === '87654321',
    refusal: '6916',
  },
  setSeed: {
    model: 'Uvo',
    state: { main: registers },
    run: transport =>
      wallet.secret.setSeed(transport, appId, appPrivateKey, seeds.wallet, simulatedSEPublicKey),
    isDone: ({ main }) => main.seeds?.wallet === seeds.wallet,
    refusal: '6881',
  },
  createSeedByCard: {
    model: 'Ro',
    state: { main: registers },
    run: transport => wallet.secret.createSeedByCard(transport, appId, appPrivateKey, 12),
    // The card makes this seed itself, so the test can only ask whether there is one.
    isDone: ({ main }) => main.seeds !== undefined,
    refusal: '6881',
  },
  switchLockStatus: {
    model: 'Uvo',
    state: { main: { ...registers, seeds } },
    // Sets a fixed value instead of toggling, so a second try after success is accepted and no
    // `refusal` is listed.
    run: transport => setting.card.switchLockStatus(transport, appId, appPrivateKey, true),
    isDone: ({ main }) => main.isLocked,
  },
  recoverBackupData: {
    model: 'Ro',
    state: { backup: { ...registers, seeds } },
    run: setting.backup.recoverBackupData,
    // Compares by identity: the very seeds object from the backup must have become the main one.
    isDone: ({ main, backup }) => main.seeds === seeds && !backup,
    refusal: '6a88',
  },
  deleteSeedBackup: {
    model: 'Ro',
    state: { main: { ...registers, seeds }, backup: registers },
    // `deleteSeedBackup` takes a finished signature. Making it inside `run` gives each try its
    // own, and any commands this takes count as steps that can be lost.
    run: async transport => {
      const entry = commands.DELETE_REGISTER_BACKUP;
      const signature = await setting.auth.getCommandSignature(transport, appId, appPrivateKey, entry);
      return setting.backup.deleteSeedBackup(transport, signature);
    },
    isDone: ({ main, backup }) => main.seeds === seeds && !backup,
    refusal: '6a88',
  },
  updateMCU: {
    model: 'Uvo',
    state: { main: { ...registers, seeds }, mcuVersion: '01020304' },
    // Each chunk of the image is a command of its own, so this operation breaks off at every chunk
    // too. Installing the same version again is accepted.
    run: transport => mcu.dfu.updateMCU(transport, () => {}),
    isDone: ({ mcuVersion }) => mcuVersion === mcu.dfu.MCU_UPDATE_VER,
  },
};

test.each(Object.entries(operations))(
  'a link that is lost during %s',
  async (_name, { model, state, run, isDone, refusal }) => {
    // A run without mishaps counts the commands, which tells the loops below how many places there
    // are to break the link. It also proves that the operation reaches `isDone` at all.
    const undisturbed = createSimulatedCard(model, { state });
    let count = 0;
    undisturbed.interfere = () => {
      count++;
      return undefined;
    };
    await run(undisturbed.connect());
    expect(isDone(undisturbed.state)).toBe(true);

    for (const mishap of ['lost before', 'lost after'] satisfies Mishap[]) {
      for (let step = 0; step < count; step++) {
        // Each case starts from a new card, so no earlier mishap can influence it.
        const card = createSimulatedCard(model, { state });
        const before = card.state;
        let sent = 0;
        // `sent` goes on counting through the second try, so it equals `step` just once and the
        // second try runs undisturbed.
        card.interfere = () => (sent++ === step ? mishap : undefined);
        await expect(run(card.connect())).rejects.toThrow('disconnected');
        const wasDone = isDone(card.state);
        // Only the last command may change what `isDone` looks at. With three commands, the
        // operation is done only if the reply to step 2 is lost; losing that command itself, or
        // anything at steps 0 and 1, leaves it undone.
        expect(wasDone).toBe(mishap === 'lost after' && step === count - 1);
        // Stricter than `isDone`: no part of the state may have changed halfway.
        if (!wasDone) expect(card.state).toEqual(before);

        const again = run(card.connect());
        // A card that has already done the work answers the second try with its refusal, if it has
        // one. In the other cases the second try must succeed.
        if (wasDone && refusal) await expect(again).rejects.toThrow(`returnCode: ${refusal}`);
        else await again;
        expect(isDone(card.state)).toBe(true);
      }
    }
  },
);
