/*
 * Turns the operations of a card service into calls of the card SDK. Each operation asks the
 * transport source for the current link, so one that starts after a new NFC session reaches the
 * new card. Privileged operations also fetch the app's private key, and those that send a password
 * or seed fetch the secure element's public key from storage. Neither links nor keys are kept
 * between calls; the class holds only the two ways to get them.
 */
import { apdu, coin, common, device, info, mcu, setting, utils, wallet } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { commands } from 'maker-data/commands.table';
import { asyncStore } from '@/platform/asyncStore';
import { Config } from '@/platform/config/config';
import { sha1 } from './cardUtils';
import type { CommandManager, IgnoredBackupErrors, TellProgress, TransportSource } from './commandManager';
import { firmwareServiceFor } from './firmwareService';

/** The app's key pair. Cards are paired with it, and it signs all privileged commands. */
export interface AppKeyPair {
  /**
   * Sent to the card at registration. The app's ID is a hash of it.
   */
  publicKey: string;
  privateKey: AppPrivateKey;
}

/** The secure element's public key, stored at start-up. Secrets are encrypted to it. */
const requireSEPublicKey = async (): Promise<string> => (await asyncStore.getItem('SEPubKey')) ?? '';

/** An exception while showing progress must not abort the update: the card would be left half updated. */
export const guarded =
  (tell: TellProgress): TellProgress =>
  percent => {
    // The error is logged and dropped here, so the update goes on and the next percentage is told
    // as usual.
    try {
      tell(percent);
    } catch (error) {
      console.error('ApduManager >>> progress was not shown:', error);
    }
  };

/** The commands of the Uvo and Ro cards. Each operation takes the current transport once and keeps it. */
export class ApduManager implements CommandManager {
  readonly #source: TransportSource;
  /**
   * Called anew for each operation that needs a key, so a failure to load the keys rejects that
   * operation and not the constructor.
   */
  readonly #getKeys: () => Promise<AppKeyPair>;

  constructor(transportSource: TransportSource, getKeyPair: () => Promise<AppKeyPair>) {
    this.#source = transportSource;
    this.#getKeys = getKeyPair;
  }

