import { useCallback, useState } from 'react';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { isPaymentLink, isValidUri } from './pairingUri';

interface Callbacks {
  onScanSuccess?: (text: string) => void;
  onScanFailed?: (error: Error) => void;
}

/** Takes what can start a connection or a payment. */
export function useScanQRCodeUseCase(callbacks: Callbacks) {
  const latest = useLatestRef(callbacks);
  const [error, setError] = useState<Error>();
  const scanQRCode = useCallback(
    async (text: string): Promise<void> => {
      if (!text) return;
      if ((await isPaymentLink(text)) || (await isValidUri(text))) {
        setError(undefined);
        latest.current.onScanSuccess?.(text);
        return;
      }
      const failure = new Error('Unknown QR code format.');
      setError(failure);
      latest.current.onScanFailed?.(failure);
    },
    [latest],
  );
  return { scanQRCode, isScanFailed: !!error, error };
}
