/*
 * Manages which apps a card is paired with, and under which password and names. Checks of
 * arguments and card type come before the first command, so a call refused by them leaves the card
 * alone. Only register works without a signer: it returns the app ID that the other functions then
 * need, together with the app's private key. Replies come through requireSuccess, which throws on
 * a refusal, or through send, where the output itself is examined.
 */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { commands } from 'maker-data/commands.table';
import { refuseRo, requireSuccess, send } from '../apdu/run';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { ECIESDec, ECIESenc } from '../crypto/encryption';
import { SDKError } from '../error';
import { RO_CHANGE_PAIR_PWD_SE_VERSION, readSEVersion } from '../info';
import { powerOff } from '../mcu/control';
import { CardType, type Transport } from '../transport/transport';
import { hexToBytes } from '../utils/hex';

/** An app that is paired with a card. */
export interface PairedApp {
  appId: string;
  deviceName: string;
}

/**
 * Digits of a 20-byte ID and a 30-byte name. Their sum, 100, is also the record length in
 * getPairedApps, so change them together.
 */
const APP_ID_DIGITS = 20 * 2;
const NAME_DIGITS = 30 * 2;

/** A name as cards keep it: UTF-8, filled up with zeros in front. */
const nameField = (name: string) => bytesToHex(utf8ToBytes(name)).padStart(NAME_DIGITS, '0');

function requireSEPublicKey(SEPublicKey: string, functionName: string): void {
  if (!SEPublicKey) throw new SDKError(functionName, 'SEPublicKey can not be undifined');
}

/** Pairs the app with the card, using the pairing password. Returns the new app ID. */
export async function register(
  transport: Transport,
  appPublicKey: string,
  password: string,
  deviceName: string,
  SEPublicKey: string,
): Promise<string> {
  requireSEPublicKey(SEPublicKey, 'register');
  const [rule, length] = transport.cardType === CardType.Ro ? [/^\d{8}$/, '8'] : [/^\d{6,8}$/, '6-8'];
  if (!rule.test(password)) throw new SDKError('register', `password must be ${length} digits`);
  // padStart never shortens, so a longer name is cut here, by bytes and not by characters.
  const name = nameField(deviceName).slice(0, NAME_DIGITS);
  // The password has a fixed width of eight digits: 123456 becomes FF123456. F is no decimal
  // digit, so the filling can be told from the password.
  const data = ECIESenc(SEPublicKey, password.padStart(8, 'F') + appPublicKey + name);
  return requireSuccess(transport, commands.REGISTER, { data, P1: '01' });
}

/** Sets a new pairing password on a Ro card. */
export async function changePairingPassword(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  newPassword: string,
  SEPublicKey: string,
): Promise<void> {
  const fail = (message: string) => new SDKError('changePairingPassword', message);
  if (transport.cardType !== CardType.Ro) throw fail('Only Quendalion Ro supports this command.');
  requireSEPublicKey(SEPublicKey, 'changePairingPassword');
  if (!/^\d{8}$/.test(newPassword)) throw fail('newPassword must be 8 digits');
  // Stored before the comparison, so the transport knows the version even when it is too low.
  transport.seVersion = await readSEVersion(transport, 'changePairingPassword');
  if (transport.seVersion < RO_CHANGE_PAIR_PWD_SE_VERSION) {
    throw fail(`Firmware version too low. Please update to ${RO_CHANGE_PAIR_PWD_SE_VERSION}`);
  }
  await requireSuccess(transport, commands.CHANGE_PAIR_PWD, {
    data: ECIESenc(SEPublicKey, newPassword),
    signer: { appId, appPrivateKey },
  });
}

/** All paired apps, in the card's order. */
export async function getPairedApps(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
): Promise<PairedApp[]> {
  const signer = { appId, appPrivateKey };
  const { outputData } = await send(transport, commands.GET_PAIRED_DEVICES, { signer });
  // 100 digits are one record; a shorter rest is dropped, so 250 digits give two. Without a full
  // record, match returns null, not an empty list.
  const records = outputData.match(/.{100}/g);
  if (!records) throw new SDKError('getPairedApps', 'appsInfo is undefined');
  // This decoder doesn't throw on broken UTF-8 but puts in U+FFFD, so one cut name can't spoil the
  // list.
  return records.map(record => ({
    appId: record.slice(0, APP_ID_DIGITS),
    deviceName: new TextDecoder().decode(hexToBytes(record.slice(APP_ID_DIGITS))).replaceAll('\0', ''),
  }));
}

/** Reads the pairing password, which other apps need, from a Uvo card. */
export async function getPairingPassword(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
): Promise<string> {
  refuseRo(transport, 'getPairingPassword');
  const signer = { appId, appPrivateKey };
  const { outputData } = await send(transport, commands.GET_PAIR_PWD, { signer });
  // Awaited before decryption: if switching off fails, the password isn't returned.
  await powerOff(transport);
  const password = ECIESDec(appPrivateKey, outputData);
  // A failed decryption gives false, so the message can only hold false or an empty text, never a
  // password.
  if (!password) throw new SDKError('getPairingPassword', `password error, your password: ${password}`);
  // Decrypted hex is in lower case, so the filling is f here: ff123456 becomes 123456.
  return password.replaceAll('f', '');
}

/** Unpairs another app. */
export async function removePairedDevice(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  pairedAppId: string,
): Promise<void> {
  if (pairedAppId === appId) {
    throw new SDKError('removePairedDevice', 'pairedAppId should not equal appId');
  }
  const signer = { appId, appPrivateKey };
  await requireSuccess(transport, commands.REMOVE_DEVICES, { data: pairedAppId, signer });
}

/** Changes this app's name on the card. At most 30 bytes, which callers must check. */
export async function renameDevice(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  newName: string,
): Promise<void> {
  try {
    const signer = { appId, appPrivateKey };
    await requireSuccess(transport, commands.RENAME_DEVICES, { data: nameField(newName), signer });
  } catch {
    // Covers a failed nonce request and a refusal by the card alike; the cause is dropped.
    throw new SDKError('renameDevice', 'SDK RenamePairedDevice failed');
  }
}
