/** One request, from its confirmation to its signature. What becomes of the signature is the matter of a `Payment`. */
import { getBleService } from 'card/bluetooth/bleService';
import type { ExecuteCardCommands } from 'card/connection/cardSessions';
import { UserCancelError } from 'card/errors/cardErrors';
import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import type { HoldCard, Wallet } from '@/chains/wallet/wallet';
import { isUserCancelAuthentication } from '@/features/security/authenticationErrors';
import { SignState } from '@/features/security/signing/signState';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { createListeners } from '@/utils/listeners';
import { named } from '@/utils/names';
import { SystemError } from '@/utils/systemError';
import { findSignFailure } from './cardSigning/signFailures.table';
import {
  SignTxBleCardPowerOffError,
  SignTxError,
  SignTxErrorHandler,
  UserCancelByCardSigningError,
} from './cardSigning/signTxErrors';
import { RequestExpiredError } from './requestEndedError';

export const SignStatus = named(['IDLE', 'SIGNING', 'PREPARED', 'AUTHENTICATED', 'SIGNED']);
export type SignStatus = keyof typeof SignStatus;

/** The latest callbacks of the page. */
export interface SigningOwner {
  onDataSigningConfirmed?: (rawData: RawData) => void;
  /** The user has refused, or the request has ended. */
  onDataSigningCancel?: (error: Error) => void;
  onDataSigningError?: (error: Error) => void;
  /** True when the key starts to sign, false when the request returns to its confirmation. */
  onSigningChange?: (isSigning: boolean) => void;
  /** @param rawData the request as the user confirmed it */
  onDataSigned: (signedData: string, rawData: RawData) => void;
  /** The confirmation is open again, after somebody has cancelled what followed it. */
  onConfirmationReopened: () => void;
  /** Runs an action while the Bluetooth card is connected, and nobody else can use it. */
  withCard: ExecuteCardCommands;
}

export interface SigningView {
  signState: SignState;
  /** The request. After the confirmation, as the user confirmed it. */
  rawData: RawData;
  /** `IDLE`: the network is asked first. `PREPARED`: the card shows the data. `AUTHENTICATED`: it was approved there. */
  signStatus: SignStatus;
  /** Why the last try has failed, until somebody has read it. */
  error?: Error;
}

/** One try to sign. Whatever ends it lets the card go, and drops a signature that comes later. */
interface Try {
  end: () => void;
  ended: Promise<void>;
}

/** Without authentication, the confirmation stays open for a second, and can still be rejected. */
const CAN_BE_REJECTED: readonly SignState[] = [SignState.CONFIRMING_TX_DATA, SignState.AUTHENTICATING];

const LATER_THAN_CONFIRMATION: readonly SignState[] = [
  SignState.AUTHENTICATING,
  SignState.CONNECTING_CARD,
  SignState.SIGNING_TX_DATA,
];

/** Reports include the request, which contains no secrets. */
function reportSigningFailure({ error, domainCode, stateCode, caller, extraData }: SystemError): void {
  SentryWrapper.reportError(error, {
    domain: SentryDomain.Transaction,
    caller,
    extras: extraData,
    tags: { domain_code: domainCode, state_code: stateCode },
  });
}

/** Some card operations replace the error of a lost connection by their own, so the connection is asked, too. */
function explain(message: string, wallet: Wallet): Error {
  const error = SignTxErrorHandler.getErrorInstance(message, wallet.cardId);
  const isLost =
    error instanceof SignTxError &&
    wallet.getColdWalletTransportType() === ColdWalletTransportType.Bluetooth &&
    getBleService().hasLostCommand();
  return isLost ? new SignTxBleCardPowerOffError(message) : error;
}

/** Pages show what `read` returns, and send what the user does. Events that don't fit the current state change nothing. */
export class Signing {
  readonly #listeners = createListeners();
  readonly subscribe = this.#listeners.subscribe;
  readonly #owner: { readonly current: SigningOwner };
  #view: SigningView;
  #try: Try | undefined;
  /** Signed, ended or left: nothing can be signed any more. */
  #isOver = false;

  constructor(
    readonly wallet: Wallet,
    rawData: RawData,
    owner: { readonly current: SigningOwner },
  ) {
    this.#owner = owner;
    this.#view = { signState: SignState.CONFIRMING_TX_DATA, rawData, signStatus: SignStatus.IDLE };
  }

  read = (): SigningView => this.#view;

  #become(change: Partial<SigningView>): void {
    const { signState } = this.#view;
    this.#view = { ...this.#view, ...change };
    this.#listeners.tell();
    const [was, is] = [signState, this.#view.signState].map(state => state === SignState.SIGNING_TX_DATA);
    if (is !== was && !this.#isOver) this.#owner.current.onSigningChange?.(!!is);
  }

  #isIn = (states: readonly SignState[]): boolean => !this.#isOver && states.includes(this.#view.signState);

  #begin(): Try {
    this.#drop();
    let end = () => {};
    const ended = new Promise<void>(resolve => {
      end = resolve;
    });
    this.#try = { end, ended };
    return this.#try;
  }

