/*
 * Carries out the app's common card commands on an M card by handing them to the SDK's functions.
 * Each command takes the transport from the source when it is called, so one manager outlives a
 * reconnection. App IDs that callers pass are mostly dropped, and replies are reshaped where the
 * common interface wants another form. Operations that the card lacks reject with an error.
 */
import type { Selection } from 'card-sdk/ota/selectApplet';
import type { Transport } from 'card-sdk/transport/transport';
import { closePower, sayHi } from 'qdm-sdk/authorization';
import {
  getCardInfo,
  getPairedDevices,
  getPairingPassword,
  registerDevice,
  removePairedDevice,
  resetCard,
  toggleLockCard,
  toggleShowAddress,
} from 'qdm-sdk/device';
import { bip44PathTOKeyId, getAccountExtKey } from 'qdm-sdk/keys';
import {
  cancelSecureRecovery,
  getSecureRecoveryStatus,
  initMcuSetSeed,
  initSecureRecovery,
  setSecureRecoveryIdx,
} from 'qdm-sdk/secureRecovery';
import { MCUUpdate } from 'qdm-sdk/update/dfu';
import { SEUpdate } from 'qdm-sdk/update/ota';
import {
  checkBackupRecover,
  deleteBackupRegisterData,
  recoverBackupData,
} from 'qdm-sdk/update/registerBackup';
import { selectApplet } from 'qdm-sdk/update/selectApplet';
import { getMCUVersion, getSEVersion } from 'qdm-sdk/versions';
import { checksumSeed, generateRootSeed, setRootSeed, updateBalance } from 'qdm-sdk/wallet';
import { getCardRepository } from '@/database/cards/cardRepository';
import { Config } from '@/platform/config/config';
import { getMrvHttpHeaderObj } from '@/services/http/makerHeaders';
import { messageOf } from '@/utils/texts';
import { parseCardIdFromBleDeviceName } from '../bluetooth/deviceName';
import { type AppKeyPair, guarded } from './apduManager';
import { sha1 } from './cardUtils';
import type {
  CoinBalance,
  CommandManager,
  IgnoredBackupErrors,
  TellProgress,
  TransportSource,
} from './commandManager';
import { firmwareServiceFor } from './firmwareService';

/** The M card has no command for its ID; it is part of its Bluetooth name. */
export interface NamedTransportSource extends TransportSource {
  /**
   * Null if the device was found without a name; the stored card is then looked up by the device
   * ID.
   */
  getDeviceName(): string | null;
  getDeviceId(): string;
}

const SUCCESS = '9000';

/**
 * The SDK reports a refused checksum as an error, and the end of its message is what tells it from
 * other failures.
 */
const isWrongChecksum = (error: unknown) => messageOf(error).endsWith('status code: 6984');

/**
 * The returned function is async, so a caller gets a rejected promise, as from any failing
 * command, and not an exception at the call.
 */
const unsupported = (operation: string) => async (): Promise<never> => {
  throw new Error(`${operation} >>> the M card can't do this`);
};

/** The commands of the M card. Its SDK reads the app's keys and ID itself. */
export class MApduManager implements CommandManager {
  readonly #source: NamedTransportSource;
  readonly #getKeys: () => Promise<AppKeyPair>;

  constructor(transportSource: NamedTransportSource, getKeyPair: () => Promise<AppKeyPair>) {
    this.#source = transportSource;
    this.#getKeys = getKeyPair;
  }

