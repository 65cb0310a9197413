import { createMMKV } from 'react-native-mmkv';
import { lazy } from '@/utils/singleton';
import { type KeyValueStore, rememberRefused } from './keyValueStore';

function createStore(): KeyValueStore {
  // By default, a corrupted file is replaced by an empty one, which would delete the screen lock and all settings.
  const store = createMMKV({ id: 'mmkv.default', recoveryStrategy: 'recover-on-error' });
  return rememberRefused({
    getString: key => store.getString(key),
    getNumber: key => store.getNumber(key),
    getBoolean: key => store.getBoolean(key),
    save: (key, value) => store.set(key, value),
    remove: key => void store.remove(key),
    getAllKeys: () => store.getAllKeys(),
    subscribe(key, listener) {
      const subscription = store.addOnValueChangedListener(changed => {
        if (changed === key) listener();
      });
      return () => subscription.remove();
    },
  });
}

export const getMmkv = lazy(createStore);