  #drop(): void {
    this.#try?.end();
    this.#try = undefined;
  }

  /** The request is over, whatever the page does next. */
  #finish(): void {
    this.#isOver = true;
    this.#drop();
  }

  onDataConfirmed = (rawData: RawData): void => {
    if (!this.#isIn([SignState.CONFIRMING_TX_DATA])) return;
    this.#become({ signState: SignState.AUTHENTICATING, rawData });
    this.#owner.current.onDataSigningConfirmed?.(rawData);
  };

  onDataRejected = (error: Error): void => {
    if (this.#isIn(CAN_BE_REJECTED)) this.#cancel(error);
  };

  /** Nobody waits for the request any more. What is being signed goes on, unless the network would refuse it. An error is read first. */
  onRequestEnded = (error: Error): void => {
    const isSigning = this.#isIn([SignState.SIGNING_TX_DATA]) && !this.#view.error;
    const isInVain = error instanceof RequestExpiredError && isSigning;
    if (isInVain || this.#isIn([...CAN_BE_REJECTED, SignState.CONNECTING_CARD])) this.#cancel(error);
  };

  #cancel(error: Error): void {
    this.#finish();
    this.#owner.current.onDataSigningCancel?.(error);
    this.#become({ signState: SignState.IDLE });
  }

  onUserAuthenticated = (): void => {
    if (!this.#isIn([SignState.AUTHENTICATING])) return;
    const transport = this.wallet.getColdWalletTransportType();
    if (transport === ColdWalletTransportType.Bluetooth) return void this.#reachCard();
    this.#become({ signState: SignState.SIGNING_TX_DATA });
    // The sheet of NFC cards asks for the signature when it is open.
    if (!transport) void this.signDataFlow();
  };

  async #reachCard(): Promise<void> {
    const own = this.#begin();
    this.#become({ signState: SignState.CONNECTING_CARD });
    const sign = async () => {
      // Whoever waits in line for the card may have cancelled since. A repeated connection signs nothing again.
      if (this.#try !== own || !this.#isIn([SignState.CONNECTING_CARD])) throw new UserCancelError();
      this.#become({ signState: SignState.SIGNING_TX_DATA });
      await Promise.race([this.#sign(own), own.ended]);
    };
    try {
      const { cardId } = this.wallet;
      const copiesFor = [this.#view.rawData.coinType];
      await this.#owner.current.withCard(sign, { cardId, copiesFor, disconnectBleCardWhenDone: true });
    } catch (error) {
      // The page shows all other errors, and says when somebody has read them.
      if (error instanceof UserCancelError && this.#try === own) this.onUserCanceled();
    }
  }

  /** `holdCard` runs the signing while an NFC card is held to the phone. Then, errors are thrown. */
  signDataFlow = async (holdCard?: HoldCard): Promise<void> => {
    if (this.#isIn([SignState.SIGNING_TX_DATA])) await this.#sign(this.#begin(), holdCard);
  };

  async #sign(own: Try, holdCard: HoldCard = sign => sign()): Promise<void> {
    const { rawData } = this.#view;
    const report = (signStatus: SignStatus) => () => {
      if (this.#try === own) this.#become({ signStatus });
    };
    this.#become({ signStatus: SignStatus.IDLE, error: undefined });
    let signedData: string;
    try {
      const request = {
        rawData,
        confirmingCallback: report(SignStatus.PREPARED),
        authorizedCallback: report(SignStatus.AUTHENTICATED),
      };
      signedData = await this.wallet.signData(request, async sign => {
        // The user cancelled during the network requests, so the card isn't needed any more.
        if (this.#try !== own) throw new UserCancelError();
        report(SignStatus.SIGNING)();
        return holdCard(sign);
      });
    } catch (error) {
      if (this.#try !== own) return;
      console.log('useSignDataUseCase.signDataFlow >>> wallet signData error= ', error);
      if (this.wallet.getColdWalletTransportType() === ColdWalletTransportType.NFC) {
        this.#become({ signStatus: SignStatus.IDLE });
        throw error;
      }
      return this.handleSignDataError(error);
    }
    if (this.#try !== own) return;
    // Before anybody hears of it: one confirmation gives one signature.
    this.#finish();
    this.#become({ signStatus: SignStatus.SIGNED });
    this.#owner.current.onDataSigned(signedData, rawData);
  }

  handleSignDataError = (failure: unknown): void => {
    const error = failure instanceof SystemError ? failure.error : failure;
    if (isUserCancelAuthentication(error)) {
      this.onUserCanceled();
      return;
    }
    const message =
      (error as Partial<Error> | undefined)?.message ||
      (typeof error === 'string' && error) ||
      'An error occurred in useSignDataUseCase';
    console.log('useSignDataUseCase.handleSignDataError >>> errorMessage= ', message);
    const known = findSignFailure(error) ? (error as Error) : explain(message, this.wallet);
    if (failure instanceof SystemError && !(known instanceof UserCancelByCardSigningError))
      reportSigningFailure(failure);
    if (this.#isIn([SignState.SIGNING_TX_DATA])) this.#become({ error: known });
  };

  /** The user has cancelled what follows the confirmation, or can try it again. */
  onUserCanceled = (): void => {
    if (!this.#isIn(LATER_THAN_CONFIRMATION)) return;
    this.#drop();
    this.#become({
      signState: SignState.CONFIRMING_TX_DATA,
      signStatus: SignStatus.IDLE,
      error: undefined,
    });
    this.#owner.current.onConfirmationReopened();
  };

  /** The user has read why it can't be signed. */
  onErrorCanceled = (error: Error): void => {
    if (this.#isOver) return;
    if (findSignFailure(error)?.canTryAgain) {
      this.onUserCanceled();
      return;
    }
    this.#finish();
    this.#owner.current.onDataSigningError?.(error);
    this.#become({ signState: SignState.IDLE, error: undefined });
  };

  /** The page is gone. This can't be taken back, so no effect may call it that can run again. */
  leave = (): void => this.#finish();
}
