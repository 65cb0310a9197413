import { useRef } from 'react';
import { UrlUtils } from '@/utils/urlUtils';

interface Connection {
  url: string;
  network?: string;
  userAddress: string;
  dappName?: string;
}

/** Whether the host, network or address differs from the last connection. */
export function useIsNewConnection() {
  const last = useRef('');
  return ({ url, network, userAddress, dappName }: Connection): boolean => {
    const connection = JSON.stringify([UrlUtils.getHostName(url), network, userAddress, dappName]);
    const isNew = connection !== last.current;
    last.current = connection;
    return isNew;
  };
}
