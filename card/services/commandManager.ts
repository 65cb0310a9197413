import type { CardState } from 'card-sdk/info';
import type { Selection } from 'card-sdk/ota/selectApplet';
import type { Transport } from 'card-sdk/transport/transport';
import type { PairedApp } from 'card-sdk/wallet/client';
import type { CoinType } from '@/coins/coinType.table';

/** Gives the transport of the current connection. Each connection has its own. */
export interface TransportSource {
  getTransport(): Transport;
}

export type TellProgress = (percent: number) => void;

/** Errors that don't stop a firmware update. */
export interface IgnoredBackupErrors {
  ignoreCheckBackupStatusError?: boolean;
  ignoreGetCardInfoError?: boolean;
  ignoreBackupRegisterDataError?: boolean;
  /** The user knows that the card will lose its wallet. */
  acceptsLoss?: boolean;
}

export interface CoinBalance {
  coinType: CoinType;
  /** In coin units. */
  balance: string;
}

/** The commands that every card model implements; `CardService` works with any of them. */
export interface CommandManager {
  getCardId(): Promise<string>;
  getCardInfo(): Promise<CardState>;
  getSeVersion(): Promise<number>;
  getMcuVersion(): Promise<string>;
  /** Whether the card is paired with this app. Never rejects. */
  sayHi(appId: string): Promise<boolean>;
  /** Ends a group of commands on a card with a battery. */
  powerOff(): Promise<unknown>;

  /** The key of a secp256k1 account, such as m/44'/60'/0': compressed public key (33 bytes), then chain code (32). */
  getAccountKey(appId: string, path: string): Promise<string>;

  /** The app ID, derived from the public key. The same on all cards. */
  getAppIdFromAppPublicKey(): Promise<string>;
  registerDevice(deviceName: string, password: string): Promise<string>;
  getPairedApps(appId: string): Promise<PairedApp[]>;
  removePairedDevice(appId: string, pairedAppId: string): Promise<void>;
  getPairingPassword(appId: string): Promise<string>;
  changePairingPassword(appId: string, newPassword: string): Promise<void>;
  switchLockStatus(appId: string, locked: boolean): Promise<void>;
  toggleDisplayAddress(appId: string, show: boolean): Promise<void>;
  resetCard(): Promise<void>;

  setSeed(appId: string, seed: string): Promise<void>;
  createSeedByCard(appId: string, wordCount: number): Promise<unknown>;
  /** Whether the sum of the words shown by the card is correct. */
  sendCheckSum(checkSum: number): Promise<boolean>;
  initSecureRecovery(wordCount: number): Promise<boolean>;
  setSecureRecoveryIdx(index: number): Promise<boolean>;
  cancelSecureRecovery(type: '00' | '01'): Promise<boolean>;
  getSecureRecoveryStatus(): Promise<string>;
  initMcuSetSeed(): Promise<string>;

  selectApplet(aid: string): Promise<Selection>;
  updateSE(
    cardId: string,
    appId: string,
    progressCallback: TellProgress,
    updateMCU: boolean,
    loadScript?: string,
    ignoredErrors?: IgnoredBackupErrors,
  ): Promise<number>;
  updateMCU(progressCallback: TellProgress, isSeUpdated: boolean): Promise<string>;

  checkHasBackupData(): Promise<boolean>;
  recoverBackupData(): Promise<void>;
  deleteSeedBackup(appId: string): Promise<void>;
  exportBackupData(appId: string, backupCardId: string): Promise<string>;
  importBackupData(backupData: string): Promise<void>;

  /** Only on cards that show balances. */
  updateBalance?(balances: CoinBalance[]): Promise<void>;
}
