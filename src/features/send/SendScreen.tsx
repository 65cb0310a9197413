/*
 * Picks the container that fits the route's coin and runs it within the send context. The boundary
 * is outside the provider, so it also catches what the provider throws while rendering.
 */
import { useRouteParams } from '@/features/navigation/hooks';
import { findSendContainer } from './chains/sendContainers';
import { SendErrorBoundary } from './SendErrorBoundary';
import { SendContextProvider } from './sendContext';

/** Sends one coin or token. */
export function SendScreen() {
  const { coinType, addressEntity } = useRouteParams('SEND');
  const Container = findSendContainer(coinType);
  return (
    <SendErrorBoundary>
      <SendContextProvider coinType={coinType} initialAddressEntity={addressEntity}>
        <Container />
      </SendContextProvider>
    </SendErrorBoundary>
  );
}
