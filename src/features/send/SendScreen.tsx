import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { useTypedRouteParams } from '@/features/navigation/hooks';
import { SendErrorBoundary } from './SendErrorBoundary';
import { SendContextProvider } from './sendContext';
import { WalletSendContainer } from './WalletSendContainer';

interface SendParams {
  coinType: CoinType;
  addressEntity?: AddressEntity;
}

/** Sends one coin or token. */
export function SendScreen() {
  const { coinType, addressEntity } = useTypedRouteParams<SendParams>();
  return (
    <SendErrorBoundary>
      <SendContextProvider coinType={coinType} initialAddressEntity={addressEntity}>
        <WalletSendContainer />
      </SendContextProvider>
    </SendErrorBoundary>
  );
}
