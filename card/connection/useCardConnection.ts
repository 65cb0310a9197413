/*
 * Mirrors the progress of connecting in a component's state, while the link itself belongs to the
 * Bluetooth LE service.
 */
import { useCallback } from 'react';
import { useMountedState } from '@/utils/hooks/lifecycle';
import {
  BleCardConnectStatus,
  type ConnectRequest,
  connectAndVerify,
  disconnectCard,
} from './cardConnection';

/** A component's connection to a card. */
export function useCardConnection() {
  const [connectStatus, setConnectStatus] = useMountedState(BleCardConnectStatus.IDLE);

  const connect = useCallback(
    (request: ConnectRequest) => connectAndVerify(request, setConnectStatus),
    [setConnectStatus],
  );
  const disconnect = useCallback(async () => {
    // Set before the link is closed, so the status is idle even if closing takes long or fails.
    setConnectStatus(BleCardConnectStatus.IDLE);
    await disconnectCard();
  }, [setConnectStatus]);

  return { connectStatus, connect, disconnect };
}
