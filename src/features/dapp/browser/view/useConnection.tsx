import { useCallback, useEffect, useRef } from 'react';
import type { DappInfo } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { RequestRefusedError, requestEnded } from '@/features/requests/foreignRequest';
import { useCardIdV2 } from '@/state/currentCard';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import type { BrowserAccount } from '../account/browserNetworks';
import { type ConnectQuestion, ConnectSheet } from './ConnectSheet';
import type { Patiently } from './usePatience';
import { useQuestion } from './useQuestion';

export const notAuthorized = () =>
  new RequestRefusedError(4100, 'The requested account has not been authorized.');

export interface ConnectionOptions {
  network: CoinType;
  account?: BrowserAccount;
  chooseNetwork: (network: CoinType) => Promise<void>;
  /** Which sites know an account, and of which wallet. Whoever shows the page keeps them. */
  connections: readonly string[];
  setConnections: (connections: string[]) => void;
}

interface Options extends ConnectionOptions {
  /** Of the page that is shown. */
  origin: string;
  dappInfo: DappInfo;
  isPhishing: boolean;
  patiently: Patiently;
}

/** A page learns an address once the person has agreed, and for no other wallet than the one that they were shown. */
export function useConnection(options: Options) {
  const cardId = useCardIdV2() ?? '';
  const { question, ask, accept, reject, drop } = useQuestion<ConnectQuestion>();
  const keyOf = (origin: string) => `${cardId} ${origin}`;
  const isConnected = (origin: string) => options.connections.includes(keyOf(origin));
  const latest = useLatestRef({ ...options, isConnected, keyOf });
  const running = useRef<Promise<void>>(undefined);

  const askPerson = useCallback(
    async (asker: string) => {
      if (!latest.current.account) await latest.current.chooseNetwork(latest.current.network);
      const { account, network, dappInfo, origin, isConnected, keyOf } = latest.current;
      // The page may have moved on while the person added a coin for it.
      if (asker !== origin) throw requestEnded();
      if (!account) throw notAuthorized();
      if (isConnected(origin)) return;
      await ask({ account, network, dappInfo });
      const { connections, setConnections } = latest.current;
      setConnections([...connections, keyOf(origin)]);
    },
    [latest, ask],
  );

  const connect = useCallback(
    async (asker: string, isSilent = false): Promise<BrowserAccount> => {
      const { account: known, isConnected, origin } = latest.current;
      if (asker !== origin) throw requestEnded();
      if (!known || !isConnected(origin)) {
        if (isSilent) throw notAuthorized();
        // Pages ask twice while they are drawn: one answer does for both.
        running.current ??= latest.current
          .patiently(() => askPerson(asker))
          .finally(() => {
            running.current = undefined;
          });
        await running.current;
      }
      const { account, origin: shown } = latest.current;
      if (!account || asker !== shown) throw requestEnded();
      return account;
    },
    [latest, askPerson],
  );

  const disconnect = useCallback(
    (origin: string) => {
      const { connections, setConnections, keyOf } = latest.current;
      if (connections.includes(keyOf(origin)))
        setConnections(connections.filter(connection => connection !== keyOf(origin)));
    },
    [latest],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: what one site asks ends with it
  useEffect(() => drop, [options.origin, drop]);

  return {
    isConnected,
    connect,
    disconnect,
    drop,
    element: (
      <ConnectSheet
        question={question}
        isPhishing={options.isPhishing}
        onConnect={accept}
        onReject={reject}
      />
    ),
  };
}
