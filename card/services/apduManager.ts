import { apdu, common, device, info, mcu, setting, wallet } from 'card-sdk';
import { commands } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { asyncStore } from '@/platform/asyncStore';
import { Config } from '@/platform/config/config';
import { sha1 } from './cardUtils';
import type { CommandManager, IgnoredBackupErrors, TellProgress, TransportSource } from './commandManager';
import { callFirmwareService } from './firmwareService';

/** The application's key pair: cards are paired with it, and it signs every privileged command. */
export interface AppKeyPair {
  publicKey: string;
  privateKey: AppPrivateKey;
}

/** What is secret reaches a card encrypted to this key. Start-up stores it. */
const requireSEPublicKey = async (): Promise<string> => (await asyncStore.getItem('SEPubKey')) ?? '';

/** An update that a display's failure ends would leave a card half done. */
const guarded =
  (tell: TellProgress): TellProgress =>
  percent => {
    try {
      tell(percent);
    } catch (error) {
      console.error('ApduManager >>> progress was not shown:', error);
    }
  };

/** The commands of the Uvo and Ro cards. Each operation asks once how the card is reached, and keeps to that way. */
export class ApduManager implements CommandManager {
  readonly #source: TransportSource;
  readonly #keys: AppKeyPair;

  constructor(transportSource: TransportSource, appKeyPair: AppKeyPair) {
    this.#source = transportSource;
    this.#keys = appKeyPair;
  }

  get #transport() {
    return this.#source.getTransport();
  }

  getCardId = () => device.getCardId(this.#transport);
  getCardInfo = () => info.getCardInfo(this.#transport);
  getSeVersion = () => info.getSEVersion(this.#transport);
  getMcuVersion = () => mcu.dfu.getMCUVersion(this.#transport);
  sayHi = (appId: string) => common.hi(this.#transport, appId);
  powerOff = () => mcu.control.powerOff(this.#transport);

  getAppIdFromAppPublicKey = () => sha1(this.#keys.publicKey, 'hex');

  async registerDevice(deviceName: string, password: string): Promise<string> {
    const { register } = wallet.client;
    const SEPublicKey = await requireSEPublicKey();
    return register(this.#transport, this.#keys.publicKey, password, deviceName, SEPublicKey);
  }

  getPairedApps = (appId: string) =>
    wallet.client.getPairedApps(this.#transport, appId, this.#keys.privateKey);

  removePairedDevice = (appId: string, pairedAppId: string) =>
    wallet.client.removePairedDevice(this.#transport, appId, this.#keys.privateKey, pairedAppId);

  getPairingPassword = (appId: string) =>
    wallet.client.getPairingPassword(this.#transport, appId, this.#keys.privateKey);

  async changePairingPassword(appId: string, newPassword: string): Promise<void> {
    const { changePairingPassword } = wallet.client;
    const SEPublicKey = await requireSEPublicKey();
    await changePairingPassword(this.#transport, appId, this.#keys.privateKey, newPassword, SEPublicKey);
  }

  switchLockStatus = (appId: string, locked: boolean) =>
    setting.card.switchLockStatus(this.#transport, appId, this.#keys.privateKey, locked);

  toggleDisplayAddress = (appId: string, show: boolean) =>
    setting.card.toggleDisplayAddress(this.#transport, appId, this.#keys.privateKey, show);

  resetCard = () => setting.card.resetCard(this.#transport);

  async setSeed(appId: string, seed: string): Promise<void> {
    const SEPublicKey = await requireSEPublicKey();
    await wallet.secret.setSeed(this.#transport, appId, this.#keys.privateKey, seed, SEPublicKey);
  }

  createSeedByCard = (appId: string, wordCount: number) =>
    wallet.secret.createSeedByCard(this.#transport, appId, this.#keys.privateKey, wordCount);

  sendCheckSum = (checkSum: number) => wallet.secret.sendCheckSum(this.#transport, checkSum);
  initSecureRecovery = (wordCount: number) => wallet.secret.initSecureRecovery(this.#transport, wordCount);
  setSecureRecoveryIdx = (index: number) => wallet.secret.setSecureRecoveryIdx(this.#transport, index);
  cancelSecureRecovery = (type: '00' | '01') => wallet.secret.cancelSecureRecovery(this.#transport, type);
  getSecureRecoveryStatus = () => wallet.secret.getSecureRecoveryStatus(this.#transport);
  initMcuSetSeed = () => wallet.secret.initMcuSetSeed(this.#transport);

  selectApplet = (aid: string) => apdu.ota.selectApplet(this.#transport, aid);

  updateSE(
    cardId: string,
    appId: string,
    progressCallback: TellProgress,
    updateMCU: boolean,
    loadScript?: string,
    ignoredErrors?: IgnoredBackupErrors,
  ): Promise<number> {
    return apdu.ota.updateSE({
      transport: this.#transport,
      cardId,
      appId,
      appPrivateKey: this.#keys.privateKey,
      progressCallback: guarded(progressCallback),
      callAPI: callFirmwareService,
      updateMCU,
      apiSecret: Config.getOtaApiSecret(),
      loadScript,
      ...ignoredErrors,
    });
  }

  updateMCU = (progressCallback: TellProgress, isSeUpdated: boolean) =>
    mcu.dfu.updateMCU(this.#transport, guarded(progressCallback), isSeUpdated);

  checkHasBackupData = () => setting.backup.checkBackupStatus(this.#transport);
  recoverBackupData = () => setting.backup.recoverBackupData(this.#transport);

  async deleteSeedBackup(appId: string): Promise<void> {
    const transport = this.#transport;
    const entry = commands.DELETE_REGISTER_BACKUP;
    const { getCommandSignature } = setting.auth;
    const signature = await getCommandSignature(transport, appId, this.#keys.privateKey, entry);
    await setting.backup.deleteSeedBackup(transport, signature);
  }

  exportBackupData = (appId: string, backupCardId: string) =>
    setting.backup.exportBackupData(this.#transport, appId, this.#keys.privateKey, backupCardId);

  importBackupData = (backupData: string) => setting.backup.importBackupData(this.#transport, backupData);
}
