import { getBleService } from 'card/bluetooth/bleService';
import { UserCancelError } from 'card/errors/cardErrors';
import { useCallback, useRef, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import type { HoldCard, Wallet } from '@/chains/wallet/wallet';
import { isUserCancelAuthentication } from '@/features/security/authenticationErrors';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useCardIdV2 } from '@/state/currentCard';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { named } from '@/utils/names';
import { SystemError } from '@/utils/systemError';
import { findSignFailure } from './signFailures.table';
import {
  SignTxBleCardPowerOffError,
  SignTxError,
  SignTxErrorHandler,
  UserCancelByCardSigningError,
} from './signTxErrors';

export const SignStatus = named(['IDLE', 'SIGNING', 'PREPARED', 'AUTHENTICATED', 'SIGNED']);
export type SignStatus = keyof typeof SignStatus;

interface Signing {
  /** `IDLE`: the network is asked first. `PREPARED`: the card shows the data. `AUTHENTICATED`: it was approved there. */
  signStatus: SignStatus;
  data: string;
  error?: Error;
}

const idle: Signing = { signStatus: SignStatus.IDLE, data: '' };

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
function explain(message: string, { wallet, cardId }: { wallet: Wallet; cardId: string }): Error {
  const error = SignTxErrorHandler.getErrorInstance(message, cardId);
  const isLost =
    error instanceof SignTxError &&
    wallet.getColdWalletTransportType() === ColdWalletTransportType.Bluetooth &&
    getBleService().hasLostCommand();
  return isLost ? new SignTxBleCardPowerOffError(message) : error;
}

/**
 * Signs one request. Each run has a number: after it was cancelled or its component was unmounted, its late
 * results and errors are ignored.
 */
export function useSignDataUseCase(wallet: Wallet, onAuthenticatingCancel: () => void) {
  const [signing, setSigning] = useState(idle);
  const run = useRef(0);
  const latest = useLatestRef({ wallet, onAuthenticatingCancel, cardId: useCardIdV2() ?? '' });

  const resetStatus = useCallback(() => setSigning(idle), []);

  const handleSignDataError = useCallback(
    (failure: unknown) => {
      const error = failure instanceof SystemError ? failure.error : failure;
      if (isUserCancelAuthentication(error)) {
        setSigning(idle);
        latest.current.onAuthenticatingCancel();
        return;
      }
      const message =
        (error as Partial<Error> | undefined)?.message ||
        (typeof error === 'string' && error) ||
        'An error occurred in useSignDataUseCase';
      console.log('useSignDataUseCase.handleSignDataError >>> errorMessage= ', message);
      const known = findSignFailure(error) ? (error as Error) : explain(message, latest.current);
      if (failure instanceof SystemError && !(known instanceof UserCancelByCardSigningError))
        reportSigningFailure(failure);
      setSigning(old => ({ ...old, error: known }));
    },
    [latest],
  );

  const signDataFlow = useCallback(
    async (rawData: RawData, holdCard: HoldCard = sign => sign()) => {
      run.current += 1;
      const number = run.current;
      const isCurrent = () => run.current === number;
      const report = (signStatus: SignStatus) => () => {
        if (isCurrent()) setSigning(old => ({ ...old, signStatus }));
      };
      const { wallet: signer } = latest.current;
      setSigning(idle);
      try {
        const request = {
          rawData,
          confirmingCallback: report(SignStatus.PREPARED),
          authorizedCallback: report(SignStatus.AUTHENTICATED),
        };
        const data = await signer.signData(request, async sign => {
          // The user cancelled during the network requests, so the card isn't needed any more.
          if (!isCurrent()) throw new UserCancelError();
          report(SignStatus.SIGNING)();
          return holdCard(sign);
        });
        if (isCurrent()) setSigning({ signStatus: SignStatus.SIGNED, data });
      } catch (error) {
        if (!isCurrent()) return;
        console.log('useSignDataUseCase.signDataFlow >>> wallet signData error= ', error);
        if (signer.getColdWalletTransportType() === ColdWalletTransportType.NFC) {
          setSigning(idle);
          throw error;
        }
        handleSignDataError(error);
      }
    },
    [latest, handleSignDataError],
  );

  const cancelSigning = useCallback(() => {
    run.current += 1;
    setSigning(idle);
  }, []);

  useUnmountEffect(() => {
    run.current += 1;
  });

  return { ...signing, signDataFlow, resetStatus, cancelSigning, handleSignDataError };
}
