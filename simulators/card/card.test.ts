/** What a card does to an application that errs, or is not its own. */

import { secp256k1 } from '@noble/curves/secp256k1.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { coin, config, type Transport, tx, utils, wallet } from 'card-sdk';
import { executeCommand } from 'card-sdk/apdu/execute';
import { requireSuccess } from 'card-sdk/apdu/run';
import { type AppPrivateKey, toAppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { SSD_AID } from 'card-sdk/ota/applets.table';
import { insertDeleteScript, insertLoadScript, insertScript } from 'card-sdk/ota/firmwareScript';
import { setOtaService } from 'card-sdk/ota/serviceUrl';
import { performApiChallenge } from 'card-sdk/ota/update';
import { getCommandSignature } from 'card-sdk/setting/commandSignature';
import { Transaction } from 'ethers/transaction';
import { commands } from 'maker-data/commands.table';
import { ECDSA } from 'maker-data/ecdsaScript.table';
import { scripts } from 'maker-data/ethereum/scripts.table';
import { firmwareScripts } from 'maker-data/firmware/secureElements.table';
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { type CardOptions, createSimulatedCard } from './card';
import { createFirmwareService, fetchFrom } from './firmwareService';
import { simulatedOtaApiSecret, simulatedOtaVerificationKey, simulatedSEPublicKey } from './keys';
import { sumOf } from './phrase';
import { knownApp, pairedRegisters, walletRegisters } from './prepared';
import { type CardState, seedsOf } from './state';

const { appId, appPrivateKey } = knownApp;
const hasWallet = { main: walletRegisters };

/**
 * Gives back the status word instead of throwing, so that a test can compare refusals exactly. It
 * adds no signature: a signed command needs one in its data already.
 */
async function statusOf(transport: Transport, name: keyof typeof commands, data = '', P1 = '', P2 = '') {
  return (await executeCommand(transport, commands[name], config.target.SE, data, P1, P2)).statusCode;
}

describe('a signed command is refused', () => {
  // The defaults fit the command that the test sends at the end, P1 01 included, so a row that
  // passes another value must fail for that value alone.
  const sign = (transport: Transport, P1 = '01', id = appId, key = appPrivateKey) =>
    getCommandSignature(transport, id, key, commands.SHOW_FULL_ADDRESS, '', P1);

  test.each<{ when: string; make(transport: Transport): Promise<string>; status: string }>([
    {
      when: 'its nonce was used',
      async make(transport) {
        const signature = await sign(transport);
        // This first use is itself refused, because the signature covers P1 01 and the command
        // carries 00. The nonce is spent all the same: the chip drops it after the command
        // whatever the outcome. The second use then finds no nonce and gets 6985, not the 6982 of
        // a wrong signature.
        await statusOf(transport, 'SHOW_FULL_ADDRESS', signature, '00');
        return signature;
      },
      status: '6985',
    },
    {
      when: 'another command came between',
      async make(transport) {
        const signature = await sign(transport);
        await statusOf(transport, 'ECHO', 'beef');
        return signature;
      },
      status: '6985',
    },
    {
      when: 'the card has given a newer nonce',
      async make(transport) {
        const signature = await sign(transport);
        // Unlike ECHO, this leaves a nonce in the session, so there is something to check against.
        // The signature was made over the older one, hence 6982 for a mismatch.
        await statusOf(transport, 'GET_NONCE');
        return signature;
      },
      status: '6982',
    },
    { when: 'it was signed for another P1', make: transport => sign(transport, '00'), status: '6982' },
    {
      when: 'another key has signed it',
      make: transport => sign(transport, '01', appId, toAppPrivateKey('8'.repeat(64))),
      status: '6982',
    },
    {
      when: 'its app is not paired',
      make: transport => sign(transport, '01', 'a1'.repeat(20)),
      status: '6982',
    },
  ])('when $when', async ({ make, status }) => {
    const card = createSimulatedCard('Uvo', { state: hasWallet });
    const transport = card.connect();
    const signature = await make(transport);
    expect(await statusOf(transport, 'SHOW_FULL_ADDRESS', signature, '01')).toBe(status);
    expect(card.state.main).toEqual(walletRegisters);
  });
});

test('five wrong passwords lock the card, and a paired app unlocks it', async () => {
  const card = createSimulatedCard('Ro', { state: { main: pairedRegisters } });
  const transport = card.connect();
  const newKey = bytesToHex(secp256k1.getPublicKey(secp256k1.utils.randomSecretKey(), false));
  const pair = (password: string, publicKey = newKey) =>
    wallet.client.register(transport, publicKey, password, 'Tablet', simulatedSEPublicKey);
  // Each round makes two failing attempts, yet triesLeft falls by one: a key that is already
  // paired is turned away with 6a80 and costs no try. In the fifth round the count reaches 0 and
  // the card locks, and even then the paired key gets 6a80, not the 6914 of a locked card.
  for (const triesLeft of [4, 3, 2, 1, 0]) {
    await expect(pair('00000000')).rejects.toThrow('returnCode: 6982');
    await expect(pair('00000000', knownApp.appPublicKey)).rejects.toThrow('returnCode: 6a80');
    expect(card.state.main).toMatchObject({ triesLeft, isLocked: triesLeft === 0 });
  }
  // This is the right password, as its success after the unlocking shows, so only the lock can
  // cause the refusal.
  await expect(pair('12345678')).rejects.toThrow('returnCode: 6914');
  const signature = await getCommandSignature(transport, appId, appPrivateKey, commands.CHANGE_PAIR_STATUS);
  expect(await statusOf(transport, 'CHANGE_PAIR_STATUS', signature)).toBe('9000');
  await pair('12345678');
  expect(card.state.main.apps).toHaveLength(2);
});

describe('a Uvo card', () => {
  const script = ECDSA.script + ECDSA.signature;
  const argumentOf = async (digest: string) => `15${await utils.getPath('80000000', 0)}${digest}`;

  // Brings a card to the point where a hash is signed but FINISH_PREPARE hasn't been sent, so it
  // can't ask its user yet. Options are spread over the default: a given state replaces hasWallet
  // as a whole and must name main again if the test needs a wallet.
  async function prepare(options?: CardOptions) {
    const card = createSimulatedCard('Uvo', { state: hasWallet, ...options });
    const transport = card.connect();
    await tx.command.sendScript(transport, script);
    const argument = await argumentOf('d1'.repeat(32));
    const output = await tx.command.executeScript(transport, appId, appPrivateKey, argument);
    return { card, transport, output };
  }

  test('keeps the key to a signature until its user agrees', async () => {
    const { card, transport, output } = await prepare();
    // Nothing of the signature can be read: not even that it is one.
    expect(output).toMatch(/^(?!304[4-8]02)[\da-f]{160}$/);
    expect(await statusOf(transport, 'GET_TX_KEY')).toBe('6985');
    expect(await statusOf(transport, 'GET_TX_DETAIL')).toBe('6985');
    await tx.command.finishPrepare(transport);
    // Not awaited, because the card replies only once its user has decided: waiting here would
    // hang before the test could refuse.
    const decision = statusOf(transport, 'GET_TX_DETAIL');
    await expect
      .poll(() => card.screen.display)
      .toMatchObject({ kind: 'question', lines: ['Sign hash', /d1/] });
    card.screen.refuse();
    expect(await decision).toBe('7f00');
    expect(await statusOf(transport, 'GET_TX_KEY')).toBe('6985');
  });

  test('shows each of two equal payments', async () => {
    const { card, transport } = await prepare({ state: { main: walletRegisters } });
    // Takes the place of the hash script. What was signed with that one doesn't turn up in the
    // question below, which lists the two payments alone.
    await tx.command.sendScript(transport, scripts.TRANSFER);
    // Only the nonce differs, and the screen doesn't show it, so both payments give the same two
    // lines. If repeats were dropped, the user would agree to 1.0 ETH while 2.0 ETH leave the
    // wallet.
    for (const nonce of [1, 2]) {
      const payment = {
        to: `0x${'1'.repeat(40)}`,
        value: 10n ** 18n,
        gasPrice: 1,
        gasLimit: 21_000,
        chainId: 1,
      };
      const { unsignedSerialized } = Transaction.from({ ...payment, nonce, type: 0 });
      const argument = `15${await utils.getPath('8000003c', 0)}${unsignedSerialized.slice(2)}`;
      await tx.command.executeScript(transport, appId, appPrivateKey, argument);
    }
    await tx.command.finishPrepare(transport);
    const decision = statusOf(transport, 'GET_TX_DETAIL');
    const line = expect.stringMatching(/^to 0x1{40}$/i);
    await expect.poll(() => card.screen.display).toMatchObject({ lines: ['1.0 ETH', line, '1.0 ETH', line] });
    card.screen.refuse();
    await decision;
  });

  test('asks nothing while nothing is signed', async () => {
    const transport = createSimulatedCard('Uvo', { state: hasWallet }).connect();
    await tx.command.sendScript(transport, script);
    expect(await statusOf(transport, 'FINISH_PREPARE')).toBe('6985');
  });

  test('gives its key once for each approval', async () => {
    const transport = createSimulatedCard('Uvo', { state: hasWallet }).connect();
    const path = await utils.getPath('80000000', 0, 3);
    await coin.getPublicKeyByPath(transport, appId, appPrivateKey, path);
    // The same path again, but without a new signed request: the approval was used up when the
    // call above read the key.
    expect(await statusOf(transport, 'GET_EXT_KEY', path)).toBe('6985');
  });

  test.each<[version: number, what: string, run: (transport: Transport) => Promise<unknown>]>([
    [81, 'messages', transport => tx.command.sendScript(transport, scripts.SIGN_MESSAGE)],
    [311, 'EIP-1559', transport => tx.command.sendScript(transport, scripts.EIP1559Transfer)],
    [
      314,
      'two chunks',
      async transport => {
        await tx.command.sendScript(transport, script);
        const signer = { appId, appPrivateKey };
        // Sends only the first of two chunks: P1 00 is its index and P2 02 the count. Older
        // firmware must refuse it at once, and newer firmware must accept it before the second has
        // come.
        await requireSuccess(transport, commands.EXECUTE_SCRIPT, { data: '15', P1: '00', P2: '02', signer });
      },
    ],
    [
      76,
      'a backup area',
      transport =>
        requireSuccess(transport, commands.BACKUP_REGISTER_DATA, { signer: { appId, appPrivateKey } }),
    ],
  ])('has from firmware %i on: %s', async (version, _, run) => {
    // Makes a fresh card for each call, so the refused attempt can't affect the accepted one. For
    // EIP-1559, version 310 must refuse and 311 must accept.
    const cardOf = (seVersion: number) =>
      createSimulatedCard('Uvo', { state: { main: walletRegisters, seVersion } }).connect();
    await expect(run(cardOf(version - 1))).rejects.toThrow('returnCode');
    await run(cardOf(version));
  });

  test('closes its question when the connection is lost', async () => {
    const { card, transport } = await prepare();
    await tx.command.finishPrepare(transport);
    const decision = tx.command.getTxDetail(transport);
    await expect.poll(() => card.screen.display.kind).toBe('question');
    // Connecting again closes the old link. That rejects the waiting command though nobody has
    // answered, withdraws the question and starts a new session, so GET_TX_KEY finds nothing of
    // the signature prepared before.
    const next = card.connect();
    await expect(decision).rejects.toThrow('Device QDU0000001 was disconnected');
    expect(card.screen.display.kind).toBe('ready');
    expect(await statusOf(next, 'GET_TX_KEY')).toBe('6985');
  });

  test('takes no script that its maker has not signed', async () => {
    const transport = createSimulatedCard('Uvo').connect();
    // Overwrites the sixth byte with 00 and keeps the length. The pattern has no group 10, so $100
    // means group 1 followed by 00. The byte must not be 00 already, or the script would stay as
    // signed.
    const changed = script.replace(/^(.{10})../, '$100');
    await expect(tx.command.sendScript(transport, changed)).rejects.toThrow('returnCode: 6a80');
  });

  test('refuses the last chunk if one before it was refused', async () => {
    const { transport } = await prepare();
    const argument = await argumentOf('d1'.repeat(32));
    const sendChunk = async (P1: string, chunk: string, key: AppPrivateKey) => {
      const entry = commands.EXECUTE_SCRIPT;
      // Every chunk needs a signature of its own, which covers its P1 and P2 too, because a nonce
      // is good for one command.
      const signature = await getCommandSignature(transport, appId, key, entry, chunk, P1, '02');
      return statusOf(transport, 'EXECUTE_SCRIPT', chunk + signature, P1, '02');
    };
    expect(await sendChunk('00', argument.slice(0, 50), toAppPrivateKey('8'.repeat(64)))).toBe('6982');
    // This chunk's own signature is good. It is refused because the first 25 bytes were never
    // accepted, and running the rest alone would sign something the app didn't ask for.
    expect(await sendChunk('01', argument.slice(50), appPrivateKey)).toBe('6982');
    // Starting again from P1 00 is enough to recover; the script needn't be sent again.
    expect(await sendChunk('00', argument.slice(0, 50), appPrivateKey)).toBe('9000');
    expect(await sendChunk('01', argument.slice(50), appPrivateKey)).toBe('9000');
  });

  test('refuses words that are no recovery phrase', async () => {
    const card = createSimulatedCard('Uvo', { autoConfirm: true });
    const transport = card.connect();
    const { secret } = wallet;
    await secret.initSecureRecovery(transport, 12);
    // Twelve words of five digits each, so 60 digits are entered one by one.
    for (const digit of '00001'.repeat(12)) {
      if (card.screen.display.kind !== 'boxes') throw new Error(`The card shows ${card.screen.display.kind}`);
      // The card is told the position of a box, not the digit in it. If the boxes began 3, 0, 7,
      // the digit 0 would be sent as 1. The display is read anew for each digit, so the boxes may
      // change their order in between.
      await secret.setSecureRecoveryIdx(transport, card.screen.display.digits.indexOf(digit));
    }
    expect(await secret.initMcuSetSeed(transport)).toBe('7030');
    expect(card.state.main.seeds).toBeUndefined();
  });
});

describe('new firmware', () => {
  // The service is set for the whole module, not for one card or transport, so it has to be set
  // before each test here and cleared afterwards.
  beforeEach(() =>
    setOtaService({ url: 'https://firmware.example', verificationKey: simulatedOtaVerificationKey }),
  );
  afterEach(() => setOtaService({ url: '' }));

  const { deleteScript, loadScript, installScript } = firmwareScripts.Ro;
  const load = (transport: Transport, text: string) => insertLoadScript(transport, text, () => {}, 0, 1);

  async function trustedRo() {
    const card = createSimulatedCard('Ro', { state: { seVersion: 16 } });
    const transport = card.connect();
    // With a seVersion other than 0 a session starts on the main applet, so the security domain
    // must be selected before the challenge. Use the returned transport for what follows: a new
    // connection would start on the main applet again.
    await statusOf(transport, 'SELECT_APPLET', SSD_AID);
    await performApiChallenge(
      transport,
      'QDR0000001',
      fetchFrom(createFirmwareService()),
      simulatedOtaApiSecret,
    );
    return { card, transport };
  }

  test('can be installed only by the firmware service', async () => {
    const card = createSimulatedCard('Ro', { state: hasWallet });
    const transport = card.connect();
    await statusOf(transport, 'SELECT_APPLET', SSD_AID);
    // Selecting the security domain isn't enough: without the challenge, the deletion is refused
    // and the wallet stays.
    await expect(insertDeleteScript(transport, deleteScript)).rejects.toThrow('returnCode: 6985');
    const stranger = performApiChallenge(
      transport,
      'QDR0000001',
      fetchFrom(createFirmwareService()),
      'guessed',
    );
    // The rejection is a plain string with its JSON quotes, not an Error, so the exact text is
    // compared.
    await expect(stranger).rejects.toBe('"the token is not signed"');
    expect(card.state.main).toEqual(walletRegisters);
  });

  test.each([
    ['another model', firmwareScripts.Uvo.loadScript, firmwareScripts.Uvo.installScript, '6a80'],
    ['nobody who signed it', loadScript.replace(/..$/, '00'), installScript, '6a80'],
  ])('of %s is not installed', async (_, foreignLoad, foreignInstall, status) => {
    const { card, transport } = await trustedRo();
    await insertDeleteScript(transport, deleteScript);
    // Both steps are in one chain, since the test fixes the status word but not the step that
    // gives it.
    const install = load(transport, foreignLoad).then(() => insertScript(transport, foreignInstall));
    await expect(install).rejects.toThrow(`returnCode: ${status}`);
    // It was 16. The deletion had already succeeded when the new firmware was refused, so the card
    // is left with none rather than with the old one.
    expect(card.state.seVersion).toBe(0);
  });
});

test('a phrase created by the card blocks others until its checksum has confirmed it', async () => {
  const card = createSimulatedCard('Uvo', { state: { main: pairedRegisters } });
  const transport = card.connect();
  const { createSeedByCard, setSeed, sendCheckSum } = wallet.secret;
  await createSeedByCard(transport, appId, appPrivateKey, 12);
  const { newPhrase = '' } = card.state;
  // Functions, not promises: each attempt starts when the loop reaches it. Started together, the
  // second would fail because the card is still busy, not with 6881.
  const another = [
    () => createSeedByCard(transport, appId, appPrivateKey, 24),
    () => setSeed(transport, appId, appPrivateKey, 'a5'.repeat(64), simulatedSEPublicKey),
  ];
  for (const attempt of another) await expect(attempt()).rejects.toThrow('returnCode: 6881');
  expect(await sendCheckSum(transport, sumOf(newPhrase))).toBe(true);
  expect(card.state.main.seeds).toEqual(seedsOf(newPhrase));
  // The first checksum has ended the wait for confirmation, so the same sum now confirms nothing.
  expect(await sendCheckSum(transport, sumOf(newPhrase))).toBe(false);
});

test('a restarted card keeps what it has stored', async () => {
  const saved: string[] = [];
  const first = createSimulatedCard('Uvo', {
    state: hasWallet,
    // Turned into text at once, so each entry is a snapshot, and the second card gets only what
    // survives JSON.
    save: state => saved.push(JSON.stringify(state)),
  });
  await wallet.client.renameDevice(first.connect(), appId, appPrivateKey, 'Tablet');
  const state = JSON.parse(saved.at(-1) ?? '') as CardState;
  const second = createSimulatedCard(state.model, { state });
  // The second card accepts a command signed with the old key, so the pairing was kept as well as
  // the new name.
  const apps = await wallet.client.getPairedApps(second.connect(), appId, appPrivateKey);
  expect(apps).toEqual([{ appId, deviceName: 'Tablet' }]);
});

// Each row departs from the good frame below in one respect: a byte too many in the head, another
// last data byte, two numbers raised by one, or another last byte in the head.
test.each([
  ['000980010000000200030100', '010203'],
  ['0009800100000002000301', '010204'],
  ['0009800100000003000401', '010203'],
  ['0009800100000002000302', '010203'],
])('a malformed frame is refused: %s %s', async (head, data) => {
  const transport = createSimulatedCard('Uvo').connect();
  // The good frame goes first, to show that the change alone causes the refusal. That comes from
  // reading the frame, before any command runs.
  expect(await transport.request('0009800100000002000301', '010203')).toBe('01029000');
  await expect(transport.request(head, data)).rejects.toThrow('Not a command frame');
});
