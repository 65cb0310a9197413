import type { URDecoder } from '@ngraveio/bc-ur';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { errorOf } from '@/utils/texts';
import { DecodeErrorMessage, type EthSignRequest } from './ethSignRequest';
import { useDecodeURUseCase } from './useDecodeURUseCase';

/** Pause after an error, because the same code is still in front of the camera. */
const REST_MS = 500;

const REPORT = {
  domain: SentryDomain.Transaction,
  caller: 'QRHotWalletScan.useScanQRCodeUseCase',
};

/** False if the part belongs to another code. Parts that were already scanned are ignored. */
function take(decoder: URDecoder, part: string): boolean {
  try {
    const isTaken = decoder.receivePart(part.toLowerCase());
    if (decoder.isError()) throw new Error(decoder.resultError());
    return isTaken;
  } catch (error) {
    console.warn('useScanQRCodeUseCase >>> no part of a code:', error);
    throw new Error(DecodeErrorMessage.UNKNOWN_QR_CODE_FORMAT);
  }
}

interface Callbacks {
  onScanSuccess: (request: EthSignRequest) => void;
  onScanFailed: (error: Error) => void;
}

/** Collects the parts of an animated QR code, in any order, until the request is complete. */
export function useScanQRCodeUseCase(callbacks: Callbacks) {
  const decodeUR = useDecodeURUseCase();
  const latest = useLatestRef(callbacks);
  const [isScanActive, setIsScanActive] = useState(true);
  const [error, setError] = useState<Error>();
  const [progress, setProgress] = useState(0);
  const decoder = useRef<URDecoder>(undefined);
  /** True while a request is being read or just after an error. Scans are ignored then. */
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useUnmountEffect(() => clearTimeout(timer.current));

  const begin = useCallback(() => {
    decoder.current = undefined;
    isHeld.current = false;
    setProgress(0);
  }, []);
  const resume = useCallback(() => {
    begin();
    setIsScanActive(true);
  }, [begin]);
  useFocusEffect(resume);

  const fail = useCallback(
    (cause: unknown) => {
      const failure = errorOf(cause);
      SentryWrapper.reportError(failure, REPORT);
      setError(failure);
      isHeld.current = true;
      setIsScanActive(true);
      clearTimeout(timer.current);
      timer.current = setTimeout(begin, REST_MS);
      latest.current.onScanFailed(failure);
    },
    [latest, begin],
  );

  const scanQRCode = useCallback(
    async (part: string): Promise<void> => {
      if (!part || isHeld.current) return;
      try {
        const { URDecoder } = await import('./library');
        if (isHeld.current) return;
        decoder.current ??= new URDecoder();
        // The other wallet may have replaced a half-read request by a new one.
        if (!take(decoder.current, part)) {
          decoder.current = new URDecoder();
          take(decoder.current, part);
        }
        const reading = decoder.current;
        setProgress(reading.getProgress());
        if (!reading.isComplete()) return;
        isHeld.current = true;
        const request = await decodeUR(reading.resultUR());
        SentryWrapper.reportMessage('decodeQRCode success', {
          ...REPORT,
          name: 'decodeQRCodeSuccess',
          level: 'info',
          extras: { decodeResult: request.txData.dataType },
        });
        decoder.current = undefined;
        setError(undefined);
        setIsScanActive(false);
        latest.current.onScanSuccess(request);
      } catch (cause) {
        fail(cause);
      }
    },
    [decodeUR, latest, fail],
  );
  return { scanQRCode, isScanActive, error, progress, resume, fail };
}
