import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { announce } from '@/platform/screenReader';

/** Screen readers read the text when it appears and whenever it changes, unless another screen is on top. */
export function useAnnounced(text: string | undefined): void {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (text?.trim() && (navigation?.isFocused() ?? true)) announce(text);
  }, [text, navigation]);
}
