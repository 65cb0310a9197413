import { useRef } from 'react';
import { UrlUtils } from '@/utils/urlUtils';

interface Connection {
  url: string;
  network?: string;
  userAddress: string;
  dappName?: string;
}

/** Tells whether a site has been given something else than the last time: another page of it counts as the same. */
export function useIsNewConnection() {
  const last = useRef('');
  return ({ url, network, userAddress, dappName }: Connection): boolean => {
    const connection = JSON.stringify([UrlUtils.getHostName(url), network, userAddress, dappName]);
    const isNew = connection !== last.current;
    last.current = connection;
    return isNew;
  };
}
