import { addEventListener, getInitialURL } from 'expo-linking';
import { useEffect } from 'react';

/** Called with every link that opens the app, including the one that started it. */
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
