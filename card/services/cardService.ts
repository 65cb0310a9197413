import { APDUError } from 'card-sdk/error';
import { NO_APPLET, type Selection } from 'card-sdk/ota/selectApplet';
import { getCardRepository } from '@/database/cards/cardRepository';
import { asyncStore } from '@/platform/asyncStore';
import { setIsCopyEmptied } from '@/services/wallets/emptiedCopies';
import { isSameSeed } from '@/utils/accountDigest';
import { CardType, readCardId } from '@/utils/cardId';
import { foreignText } from '@/utils/foreignText';
import {
  CardIsLockedError,
  CardRegisterBackupPendingError,
  RecoverBackupDataFailError,
  SamePairingPasswordError,
} from '../errors/cardErrors';
import { APP_ID_ENTRY } from '../keys/appKeyManager';
import { note } from '../note';
import type { ConnectedCardInfo } from './cardInfo';
import { getNewSeVersion, isOutdatedMcu, mustKeepSeVersion, requireCardModel } from './cardModels';
import { CardUtils } from './cardUtils';
import { CardVersionSupport } from './cardVersionSupport';
import type { CoinBalance, CommandManager, IgnoredBackupErrors, TellProgress } from './commandManager';
import { DeviceNameUtil } from './deviceNameUtil';

/** An application that is paired with the card. */
export interface PairedDevice {
  appId: string;
  /** Without the platform prefix. */
  deviceName: string;
  /** This application itself. */
  isCurrent: boolean;
  platform?: string | undefined;
}

export interface Registration {
  appDeviceName: string;
  password: string;
  /** Registers even if the card already knows this app. */
  skipCheckAppId?: boolean;
}

export interface FirmwareUpdateRequest {
  /** Installs the secure element's firmware whatever the versions. */
  testMode: boolean;
  cardId: string;
  currentSeVersion: number;
  currentMcuVersion: string;
  newSeVersion: number;
  newMcuVersion: string;
  /** The card has no main applet. */
  noApplet: boolean;
  forceUpdateSE: boolean;
  ignoreBackupErrors?: IgnoredBackupErrors;
}

export interface FirmwareUpdateResult {
  seVersion: number;
  mcuVersion: string;
  isBackupDataRecovered: boolean;
}

/** Status words for a refused password change that the user can do something about. */
const passwordRefusals: Record<string, new () => Error> = {
  '6914': CardIsLockedError,
  '6916': SamePairingPasswordError,
  '6917': CardRegisterBackupPendingError,
};

function ignoreRefusal(error: unknown): undefined {
  if (!CardUtils.isRefusal(error)) throw error;
}

/** One card's operations, for as long as that card is within reach. It keeps nothing: all state is on the card. */
export class CardService {
  readonly cardType: CardType;
  readonly #commands: CommandManager;

  constructor(cardType: CardType, commands: CommandManager) {
    this.cardType = cardType;
    this.#commands = commands;
  }

  static getNewSeVersion = getNewSeVersion;

  static getNewMcuVersion = (cardType: CardType): string =>
    requireCardModel(cardType, 'getNewMcuVersion').newMcuVersion;

  /** Whether the new password may be set although the call failed: a lost reply looks like a failure. */
  static mayHaveChangedPassword = (failure: unknown, mapped: unknown): boolean =>
    mapped instanceof SamePairingPasswordError || !(failure instanceof APDUError);

