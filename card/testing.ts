import { storeAppKeyFlow } from 'qdm-sdk/appKeys';
import { simulatedSEPublicKey } from 'simulators/card/keys';
import { knownApp } from 'simulators/card/prepared';
import { asyncStore } from '@/platform/asyncStore';
import { APP_ID_ENTRY, initKeyManager } from './keys/appKeyManager';
import { initCardService } from './keys/appKeyPair';

/** Makes this phone the one that the prepared cards have paired with. */
export async function becomeKnownApp(): Promise<void> {
  const { appId, appPrivateKey, appPublicKey } = knownApp;
  await storeAppKeyFlow({ appPrivKey: appPrivateKey, appPubKey: appPublicKey });
  await initKeyManager();
  initCardService(appPublicKey, appPrivateKey);
  await asyncStore.setItem(APP_ID_ENTRY, appId);
  await asyncStore.setItem('SEPubKey', simulatedSEPublicKey);
}
