/** A card emulator for emulated phones, which have no NFC. */
import { CardType, type Transport } from 'card-sdk';
import { TransportError } from 'card-sdk/error';
import { Config } from '@/platform/config/config';
import { deviceFacts } from '@/platform/device';
import { lazy } from '@/utils/singleton';
import { messageOf } from '@/utils/texts';
import type { TransportSource } from '../services/commandManager';
import { HttpTransport, JCVM_BASE_URL } from './httpTransport';

/** For developers. Released builds don't have it. */
const IS_WANTED = process.env.EXPO_PUBLIC_CARD_EMULATOR === 'true';

export const isJcvmEnabled = (): boolean => IS_WANTED && Config.isTestingEnabled() && deviceFacts.isEmulated;

export function createJcvmTransportSource(baseUrl = JCVM_BASE_URL): TransportSource {
  const http = new HttpTransport(baseUrl, CardType.Ro);
  const transport: Transport = {
    cardType: http.cardType,
    request: (command, data) =>
      http.request(command, data).catch(error => {
        throw new TransportError(
          'jcvm',
          `jcvm request to ${baseUrl} failed, is jcvm running? ${messageOf(error)}`,
        );
      }),
  };
  return { getTransport: () => transport };
}

export const getJcvmTransportSource = lazy(createJcvmTransportSource);

/** Resolves when the last session ends, on any screen. */
let lastSession: Promise<void> = Promise.resolve();

/** Runs the action when all earlier sessions have ended. */
export function runJcvmSession(work: () => Promise<void>): Promise<void> {
  const session = lastSession.then(() => {
    // The emulator may have been restarted with other firmware.
    getJcvmTransportSource().getTransport().seVersion = undefined;
    return work();
  });
  lastSession = session.catch(() => {});
  return session;
}
