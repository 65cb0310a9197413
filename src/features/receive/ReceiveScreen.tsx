import { isXrpToken } from '@/coins/coinType';
import { useRouteParams } from '@/features/navigation/hooks';
import { ReceiveContextProvider } from './receiveContext';
import { WalletReceiveContainer } from './WalletReceiveContainer';
import { XrplTokenReceiveContainer } from './XrplTokenReceiveContainer';

/** Where one coin or token can be sent to. */
export function ReceiveScreen() {
  const { coinType, addressEntity } = useRouteParams('RECEIVE');
  return (
    <ReceiveContextProvider coinType={coinType} initialAddressEntity={addressEntity}>
      {isXrpToken(coinType) ? <XrplTokenReceiveContainer /> : <WalletReceiveContainer />}
    </ReceiveContextProvider>
  );
}
