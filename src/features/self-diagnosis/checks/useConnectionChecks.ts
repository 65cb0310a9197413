/*
 * Runs the checks of the backend and the card and keeps a status for each. `useCheck` turns a
 * promise into a status, and `useConnectionChecks` joins the checks that apply to this wallet into
 * one status and one run.
 */
import { useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { getCardServiceByCardId } from 'card/registry';
import { useState } from 'react';
import { pingBackend } from '@/services/diagnosis/pingBackend';
import { useCardIdV2 } from '@/state/currentCard';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { WalletMode } from '@/utils/cardId';
import { ConnectStatus } from './connectStatus';

/**
 * The result of `ask` is dropped: resolving means success, rejecting means failure. `run` itself
 * doesn't reject, so a failed check doesn't stop the ones after it.
 */
function useCheck(ask: () => Promise<unknown>) {
  const [status, setStatus] = useState<ConnectStatus>(ConnectStatus.ready);
  const run = async () => {
    setStatus(ConnectStatus.pending);
    try {
      await ask();
      setStatus(ConnectStatus.success);
    } catch (error) {
      console.warn('useConnectionChecks >>>', error);
      setStatus(ConnectStatus.failed);
    }
  };
  return { status, run };
}

/** Checks the connections to the backend and to the current card. Software wallets have no card. */
export function useConnectionChecks() {
  const cardId = useCardIdV2();
  const executeCardCommandsRef = useExecuteCardCommandsRef();
  const hasCard = useWalletMode() === WalletMode.Hardware && !!cardId;

  const server = useCheck(pingBackend);
  const card = useCheck(async () => {
    if (!cardId) return;
    const readId = () => getCardServiceByCardId(cardId).getCardId();
    await executeCardCommandsRef.current(readId, { cardId, disconnectBleCardWhenDone: true });
  });
  const checks = hasCard ? [server, card] : [server];
  // Looks only at checks that apply. Without a card, the card's lasting `ready` would otherwise
  // keep the joint status at `ready`.
  const has = (status: ConnectStatus) => checks.some(check => check.status === status);

  return {
    server,
    card: hasCard ? card : undefined,
    executeCardCommandsRef,
    status: has('pending')
      ? ConnectStatus.pending
      : has('ready')
        ? ConnectStatus.ready
        : ConnectStatus.success,
    // One after the other: the card is asked once the backend's check has ended.
    runAll: async () => {
      for (const { run } of checks) await run();
    },
  };
}
