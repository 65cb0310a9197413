import { useRouteParams } from '@/features/navigation/hooks';
import { SendErrorBoundary } from './SendErrorBoundary';
import { SendContextProvider } from './sendContext';
import { WalletSendContainer } from './WalletSendContainer';

/** Sends one coin or token. */
export function SendScreen() {
  const { coinType, addressEntity } = useRouteParams('SEND');
  return (
    <SendErrorBoundary>
      <SendContextProvider coinType={coinType} initialAddressEntity={addressEntity}>
        <WalletSendContainer />
      </SendContextProvider>
    </SendErrorBoundary>
  );
}
