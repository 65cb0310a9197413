import { useCallback, useState } from 'react';
import { toToldError } from '@/ui/errors/toldError';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { isPaymentLink, isValidUri } from './pairingUri';

interface Callbacks {
  onScanSuccess?: (text: string) => void;
  onScanFailed?: (error: Error) => void;
}

export class UnknownCodeError extends Error {
  override readonly name = 'UnknownCodeError';
}

/** Takes what can start a connection or a payment. */
export function useScanQRCodeUseCase(callbacks: Callbacks) {
  const latest = useLatestRef(callbacks);
  const [error, setError] = useState<Error>();
  const scanQRCode = useCallback(
    async (text: string): Promise<void> => {
      if (!text) return;
      try {
        if (!(await isPaymentLink(text)) && !(await isValidUri(text)))
          throw new UnknownCodeError('Unknown QR code format.');
        setError(undefined);
        latest.current.onScanSuccess?.(text);
      } catch (cause) {
        // Without a connection, a browser has nothing yet that could read the code.
        const failure = cause instanceof UnknownCodeError ? cause : toToldError(cause);
        setError(failure);
        latest.current.onScanFailed?.(failure);
      }
    },
    [latest],
  );
  return { scanQRCode, error };
}
