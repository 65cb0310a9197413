/*
 * Runs the backup before an update and the recovery after it against a recording transport, whose
 * scripted answers are keyed by command name. An answer is hex, with the status word in its last
 * four digits. The tests mostly compare the commands sent, because the point at which they stop
 * shows what the code decided.
 */
import { expect, test, vi } from 'vitest';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { performBackupRegisterData, performRecoverBackupData } from './registerBackup';

const { Uvo, Ro } = CardType;
const credentials = { appId: 'a1'.repeat(20), appPrivateKey: toAppPrivateKey('7'.repeat(64)) };

/** A card state whose wallet byte is set or not. */
const info = (hasWallet: boolean) => `0100050${hasWallet ? 1 : 0}${'00'.repeat(27)}9000`;
/**
 * These defaults lead through a whole backup: version 0100 is 256, above the limit of 76, status
 * byte 00 reports no backup yet, and a wallet exists.
 */
const wallet = { GET_SE_VERSION: '01009000', CHECK_REGISTER_BACKUP: '009000', GET_CARD_INFO: info(true) };

const version = 'GET_SE_VERSION';
const select = 'SELECT_APPLET';
const status = 'CHECK_REGISTER_BACKUP';
const state = 'GET_CARD_INFO';
const copy = ['GET_NONCE', 'BACKUP_REGISTER_DATA'];
const refused = '6f00';

// Versions are hexadecimal: 004b is 75 and ends the backup of a Uvo card, 004c is 76 and lets it
// go on. The limit doesn't apply to Ro, so 000c, or 12, passes. Without a main applet the
// selection is sent twice: first when the failed version read looks for the applet, then again
// before the backup status would be asked.
test.each([
  { card: 'with a wallet', type: Uvo, answers: {}, sent: [version, select, status, state, ...copy] },
  { card: 'too old for backups', type: Uvo, answers: { [version]: '004b9000' }, sent: [version] },
  {
    card: 'just new enough',
    type: Uvo,
    answers: { [version]: '004c9000', [status]: '019000' },
    sent: [version, select, status],
  },
  {
    card: 'of low version',
    type: Ro,
    answers: { [version]: '000c9000', [status]: '019000' },
    sent: [version, select, status],
  },
  {
    card: 'without a wallet',
    type: Ro,
    answers: { [state]: info(false) },
    sent: [version, select, status, state],
  },
  {
    card: 'without main applet',
    type: Ro,
    answers: { [version]: '6d00', [select]: '6a82' },
    sent: [version, select, select],
  },
])('before an update, a $type card $card', async ({ type, answers, sent }) => {
  const transport = recordingTransport(type, { ...wallet, ...answers });
  await performBackupRegisterData({ transport, ...credentials });
  expect(transport.sent.map(({ name }) => name)).toEqual(sent);
});

test.each([
  {
    fails: status,
    flag: 'ignoreCheckBackupStatusError',
    goesOn: [state, ...copy],
    warning: 'checkBackupStatus failed, assume no backup and continue. error: ',
  },
  {
    fails: state,
    flag: 'ignoreGetCardInfoError',
    goesOn: copy,
    warning: 'getCardInfo failed, assume wallet created and continue. error: ',
  },
  {
    fails: 'BACKUP_REGISTER_DATA',
    flag: 'ignoreBackupRegisterDataError',
    goesOn: [],
    warning: 'backupRegisterData failed, continue firmware update without backup. error: ',
  },
])(
  'a failure of $fails is ignored only if the caller asks for it',
  async ({ fails, flag, goesOn, warning }) => {
    const log = vi.spyOn(console, 'warn');
    const backUp = async (flags: object) => {
      const transport = recordingTransport(Ro, { ...wallet, [fails]: refused });
      const run = performBackupRegisterData({ transport, ...credentials, ...flags });
      // Waits for the end without failing here. The promise is then returned inside an object,
      // since an async function that returned it directly would reject before the sent commands
      // could be compared.
      await run.catch(() => {});
      return { run, after: transport.sent.slice(transport.sent.findIndex(({ name }) => name === fails) + 1) };
    };
    const strict = await backUp({});
    await expect(strict.run).rejects.toThrow(`returnCode: ${refused}`);
    expect(strict.after).toEqual([]);
    // Must be checked before the lenient run, which shares this spy and does warn.
    expect(log).not.toHaveBeenCalled();
    const lenient = await backUp({ [flag]: true });
    await lenient.run;
    expect(lenient.after.map(({ name }) => name)).toEqual(goesOn);
    expect(log.mock.calls.flat()).toEqual([
      expect.stringContaining(`${warning}APDUError: returnCode: ${refused}`),
    ]);
    log.mockRestore();
  },
);

test('an unreadable firmware version always stops the backup', async () => {
  const flags = {
    ignoreCheckBackupStatusError: true,
    ignoreGetCardInfoError: true,
    ignoreBackupRegisterDataError: true,
  };
  // The first refusal makes readSEVersion select the applet and ask again. The second is thrown
  // outside orAssume, so the flags don't apply to it.
  const transport = recordingTransport(Ro, { ...wallet, [version]: refused });
  await expect(performBackupRegisterData({ transport, ...credentials, ...flags })).rejects.toThrow(refused);
});

// Status byte 01 means that a backup is waiting, 00 that there is none. With 6a82 the applet is
// missing, and the recovery ends without an error.
test.each([
  { answers: { [status]: '019000' }, sent: [select, status, 'RECOVER_REGISTER_BACKUP'] },
  { answers: { [status]: '009000' }, sent: [select, status] },
  { answers: { [select]: '6a82' }, sent: [select] },
])(
  'after the update a card that answers $answers gets its data back if it has any',
  async ({ answers, sent }) => {
    const transport = recordingTransport(Uvo, answers);
    await performRecoverBackupData(transport);
    expect(transport.sent.map(({ name }) => name)).toEqual(sent);
  },
);
