import { setOtaService } from 'card-sdk/ota/serviceUrl';
import { storeAppKeyFlow } from 'qdm-sdk/appKeys';
import { cardsAround } from 'simulators/card/around';
import { createFirmwareService, fetchFrom } from 'simulators/card/firmwareService';
import { simulatedOtaVerificationKey, simulatedSEPublicKey } from 'simulators/card/keys';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import type { CardState } from 'simulators/card/state';
import { vi } from 'vitest';
import { asyncStore } from '@/platform/asyncStore';
import type { ExecuteCardCommands } from './connection/cardSessions';
import { APP_ID_ENTRY } from './keys/appKeyManager';
import { initCardService } from './keys/appKeyPair';
import { NfcManager } from './nfc/nfcManager';
import { NfcSessions } from './nfc/nfcSessions';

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

/** One tap as a screen has it, with all that is looked at before the action runs. */
export const executeTap: ExecuteCardCommands = (action, options) =>
  new NfcSessions(() => {}).execute(action, options);

/** The maker's firmware service answers from now on. */
export function answerForFirmwareService(): void {
  setOtaService({ url: 'https://firmware.example', verificationKey: simulatedOtaVerificationKey });
  vi.stubGlobal('fetch', fetchFrom(createFirmwareService()));
}
