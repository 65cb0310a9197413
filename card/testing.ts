import { storeAppKeyFlow } from 'qdm-sdk/appKeys';
import { cardsAround } from 'simulators/card/around';
import { simulatedSEPublicKey } from 'simulators/card/keys';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import { asyncStore } from '@/platform/asyncStore';
import { APP_ID_ENTRY } from './keys/appKeyManager';
import { initCardService } from './keys/appKeyPair';

/** Makes this phone the one that the prepared cards have paired with. */
export async function becomeKnownApp(): Promise<void> {
  const { appId, appPrivateKey, appPublicKey } = knownApp;
  await storeAppKeyFlow({ appPrivKey: appPrivateKey, appPubKey: appPublicKey });
  initCardService(async () => ({ publicKey: appPublicKey, privateKey: appPrivateKey }));
  await asyncStore.setItem(APP_ID_ENTRY, appId);
  await asyncStore.setItem('SEPubKey', simulatedSEPublicKey);
}

/** Lays a card with the known wallet on the table, whose button is pressed whenever it asks. */
export function putWillingCard() {
  const card = cardsAround.add('Uvo', { main: walletRegisters });
  card.screen.autoConfirm = true;
  return card;
}
