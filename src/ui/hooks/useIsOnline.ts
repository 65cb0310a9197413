import { useEffect, useState } from 'react';
import { network } from '@/platform/network';
import { isUnanswered } from '@/services/http/unanswered';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** Whether the phone is online. `onBack` runs when the connection returns. */
export function useIsOnline(onBack?: () => void): boolean {
  const [isOnline, setIsOnline] = useState(true);
  const latest = useLatestRef(onBack);
  useEffect(() => {
    let wasOnline = true;
    const follow = (isReachable: boolean) => {
      if (isReachable && !wasOnline) latest.current?.();
      wasOnline = isReachable;
      setIsOnline(isReachable);
    };
    network.isReachable().then(follow, () => {});
    return network.subscribe(follow);
  }, [latest]);
  return isOnline;
}

/**
 * The same for something that has failed. If that has another reason than the network, for example a sheet that was
 * cancelled, the network is never blamed, and nothing is tried again when it returns.
 */
export function useIsOnlineAfter(error: Error | undefined, onBack: () => void): boolean {
  const isOfNetwork = !error || isUnanswered(error);
  const isOnline = useIsOnline(isOfNetwork ? onBack : undefined);
  return isOnline || !isOfNetwork;
}
