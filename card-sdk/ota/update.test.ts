/** The update against the simulated cards and their firmware service. */
import { createSimulatedCard } from 'simulators/card/card';
import { createFirmwareService, fetchFrom } from 'simulators/card/firmwareService';
import { simulatedOtaApiSecret, simulatedOtaVerificationKey } from 'simulators/card/keys';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import type { CardModel } from 'simulators/card/profiles';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { setOtaService } from './serviceUrl';
import { checkUpdate, type UpdateRequest, updateSE, updateSEPart1, updateSEPart2 } from './update';

beforeAll(() => setOtaService({ url: 'https://ota.test', verificationKey: simulatedOtaVerificationKey }));
afterAll(() => setOtaService({ url: '' }));

/**
 * Above 76, so that a Uvo card makes a backup, and below 103 and 348, so that both models have
 * something newer to install.
 */
const OLD = 80;

/** A card with a wallet and old firmware, which refuses one command. */
function setUp(model: CardModel, options: Partial<UpdateRequest> = {}, refused?: string) {
  /** What reaches the card; a command that is repeated at once stands here once. */
  const heard: string[] = [];
  const reports: number[] = [];
  const card = createSimulatedCard(model, { state: { main: walletRegisters, seVersion: OLD } });
  // Sees the commands on their way to the card. The many LOAD commands of a script come in a row
  // and so are noted as one, which keeps the expected lists independent of the script's length.
  card.interfere = name => {
    if (name && heard.at(-1) !== name) heard.push(name);
    return name === refused ? { refusal: '6f00' } : undefined;
  };
  // The options are spread last, so a test can replace any default, such as callAPI.
  const request: UpdateRequest = {
    transport: card.connect(),
    cardId: card.state.cardId,
    ...knownApp,
    progressCallback: progress => reports.push(progress),
    callAPI: fetchFrom(createFirmwareService()),
    apiSecret: simulatedOtaApiSecret,
    ...options,
  };
  return { card, request, heard, reports };
}

const backUp = ['CHECK_REGISTER_BACKUP', 'GET_CARD_INFO', 'GET_NONCE', 'BACKUP_REGISTER_DATA'];
/**
 * The GlobalPlatform handshake: the last two commands come from the service's replies, one from
 * each.
 */
const authenticate = ['SELECT_APPLET', 'INITIALIZE_UPDATE', 'EXTERNAL_AUTHENTICATE'];
const install = ['DELETE', 'INSTALL', 'LOAD', 'INSTALL'];
const restore = ['SELECT_APPLET', 'CHECK_REGISTER_BACKUP', 'RECOVER_REGISTER_BACKUP'];
const before = ['GET_SE_VERSION', 'SELECT_APPLET', ...backUp, ...authenticate, ...install];

/**
 * The update screen goes away before the restore begins, so a failure to remove it leaves the data
 * in the backup area.
 */
const uvoRoad = ['SHOW_UPDATE', ...before, 'HIDE_UPDATE', ...restore];
const roRoad = [...before, ...restore];

test.each([
  { model: 'Uvo', updateMCU: false, road: uvoRoad, version: 348, steps: [14, 28, 36, 40, 50, 87, 100] },
  { model: 'Uvo', updateMCU: true, road: uvoRoad, version: 348, steps: [7, 14, 18, 20, 25, 43, 50] },
  { model: 'Ro', updateMCU: undefined, road: roRoad, version: 103, steps: [14, 28, 36, 40, 50, 87, 100] },
] as const)('a $model card gets version $version, in steps of $steps', async expected => {
  const { card, request, heard, reports } = setUp(expected.model, { updateMCU: expected.updateMCU });
  expect(await updateSE(request)).toBe(expected.version);
  expect(heard).toEqual(expected.road);
  expect(card.state).toMatchObject({ main: walletRegisters, backup: undefined, seVersion: expected.version });
  // Equal only if the reports rise strictly: the set drops repeats and the sort puts them in
  // ascending order.
  expect(reports).toEqual([...new Set(reports)].toSorted((a, b) => a - b));
  expect(reports).toEqual(expect.arrayContaining([...expected.steps]));
  expect(reports.at(-1)).toBe(expected.steps.at(-1));
});