  /**
   * Read anew at each use. Keeping the result in a field would send later commands to a connection
   * that has ended.
   */
  get #transport(): Transport {
    return this.#source.getTransport();
  }

  /** Without a device name, look up the stored card by its Bluetooth device ID. */
  getCardId = async () => {
    const name = this.#source.getDeviceName();
    // The database is asked only if the name is null or empty. If it doesn't know the device
    // either, an empty name goes to the parser.
    const stored = name ? undefined : getCardRepository().findOneByBleDeviceId(this.#source.getDeviceId());
    return stored?.cardId ?? parseCardIdFromBleDeviceName(name ?? '');
  };

  async getCardInfo() {
    const info = await getCardInfo(this.#transport);
    // The names differ between the SDK and the app, so a field added to the common state must be
    // mapped here too. The Cardano flag is constant and isn't read from the card.
    return {
      paired: info.pairStatus,
      locked: info.freezeStatus,
      walletCreated: info.walletStatus,
      showDetail: info.showFullAddress,
      pairRemainTimes: info.pairRemainTimes,
      accountDigest: info.accountDigest,
      accountDigest20: info.accountDigest20,
      hasCardanoSeed: false,
    };
  }

  getSeVersion = () => getSEVersion(this.#transport);
  getMcuVersion = () => getMCUVersion(this.#transport);

  sayHi = async (appId: string): Promise<boolean> => {
    // A failed command and a status other than 9000 both come out as false, which keeps the
    // promise that this never rejects.
    const reply = await sayHi(this.#transport, appId, true).catch(() => undefined);
    return reply?.status === SUCCESS;
  };

  powerOff = () => closePower(this.#transport);

  async getAccountKey(_appId: string, path: string): Promise<string> {
    // The suffix makes a full address path of the account path, as m/44'/0'/0' becomes
    // m/44'/0'/0'/0/0. Only the first two characters of the resulting key ID, the coin type, are
    // used. The account number isn't passed on: the last argument below is always 0.
    const coinType = bip44PathTOKeyId(`${path}/0/0`).slice(0, 2);
    const { accountPublicKey, accountChainCode } = await getAccountExtKey(this.#transport, coinType, 0);
    return accountPublicKey + accountChainCode;
  }

  getAppIdFromAppPublicKey = async () => sha1((await this.#getKeys()).publicKey, 'hex');

  async registerDevice(deviceName: string, password: string): Promise<string> {
    // Taken before the wait for the keys, so that the registration goes to the connection that was
    // current at the call, even if another has replaced it meanwhile.
    const transport = this.#transport;
    // The keys themselves aren't used here, as the SDK reads them itself. If they can't be had,
    // this rejects before anything is sent to the card.
    await this.#getKeys();
    // The SDK takes the password before the name, the reverse of this method's order. Both are
    // strings, so the compiler wouldn't notice a swap.
    return registerDevice(transport, password, deviceName);
  }

  getPairedApps = () => getPairedDevices(this.#transport);
  removePairedDevice = (_appId: string, pairedAppId: string) =>
    removePairedDevice(this.#transport, pairedAppId);
  getPairingPassword = () => getPairingPassword(this.#transport);
  switchLockStatus = (_appId: string, locked: boolean) => toggleLockCard(this.#transport, locked);
  async toggleDisplayAddress(_appId: string, show: boolean): Promise<void> {
    await toggleShowAddress(this.#transport, show);
  }
  resetCard = () => resetCard(this.#transport);

  setSeed = (_appId: string, seed: string) => setRootSeed(this.#transport, seed);
  createSeedByCard = (_appId: string, wordCount: number) => generateRootSeed(this.#transport, wordCount);

  async sendCheckSum(checkSum: number): Promise<boolean> {
    try {
      return await checksumSeed(this.#transport, checkSum);
    } catch (error) {
      // A wrong sum is an ordinary answer, false, and the user can try again. Other errors, such
      // as a lost connection, must go on to the caller, or they would look like a miscounted sum.
      if (isWrongChecksum(error)) return false;
      throw error;
    }
  }

  initSecureRecovery = (wordCount: number) => initSecureRecovery(this.#transport, wordCount);
  setSecureRecoveryIdx = (index: number) => setSecureRecoveryIdx(this.#transport, index);
  cancelSecureRecovery = (type: '00' | '01') => cancelSecureRecovery(this.#transport, type);
  getSecureRecoveryStatus = () => getSecureRecoveryStatus(this.#transport);
  initMcuSetSeed = () => initMcuSetSeed(this.#transport);

  async selectApplet(aid: string): Promise<Selection> {
    // Lower case gives callers one form of the code to compare with, since hex digits may come in
    // capitals.
    const statusCode = (await selectApplet(this.#transport, aid)).toLowerCase();
    return { status: statusCode === SUCCESS, statusCode };
  }

  updateSE(
    cardId: string,
    _appId: string,
    progressCallback: TellProgress,
    updateMCU: boolean,
    _loadScript?: string,
    { acceptsLoss = false }: IgnoredBackupErrors = {},
  ) {
    // The update and its firmware requests share this one transport, so the requests are cancelled
    // when the very connection that is being updated closes. Of the errors that can be ignored,
    // only the accepted loss of the wallet matters here; the load script is not used.
    const transport = this.#transport;
    return SEUpdate({
      transport,
      cardId,
      apiSecret: Config.getOtaApiSecretV2(),
      callAPI: firmwareServiceFor(transport, getMrvHttpHeaderObj),
      mcuAlsoUpdated: updateMCU,
      acceptsLoss,
      progressCallback: guarded(progressCallback),
    });
  }

  updateMCU = (progressCallback: TellProgress, isSeUpdated: boolean) =>
    MCUUpdate(this.#transport, isSeUpdated, guarded(progressCallback));

  checkHasBackupData = () => checkBackupRecover(this.#transport);
  recoverBackupData = () => recoverBackupData(this.#transport);
  deleteSeedBackup = () => deleteBackupRegisterData(this.#transport);

  updateBalance = (balances: CoinBalance[]) => updateBalance(this.#transport, balances);

  changePairingPassword = unsupported('changePairingPassword');
  exportBackupData = unsupported('exportBackupData');
  importBackupData = unsupported('importBackupData');
}
