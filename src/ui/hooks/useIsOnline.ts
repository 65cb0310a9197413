import { useEffect, useState } from 'react';
import { network } from '@/platform/network';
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