// The third column counts the progress reports before the failure. A refused INITIALIZE_UPDATE
// shows up as the service's 405, because the card's status word isn't checked but passed on to the
// service. The version remembered by the transport survives failures before DELETE, and is cleared
// once the deletion has been tried.
test.each([
  { refused: 'SHOW_UPDATE', reported: 0, seVersion: OLD, cause: 'APDUError: returnCode: 6f00' },
  {
    refused: 'INITIALIZE_UPDATE',
    reported: 3,
    seVersion: OLD,
    cause: 'SDKError: Mutaul Authentication Fail: 405',
  },
  { refused: 'DELETE', reported: 4, seVersion: undefined, cause: 'APDUError: returnCode: 6f00' },
])(
  'an update that fails at $refused removes the update screen',
  async ({ refused, reported, seVersion, cause }) => {
    const { request, heard, reports } = setUp('Uvo', {}, refused);
    request.transport.seVersion = OLD;
    const update = updateSE(request);
    // Both checks await the same promise, so the update runs once.
    await expect(update).rejects.toThrow(cause);
    await expect(update).rejects.toThrow(", 'SE Update Failed', '00000', 'SEUpdate'");
    expect(heard.filter(name => name === 'HIDE_UPDATE')).toHaveLength(1);
    expect(heard.at(-1)).toBe('HIDE_UPDATE');
    expect(reports).toHaveLength(reported);
    expect(request.transport.seVersion).toBe(seVersion);
  },
);

test('an error of the firmware service reaches the caller unchanged', async () => {
  const callAPI = async () => new Response('{"error":{"message":"come back later"}}', { status: 503 });
  const { request } = setUp('Ro', { callAPI });
  await expect(updateSE(request)).rejects.toThrow(
    /^"come back later", 'SE Update Failed', '00000', 'SEUpdate'$/,
  );
});

test('an update’s error is kept when the update screen can’t be removed', async () => {
  const log = vi.spyOn(console, 'error');
  const { card, request } = setUp('Uvo', {}, 'HIDE_UPDATE');
  await expect(updateSE(request)).rejects.toThrow('HIDE_UPDATE');
  expect(log).toHaveBeenCalledExactlyOnceWith(
    expect.stringMatching(/^APDU\.ota\.updateSE Failed APDUError: /),
  );
  // The new firmware is in place, but the wallet is still in the backup area, since the restore
  // was not reached.
  expect(card.state).toMatchObject({ backup: walletRegisters, seVersion: 348 });
});

test('log lines hold nothing of what card and firmware service exchange', async () => {
  const logs = (['debug', 'log'] as const).map(level => vi.spyOn(console, level));
  await updateSE(setUp('Ro').request);
  const lines = logs.flatMap(log => log.mock.calls.map(call => call.join(' ')));
  // The two replies each leave their line in the log, which shows that the spies work. The next
  // check then refuses any run of eight hex digits.
  expect(lines.filter(line => line.startsWith('Server Auth Response : '))).toHaveLength(2);
  expect(lines.filter(line => /[\da-f]{8}|secret/.test(line))).toEqual([]);
});

test('an update in two calls sends the card the same commands as one call', async () => {
  const { card, request, heard, reports } = setUp('Uvo');
  await updateSEPart1(request);
  expect(heard.at(-1)).toBe('HIDE_UPDATE');
  expect(card.state.backup).toEqual(walletRegisters);
  expect(reports.at(-1)).toBe(87);
  // The second part takes the same request, so the list of commands goes on growing and can be
  // compared with that of a whole update.
  expect(await updateSEPart2(request)).toBe(348);
  expect(heard).toEqual(uvoRoad);
  expect(card.state.main).toEqual(walletRegisters);
});

test('firmware that the caller passes is used in place of the built-in one', async () => {
  // Class byte 00 isn't the required 80, so parsing fails at the first line, which is counted as
  // 0.
  const { request } = setUp('Ro', { loadScript: '00a4' });
  await expect(updateSE(request)).rejects.toThrow('Problem in OTA Script in line 0');
});

test('checkUpdate says whether there is newer firmware', async () => {
  const { transport } = setUp('Ro').request;
  expect(await checkUpdate(transport)).toEqual({ updateSE: true, cardSEVersion: OLD });
  // The card itself still has version 80, so the 103 in the result comes from the transport's
  // remembered value. An equal version doesn't count as newer.
  transport.seVersion = 103;
  expect(await checkUpdate(transport)).toEqual({ updateSE: false, cardSEVersion: 103 });
});
