import { storeAppKeyFlow } from 'qdm-sdk/appKeys';
import { cardsAround } from 'simulators/card/around';
import { simulatedSEPublicKey } from 'simulators/card/keys';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { asyncStore } from '@/platform/asyncStore';
import { APP_ID_ENTRY } from './keys/appKeyManager';
import { initCardService } from './keys/appKeyPair';
import { NfcManager } from './nfc/nfcManager';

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

/** Lays a Ro card with the known wallet on the phone. */
export function holdCard(state: Partial<CardState> = {}) {
  const card = cardsAround.add('Ro', { main: walletRegisters, ...state });
  cardsAround.hold(card.state.cardId);
  return card;
}

/** One session with the card that is held, as a screen would have it. */
export async function tapCard<T>(action: () => Promise<T>): Promise<T> {
  let outcome: { value: T } | undefined;
  await NfcManager.getInstance().withSession({
    iosTextConnecting: '',
    getIosTextFailed: () => '',
    sessionAction: async () => {
      outcome = { value: await action() };
    },
    onNfcStateChanged: () => {},
  });
  if (!outcome) throw new Error('tapCard >>> the session was cancelled');
  return outcome.value;
}
