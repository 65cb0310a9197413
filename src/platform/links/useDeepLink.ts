import { addEventListener, getInitialURL } from 'expo-linking';
import { useEffect } from 'react';

/** Calls back with every link that opens the application, the one that started it included. */
export function useDeepLink(onLink: (url: string) => void): void {
  useEffect(() => {
    let isOver = false;
    getInitialURL().then(url => {
      if (url && !isOver) onLink(url);
    });
    const subscription = addEventListener('url', ({ url }) => onLink(url));
    return () => {
      isOver = true;
      subscription.remove();
    };
  }, [onLink]);
}
