/*
 * Hands the coin, and the address if the route brings one, to a context around both containers,
 * which get no props. Tokens on XRP's ledger have a container of their own.
 */
import { isXrpToken } from '@/coins/coinType';
import { useRouteParams } from '@/features/navigation/hooks';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { ReceiveContextProvider } from './receiveContext';
import { WalletReceiveContainer } from './WalletReceiveContainer';
import { XrplTokenReceiveContainer } from './XrplTokenReceiveContainer';

/** Shows the address for receiving a coin or token. */
export function ReceiveScreen() {
  const { coinType, addressEntity } = useRouteParams('RECEIVE');
  useShownCoins(coinType);
  return (
    <ReceiveContextProvider coinType={coinType} initialAddressEntity={addressEntity}>
      {isXrpToken(coinType) ? <XrplTokenReceiveContainer /> : <WalletReceiveContainer />}
    </ReceiveContextProvider>
  );
}