  /**
   * Each read may return another link, because the source replaces it with every NFC session. An
   * operation that needs the link more than once must keep it in a constant.
   */
  get #transport() {
    return this.#source.getTransport();
  }

  async #getPrivateKey(): Promise<AppPrivateKey> {
    return (await this.#getKeys()).privateKey;
  }

  /**
   * This command and the five after it need no private key, so they also work before the app is
   * paired.
   */
  getCardId = () => device.getCardId(this.#transport);
  getCardInfo = () => info.getCardInfo(this.#transport);
  getSeVersion = () => info.getSEVersion(this.#transport);
  getMcuVersion = () => mcu.dfu.getMCUVersion(this.#transport);
  sayHi = (appId: string) => common.hi(this.#transport, appId);
  powerOff = () => mcu.control.powerOff(this.#transport);

  getAccountKey = async (appId: string, path: string) => {
    // The SDK gets the path without its root: "m/44'/60'/0'" is passed on as "44'/60'/0'".
    const cardPath = utils.getFullPath({ pathString: path.replace('m/', '') });
    return coin.getPublicKeyByPath(this.#transport, appId, await this.#getPrivateKey(), cardPath);
  };

  /**
   * Worked out on the phone without a command, so it needs no card and gives the same ID for every
   * card.
   */
  getAppIdFromAppPublicKey = async () => sha1((await this.#getKeys()).publicKey, 'hex');

  async registerDevice(deviceName: string, password: string): Promise<string> {
    const { register } = wallet.client;
    // Taken before the keys are loaded. If another session opens meanwhile, the registration still
    // goes to the link it began with, and fails if that one is closed.
    const transport = this.#transport;
    // The two don't depend on each other and load together. If either fails, nothing has been sent
    // to the card.
    const [{ publicKey }, SEPublicKey] = await Promise.all([this.#getKeys(), requireSEPublicKey()]);
    return register(transport, publicKey, password, deviceName, SEPublicKey);
  }

  /**
   * Arguments are evaluated from left to right, so the link is taken before the key is awaited.
   * The other one-line commands with a key rely on the same order.
   */
  getPairedApps = async (appId: string) =>
    wallet.client.getPairedApps(this.#transport, appId, await this.#getPrivateKey());

  /**
   * The first ID is this app's own, which goes with the signing key; the second is the pairing to
   * remove.
   */
  removePairedDevice = async (appId: string, pairedAppId: string) =>
    wallet.client.removePairedDevice(this.#transport, appId, await this.#getPrivateKey(), pairedAppId);

  getPairingPassword = async (appId: string) =>
    wallet.client.getPairingPassword(this.#transport, appId, await this.#getPrivateKey());

  async changePairingPassword(appId: string, newPassword: string): Promise<void> {
    const { changePairingPassword } = wallet.client;
    // Loaded before the link is taken, so the link is the one that is current after this wait.
    const SEPublicKey = await requireSEPublicKey();
    await changePairingPassword(
      this.#transport,
      appId,
      await this.#getPrivateKey(),
      newPassword,
      SEPublicKey,
    );
  }

  switchLockStatus = async (appId: string, locked: boolean) =>
    setting.card.switchLockStatus(this.#transport, appId, await this.#getPrivateKey(), locked);

  toggleDisplayAddress = async (appId: string, show: boolean) =>
    setting.card.toggleDisplayAddress(this.#transport, appId, await this.#getPrivateKey(), show);

  /**
   * Takes neither an app ID nor a key, so a phone that isn't paired can call it too.
   */
  resetCard = () => setting.card.resetCard(this.#transport);

  async setSeed(appId: string, seed: string): Promise<void> {
    const SEPublicKey = await requireSEPublicKey();
    await wallet.secret.setSeed(this.#transport, appId, await this.#getPrivateKey(), seed, SEPublicKey);
  }

  /**
   * The card makes the seed itself. Only the number of words is sent, so unlike setSeed this needs
   * no public key to encrypt to.
   */
  createSeedByCard = async (appId: string, wordCount: number) =>
    wallet.secret.createSeedByCard(this.#transport, appId, await this.#getPrivateKey(), wordCount);

  sendCheckSum = (checkSum: number) => wallet.secret.sendCheckSum(this.#transport, checkSum);
  initSecureRecovery = (wordCount: number) => wallet.secret.initSecureRecovery(this.#transport, wordCount);
  setSecureRecoveryIdx = (index: number) => wallet.secret.setSecureRecoveryIdx(this.#transport, index);
  cancelSecureRecovery = (type: '00' | '01') => wallet.secret.cancelSecureRecovery(this.#transport, type);
  getSecureRecoveryStatus = () => wallet.secret.getSecureRecoveryStatus(this.#transport);
  initMcuSetSeed = () => wallet.secret.initMcuSetSeed(this.#transport);

  selectApplet = (aid: string) => apdu.ota.selectApplet(this.#transport, aid);

  async updateSE(
    cardId: string,
    appId: string,
    progressCallback: TellProgress,
    updateMCU: boolean,
    loadScript?: string,
    ignoredErrors?: IgnoredBackupErrors,
  ): Promise<number> {
    // Kept because it is used twice: the update commands and the firmware service must belong to
    // the same card.
    const transport = this.#transport;
    return apdu.ota.updateSE({
      transport,
      cardId,
      appId,
      appPrivateKey: await this.#getPrivateKey(),
      progressCallback: guarded(progressCallback),
      callAPI: firmwareServiceFor(transport),
      updateMCU,
      apiSecret: Config.getOtaApiSecretV2(),
      loadScript,
      ...ignoredErrors,
    });
  }

  /**
   * Guarded like the update of the secure element, so a failing progress display can't stop it.
   */
  updateMCU = (progressCallback: TellProgress, isSeUpdated: boolean) =>
    mcu.dfu.updateMCU(this.#transport, guarded(progressCallback), isSeUpdated);

  checkHasBackupData = () => setting.backup.checkBackupStatus(this.#transport);
  recoverBackupData = () => setting.backup.recoverBackupData(this.#transport);

  async deleteSeedBackup(appId: string): Promise<void> {
    // The signature and the deletion must go to the same card, although the key is awaited between
    // them.
    const transport = this.#transport;
    const entry = commands.DELETE_REGISTER_BACKUP;
    const { getCommandSignature } = setting.auth;
    // Must come first, as the deletion carries this signature. It is made for this one command
    // entry.
    const signature = await getCommandSignature(transport, appId, await this.#getPrivateKey(), entry);
    await setting.backup.deleteSeedBackup(transport, signature);
  }

  /**
   * Signed with the app's key and bound to the ID of the card that will receive the backup. The
   * import below takes only the data.
   */
  exportBackupData = async (appId: string, backupCardId: string) =>
    setting.backup.exportBackupData(this.#transport, appId, await this.#getPrivateKey(), backupCardId);

  importBackupData = (backupData: string) => setting.backup.importBackupData(this.#transport, backupData);
}
