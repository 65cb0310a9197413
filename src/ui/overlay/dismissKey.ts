import { BackHandler } from 'react-native';

export type DismissKey = 'back' | 'escape';

/** Only the latest subscriber gets presses of Android's back key. Returns a function to unsubscribe. */
export function subscribeToDismissKey(take: (key: DismissKey) => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    take('back');
    return true;
  });
  return () => subscription.remove();
}
