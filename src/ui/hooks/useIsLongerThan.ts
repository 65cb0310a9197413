import { useEffect, useState } from 'react';

/** Whether something has been going on for longer than that, without a break. */
export function useIsLongerThan(milliseconds: number, isGoingOn: boolean): boolean {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isGoingOn) return;
    const timer = setTimeout(() => setIsLong(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isGoingOn, milliseconds]);
  return isLong;
}
