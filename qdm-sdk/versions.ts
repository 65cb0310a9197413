/** The firmware versions of the card at the other end, and what follows from them. */
import type { Transport } from 'card-sdk/transport/transport';
import { asyncStore } from '@/platform/asyncStore';
import { requestBLE, requireSuccess } from './apdu/request';
import { SystemError } from './systemError';
import { VERSION } from './version.table';

const SE_ENTRY = 'CardSEVersion';
const MCU_ENTRY = 'CardMCUVersion';
const MCU_STATUS_ENTRY = 'MCUUpdateStatus';

const MCU_DIGITS = 8;

let source: Transport | undefined;

/**
 * Returns a stored version. Those from another connection are deleted first: they may be another card's. While a full disk
 * keeps them, there is none, and the card is asked each time.
 */
async function readStored(transport: Transport, entry: string): Promise<string | null> {
  try {
    if (transport !== source) {
      await Promise.all([asyncStore.removeItem(SE_ENTRY), asyncStore.removeItem(MCU_ENTRY)]);
      source = transport;
    }
    return await asyncStore.getItem(entry);
  } catch (error) {
    console.warn('readStored >>>', error);
    return null;
  }
}

const store = (entry: string, value: string): Promise<void> =>
  asyncStore.setItem(entry, value).catch(error => console.warn(`${entry} isn't stored:`, error));

/** After an update. */
export function forgetVersions(): void {
  source = undefined;
}

async function readSEVersion(transport: Transport): Promise<number> {
  const version = Number.parseInt(await requireSuccess(transport, 'GET_SE_VERSION'), 16) || 0;
  await store(SE_ENTRY, String(version));
  return version;
}

/** Never rejects: 0 means that the version couldn't be read, and counts as too old for everything. */
export async function getSEVersion(transport: Transport, force = false): Promise<number> {
  const stored = await readStored(transport, SE_ENTRY);
  // After a refused reading, it is read again: the newest card would count as the oldest.
  if (!force && Number(stored)) return Number(stored);
  try {
    return await readSEVersion(transport);
  } catch (error) {
    console.log('getSEVersion >>>', String(error));
    await store(SE_ENTRY, '0');
    return 0;
  }
}

/** Throws if the version is unknown, for commands that would harm a new card if it were taken for an old one. */
export async function requireSEVersion(transport: Transport): Promise<number> {
  const version = (await getSEVersion(transport)) || (await readSEVersion(transport));
  if (!version) throw new Error('The card gave no version');
  return version;
}

/** 8 hex digits, in capitals. */
export async function getMCUVersion(transport: Transport, force = false): Promise<string> {
  const stored = await readStored(transport, MCU_ENTRY);
  if (!force && stored?.length === MCU_DIGITS) return stored;
  const { outputData } = await requestBLE(transport, 'CHECK_FW_STATUS', { mode: 'MCU_CMD' });
  const version = outputData.slice(0, MCU_DIGITS).toUpperCase();
  // A truncated version would look like an old one, and the password would be sent unencrypted.
  if (version.length < MCU_DIGITS) throw new Error(`The microcontroller gave no version: ${version}`);
  const status = outputData.slice(0, 4);
  // An update depends on it, so it must be stored. A full disk only refuses a new one.
  if ((await getMCUStatus()) !== status) await asyncStore.setItem(MCU_STATUS_ENTRY, status);
  await store(MCU_ENTRY, version);
  return version;
}

/** The first two bytes of the microcontroller's version, as last read. */
export const getMCUStatus = (): Promise<string | null> => asyncStore.getItem(MCU_STATUS_ENTRY);

type Rule = keyof typeof VERSION.RULES;

/** Whether the card can do something. */
export async function isAvailable(transport: Transport, rule: Rule): Promise<boolean> {
  const { SE = 0, MCU = '0' }: { SE?: number; MCU?: string } = VERSION.RULES[rule];
  const seVersion = await getSEVersion(transport);
  const mcuVersion = await getMCUVersion(transport);
  return seVersion >= SE && Number.parseInt(mcuVersion, 16) >= Number.parseInt(MCU, 16);
}

/** Fails on a card that is older than an operation needs. */
export async function versionCheck(transport: Transport, minimum: number): Promise<void> {
  if ((await getSEVersion(transport)) >= minimum) return;
  const msg = `Firmware version too low. Please update to ${minimum}`;
  throw new SystemError({ code: '00099', msg, src: 'qdm-sdk/helper/other', caller: 'versionCheck' });
}
