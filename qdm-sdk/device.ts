/** The M card itself: what it says of its state, the apps that it is paired with, and its settings. */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { ECIESDec, ECIESenc } from 'card-sdk/crypto/encryption';
import type { Transport } from 'card-sdk/transport/transport';
import { hexToBytes } from 'card-sdk/utils/hex';
import type { PairedApp } from 'card-sdk/wallet/client';
import { asyncStore } from '@/platform/asyncStore';
import { requireSuccess } from './apdu/request';
import { getValueFromKey } from './appKeys';
import { closePower, getAppId, getAppPrivkey, requireAuthorized, sayHi } from './authorization';
import { RESPONSE } from './commands.table';
import { operation } from './operation';
import { BadWalletError } from './systemError';
import { getMCUVersion, getSEVersion, isAvailable, requireSEVersion } from './versions';

export interface MCardInfo {
  /** Some app is paired with the card. */
  pairStatus: boolean;
  /** The card refuses new pairings. */
  freezeStatus: boolean;
  /** The card holds a wallet. */
  walletStatus: boolean;
  pairRemainTimes: number;
  accountDigest: string;
  /** Empty from old firmware. */
  accountDigest20: string;
  showFullAddress: boolean;
  /** The card knows this application. */
  isCardRecognized: boolean;
  SEVersion: number;
  MCUVersion: string;
}

/** Wallets that early firmware has made badly. Their owners must recover them anew. */
const BAD_DIGESTS = ['81c69f2d90', '3d84ba58bf', '83ccf4aab1'];

const PAIR_STATUS: Record<string, boolean> = { '00': false, '01': true };

function readInfo(reply: string): Omit<MCardInfo, 'isCardRecognized' | 'SEVersion' | 'MCUVersion'> {
  const byteAt = (index: number) => reply.slice(index * 2, index * 2 + 2);
  const pairStatus = PAIR_STATUS[byteAt(0)];
  if (pairStatus === undefined) throw new Error(`Unsupported Pair_Status:${byteAt(0)}`);
  return {
    pairStatus,
    freezeStatus: byteAt(1) !== '00',
    pairRemainTimes: Number.parseInt(byteAt(2), 16),
    walletStatus: byteAt(3) !== '00',
    accountDigest: reply.slice(8, 18),
    showFullAddress: byteAt(9) === '00',
    accountDigest20: reply.slice(20, 60),
  };
}

export const getCardInfo = (transport: Transport): Promise<MCardInfo> =>
  operation('getCardInfo', async () => {
    const MCUVersion = await getMCUVersion(transport, true);
    const SEVersion = await getSEVersion(transport, true);
    const reply = await requireSuccess(transport, 'GET_CARD_INFO');
    const { status } = await sayHi(transport, await getAppId(), true);
    await closePower(transport);
    const info = readInfo(reply);
    if (BAD_DIGESTS.includes(info.accountDigest)) {
      throw new BadWalletError({ code: '00099', msg: 'Please Recover your wallet', caller: 'getCardInfo' });
    }
    return { ...info, isCardRecognized: status === RESPONSE.SUCCESS, SEVersion, MCUVersion };
  });

const NAME_DIGITS = 30 * 2;

/** UTF-8, filled up with zeros in front. */
const nameField = (name: string) => bytesToHex(utf8ToBytes(name)).padStart(NAME_DIGITS, '0');

/**
 * Pairs the application with the card, and gives the ID that the card knows it by from then on. Only a card that says itself
 * that it is too old gets the password in clear.
 */
export const registerDevice = (transport: Transport, password: string, deviceName: string): Promise<string> =>
  operation('registerDevice', async () => {
    const appPublicKey = await getValueFromKey('appPubKey');
    const name = nameField(deviceName).slice(0, NAME_DIGITS);
    const record = password.padStart(8, 'F') + appPublicKey + name;
    await requireSEVersion(transport);
    const isEncrypted = await isAvailable(transport, 'A5');
    const appId = await requireSuccess(transport, 'REGISTER', {
      data: isEncrypted ? ECIESenc(await requireSEPublicKey(), record) : record,
      P1: isEncrypted ? '01' : '00',
    });
    await closePower(transport);
    return appId;
  });

/** The secure element's public key, stored at start-up. Secrets are encrypted to it. */
export async function requireSEPublicKey(): Promise<string> {
  const key = await asyncStore.getItem('SEPubKey');
  if (!key) throw new Error('SEPubKey is missing');
  return key;
}

/** The password that other apps need to pair. */
export const getPairingPassword = (transport: Transport): Promise<string> =>
  operation('getPairingPassword', async () => {
    const reply = await requireAuthorized(transport, 'GET_PAIR_PWD');
    await closePower(transport);
    const password = ECIESDec(await getAppPrivkey(), reply);
    if (!password) throw new Error('Decryption Failed');
    return password.replaceAll(/f/gi, '');
  });

const APP_ID_DIGITS = 20 * 2;

/** In the card's order. */
export const getPairedDevices = (transport: Transport): Promise<(PairedApp & { isCurrent: boolean })[]> =>
  operation('getPairedDevices', async () => {
    const reply = await requireAuthorized(transport, 'GET_PAIRED_DEVICES');
    await closePower(transport);
    const ownAppId = await getAppId();
    return (reply.match(/.{100}/g) ?? []).map(record => {
      const appId = record.slice(0, APP_ID_DIGITS);
      const deviceName = new TextDecoder().decode(hexToBytes(record.slice(APP_ID_DIGITS)));
      return { appId, deviceName: deviceName.replaceAll('\0', ''), isCurrent: appId === ownAppId };
    });
  });

/** Changes the name under which the card lists this application: 30 bytes at most, which callers see to. */
export const renamePairedDevice = (transport: Transport, name: string): Promise<void> =>
  operation('renamePairedDevice', async () => {
    await requireAuthorized(transport, 'RENAME_DEVICES', { data: nameField(name) });
    await closePower(transport);
  });

export const removePairedDevice = (transport: Transport, appId: string): Promise<void> =>
  operation('removePairedDevice', async () => {
    await requireAuthorized(transport, 'REMOVE_DEVICES', { data: appId });
    await closePower(transport);
  });

/** Whether the card shows addresses in full. Does nothing when it is so already. */
export const toggleShowAddress = (transport: Transport, show: boolean): Promise<boolean> =>
  operation('toggleShowAddress', async () => {
    const { showFullAddress } = readInfo(await requireSuccess(transport, 'GET_CARD_INFO'));
    if (showFullAddress === show) return true;
    await requireAuthorized(transport, 'SHOW_FULL_ADDRESS', { P1: show ? '00' : '01' });
    await closePower(transport);
    return show;
  });

/** Refuses or allows new pairings. */
export const toggleLockCard = (transport: Transport, lock: boolean): Promise<void> =>
  operation('toggleLockCard', async () => {
    await requireAuthorized(transport, 'CHANGE_PAIR_STATUS', { P1: lock ? '01' : '00' });
    await closePower(transport);
  });

/** Wipes wallet and pairings. The card asks its user first. */
export const resetCard = (transport: Transport): Promise<void> =>
  operation('resetCard', async () => {
    await requireSuccess(transport, 'RESET_CARD');
  });
