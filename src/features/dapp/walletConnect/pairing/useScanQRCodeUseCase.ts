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

/** Accepts QR codes that start a connection or a payment. */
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
        // In the browser, the code that reads QR codes may not have loaded yet if there's no network.
        const failure = cause instanceof UnknownCodeError ? cause : toToldError(cause);
        setError(failure);
        latest.current.onScanFailed?.(failure);
      }
    },
    [latest],
  );
  return { scanQRCode, error };
}
