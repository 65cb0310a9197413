import { BackHandler } from 'react-native';

export type DismissKey = 'back' | 'escape';

/**
 * Hands every press of the phone's back key to the latest subscriber, and to nobody below it. Answers how to
 * unsubscribe.
 */
export function subscribeToDismissKey(take: (key: DismissKey) => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    take('back');
    return true;
  });
  return () => subscription.remove();
}