  get #isBleCard(): boolean {
    return requireCardModel(this.cardType, 'CardService').link === 'bluetooth';
  }

  // What the card is.

  getCardId = async () => readCardId(await this.#commands.getCardId());
  getSeVersion = () => this.#commands.getSeVersion();
  /** The account key of a path: compressed public key and chain code. */
  getAccountKey = async (path: string) => this.#commands.getAccountKey(await this.getAppId(), path);
  getMcuVersion = async () => ({ cardMCUVersion: await this.#commands.getMcuVersion() });

  /** Reads the card's state, and updates the stored record of a known card. */
  async getCardInfo(): Promise<ConnectedCardInfo> {
    const appId = await this.getAppId();
    const cardId = await this.getCardId();
    const state = await this.#commands.getCardInfo();
    const isCardRecognized = await this.#commands.sayHi(appId);
    const SEVersion = await this.getSeVersion();
    let MCUVersion = '0';
    if (this.#isBleCard) {
      MCUVersion = (await this.getMcuVersion()).cardMCUVersion;
      await this.#commands.powerOff();
    }
    // The card holds its wallet again: end the warning about an emptied copy.
    if (state.walletCreated) setIsCopyEmptied(state.accountDigest20, cardId, false);
    const cards = getCardRepository();
    const stored = cards.findOneById(cardId);
    if (stored) {
      // The stored digest belongs to the wallets in the application. It is kept if the card has another seed by now, or
      // none because an update was interrupted: so the difference can be detected.
      const isOfShownWallets = state.walletCreated && isSameSeed(stored, state) !== false;
      const { accountDigest, accountDigest20 } = isOfShownWallets ? state : stored;
      note(() =>
        cards.updateCardInfo(cardId, {
          ...state,
          accountDigest,
          accountDigest20,
          isCardRecognized,
          seVersion: SEVersion,
          mcuVersion: MCUVersion,
        }),
      );
    }
    const cardInfo: ConnectedCardInfo = {
      cardId,
      pairStatus: state.paired,
      freezeStatus: state.locked,
      walletStatus: state.walletCreated,
      pairRemainTimes: state.pairRemainTimes,
      accountDigest: state.accountDigest,
      accountDigest20: state.accountDigest20,
      showFullAddress: state.showDetail,
      hasCardanoSeed: state.hasCardanoSeed,
      isCardRecognized,
      SEVersion,
      MCUVersion,
    };
    console.log('CardService >>> getCardInfo end. cardInfo: ', JSON.stringify(cardInfo));
    return cardInfo;
  }

  /** Sends one command only, so that the card's screen keeps what it shows. */
  hasWallet = async (): Promise<boolean> => (await this.#commands.getCardInfo()).walletCreated;

  getCardVersionSupport = async (cardType: CardType): Promise<CardVersionSupport> =>
    new CardVersionSupport(cardType, await this.getSeVersion());

  // Pairing. Cards give an application the same ID everywhere: there is one for all of them.

  getAppId = async (): Promise<string> => {
    // Reads the key pair first: when it was lost, the stored ID is deleted.
    await this.#commands.getAppIdFromAppPublicKey();
    return (await asyncStore.getItem(APP_ID_ENTRY)) ?? '';
  };

  getAppIdFromAppPublicKey = (): Promise<string> => this.#commands.getAppIdFromAppPublicKey();

  async #register(deviceName: string, password: string): Promise<string> {
    const name = DeviceNameUtil.addPlatformPrefix(deviceName);
    const appId = await this.#commands.registerDevice(name, password);
    await asyncStore.setItem(APP_ID_ENTRY, appId);
    return appId;
  }

  async registerDevice({ appDeviceName, password, skipCheckAppId }: Registration): Promise<string> {
    const appId = await this.getAppId();
    if (!skipCheckAppId && appId && (await this.#commands.sayHi(appId))) return appId;
    return this.#register(appDeviceName, password);
  }

  /** Pairs again. Succeeds if the card still knows this app. */
  async recoverDevice(deviceName: string, password: string): Promise<string> {
    try {
      return await this.#register(deviceName, password);
    } catch (error) {
      if (!CardUtils.isPairedAlready(error)) throw error;
      if (!(await this.getAppId()) && !(await this.restoreAppId())) throw error;
      return this.getAppId();
    }
  }

  /**
   * The reply to a registration may be lost: the card then knows this application, which has no ID to show for it.
   * Takes the ID that follows from the key pair, if the card greets it.
   */
  async restoreAppId(): Promise<boolean> {
    const appId = await this.getAppIdFromAppPublicKey();
    if (!(await this.#commands.sayHi(appId))) return false;
    await asyncStore.setItem(APP_ID_ENTRY, appId);
    return true;
  }

  async getPairedApps(): Promise<PairedDevice[]> {
    const ownAppId = await this.getAppId();
    const apps = await this.#commands.getPairedApps(ownAppId);
    return apps.map(({ appId, deviceName }) => ({
      appId,
      // Any phone that had the password has named itself.
      deviceName: foreignText(DeviceNameUtil.removePlatformPrefix(deviceName)),
      isCurrent: appId === ownAppId,
      platform: DeviceNameUtil.parsePlatform(deviceName),
    }));
  }

  removePairedDevice = async (appId: string) =>
    this.#commands.removePairedDevice(await this.getAppId(), appId);
  getPairingPassword = async () => this.#commands.getPairingPassword(await this.getAppId());

  /** `onPasswordMayHaveChanged` is also called when the reply was lost and the outcome is unknown. */
  async changePairingPassword(newPassword: string, onPasswordMayHaveChanged?: () => void): Promise<void> {
    if (this.cardType !== CardType.RO) {
      throw new Error(`changePairingPassword >>> unsupported cardType: ${this.cardType}`);
    }
    try {
      await this.#commands.changePairingPassword(await this.getAppId(), newPassword);
    } catch (failure) {
      const Refusal = passwordRefusals[CardUtils.parseAPDUError(failure)];
      const error = Refusal ? new Refusal() : failure;
      if (CardService.mayHaveChangedPassword(failure, error)) onPasswordMayHaveChanged?.();
      throw error;
    }
    onPasswordMayHaveChanged?.();
  }

  switchLockStatus = async (locked: boolean) =>
    this.#commands.switchLockStatus(await this.getAppId(), locked);
  toggleDisplayAddress = async (show: boolean) =>
    this.#commands.toggleDisplayAddress(await this.getAppId(), show);
  /**
   * Wipes the wallet and all pairings. The card's reset command leaves the backup area alone, from which a later firmware
   * update would restore the old wallet: that is deleted too. `onMayBeEmpty` is called once the wallet is gone, and also
   * when only the answer was lost.
   */
  async resetCard(onMayBeEmpty?: () => void): Promise<void> {
    const { status } = await this.selectApplet();
    if (status) {
      // `getCardInfo` rejects for a wallet that early firmware made badly. The reset must work all the same.
      const ignored = { ignoreGetCardInfoError: true };
      await this.#deleteBackupBesideWallet(await this.getAppId(), ignored).catch(ignoreRefusal);
    }
    await this.#resetTellingSet(status).catch(error => {
      if (!CardUtils.isRefusal(error)) onMayBeEmpty?.();
      throw error;
    });
    onMayBeEmpty?.();
    // Only a paired phone may delete the backup. Otherwise restore it into the emptied card, and reset once more.
    if (!(await this.#hasBackupDataIfAny())) return;
    await this.recoverBackupData();
    await this.#commands.resetCard();
  }

  /**
   * Remembers which copy of a set was emptied, so that the wallet home can warn. Stored before the command is sent: its
   * reply may be lost.
   */
  async #resetTellingSet(hasApplet: boolean): Promise<void> {
    const isOfSet = this.cardType === CardType.RO && hasApplet;
    const state = isOfSet ? await this.#commands.getCardInfo().catch(ignoreRefusal) : undefined;
    if (!state?.walletCreated) return this.#commands.resetCard();
    const cardId = await this.getCardId();
    setIsCopyEmptied(state.accountDigest20, cardId, true);
    await this.#commands.resetCard().catch(error => {
      if (CardUtils.isRefusal(error)) setIsCopyEmptied(state.accountDigest20, cardId, false);
      throw error;
    });
  }

  // The wallet's seed.

  setSeed = async (seed: string) => this.#commands.setSeed(await this.getAppId(), seed);
  createSeedByCard = async (wordCount: number) =>
    this.#commands.createSeedByCard(await this.getAppId(), wordCount);
  /** Whether the sum over the words is right: the proof that the card's phrase was copied. */
  sendCheckSum = (checkSum: number) => this.#commands.sendCheckSum(checkSum);
  initSecureRecovery = (wordCount: 12 | 18 | 24) => this.#commands.initSecureRecovery(wordCount);
  setSecureRecoveryIdx = (index: number) => this.#commands.setSecureRecoveryIdx(index);
  /** "00" forgets the word that is being entered, "01" ends the recovery. */
  cancelSecureRecovery = (type: '00' | '01') => this.#commands.cancelSecureRecovery(type);
  getSecureRecoveryStatus = () => this.#commands.getSecureRecoveryStatus();
  initMcuSetSeed = () => this.#commands.initMcuSetSeed();

  // Firmware, and the backup area that keeps wallet and pairings meanwhile.

  /** An applet that didn't start may do so the second time. */
  selectApplet = async (): Promise<Selection> => {
    const select = () =>
      this.#commands.selectApplet(requireCardModel(this.cardType, 'selectApplet').mainAppletAid);
    const first = await select();
    return first.status || first.statusCode === NO_APPLET ? first : select();
  };

  async firmwareUpdate(
    request: FirmwareUpdateRequest,
    progressCallback: TellProgress,
  ): Promise<FirmwareUpdateResult> {
    console.log('CardService.firmwareUpdate >>> params: ', JSON.stringify(request));
    const { cardId, currentSeVersion, currentMcuVersion, ignoreBackupErrors } = request;
    const appId = await this.getAppId();
    const updatesSe =
      !mustKeepSeVersion(this.cardType, currentMcuVersion) &&
      (request.testMode ||
        request.noApplet ||
        request.forceUpdateSE ||
        currentSeVersion < request.newSeVersion);
    const updatesMcu =
      this.cardType === CardType.UVO && isOutdatedMcu(currentMcuVersion, request.newMcuVersion);
    if (updatesSe && !request.newSeVersion) throw new Error('This build has no firmware for the card');
    let seVersion = currentSeVersion;
    if (updatesSe) {
      await this.#deleteStaleBackup(appId, ignoreBackupErrors);
      seVersion = await this.#commands.updateSE(
        cardId,
        appId,
        progressCallback,
        updatesMcu,
        undefined,
        ignoreBackupErrors,
      );
    }
    const isBackupDataRecovered = await this.recoverBackupDataAfterSEUpdate();
    const mcuVersion = updatesMcu
      ? await this.#commands.updateMCU(progressCallback, updatesSe)
      : currentMcuVersion;
    return { seVersion, mcuVersion, isBackupDataRecovered };
  }

  /**
   * An update keeps a backup that it finds, and restores it in the end. One that an earlier, failed update has left
   * may be that of another wallet: with a wallet in the main area it goes, so that the update makes its own. Without
   * one it may be the only copy.
   */
  async #deleteStaleBackup(appId: string, ignored: IgnoredBackupErrors = {}): Promise<void> {
    // If no new backup will be made, keep the old one.
    if (ignored.ignoreBackupRegisterDataError) return;
    const { status } = await this.selectApplet();
    if (status) await this.#deleteBackupBesideWallet(appId, ignored);
  }

  async #deleteBackupBesideWallet(appId: string, ignored: IgnoredBackupErrors = {}): Promise<void> {
    if (!(await this.#hasBackupDataIfAny())) return;
    const state = await this.#commands.getCardInfo().catch(error => {
      if (!ignored.ignoreGetCardInfoError) throw error;
    });
    if (state?.walletCreated) await this.#commands.deleteSeedBackup(appId);
  }

  /** Old firmware has no backup area and rejects the command. */
  async #hasBackupDataIfAny(): Promise<boolean> {
    try {
      return await this.checkHasBackupData();
    } catch (error) {
      if (CardUtils.isRefusal(error)) return false;
      throw error;
    }
  }

  checkHasBackupData = () => this.#commands.checkHasBackupData();
  recoverBackupData = () => this.#commands.recoverBackupData();

  /** Restores what an interrupted update has left in the backup area, and tells whether there was anything. */
  async recoverBackupDataIfExists(): Promise<boolean> {
    const { status, statusCode } = await this.selectApplet();
    if (!status) {
      throw new Error(
        `CardService.recoverBackupDataIfExists >>> main applet not selectable. statusCode=${statusCode}`,
      );
    }
    if (!(await this.checkHasBackupData())) return false;
    const { walletCreated } = await this.#commands.getCardInfo();
    if (walletCreated) {
      console.log(
        'CardService.recoverBackupDataIfExists >>> main area already has a wallet, keep the stale backup.',
      );
      return false;
    }
    await this.recoverBackupData();
    return true;
  }

  async recoverBackupDataAfterSEUpdate(): Promise<boolean> {
    try {
      return await this.recoverBackupDataIfExists();
    } catch (error) {
      throw new RecoverBackupDataFailError(error);
    }
  }

  /** What a Ro card gives to each of its backup cards, in their order. */
  async exportBackupData(backupCardIds: string[]): Promise<string[]> {
    const appId = await this.getAppId();
    const backups: string[] = [];
    for (const cardId of backupCardIds) backups.push(await this.#commands.exportBackupData(appId, cardId));
    return backups;
  }

  importBackupData = (backupData: string) => this.#commands.importBackupData(backupData);

  async updateBalance(balances: CoinBalance[]): Promise<void> {
    if (!this.#commands.updateBalance) {
      throw new Error(`updateBalance >>> unsupported cardType: ${this.cardType}`);
    }
    await this.#commands.updateBalance(balances);
  }
}
