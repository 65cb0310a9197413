/** The platform's own authentication prompt. */
import { biometrics } from '@/platform/biometrics';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { promptTexts } from '../biometricManager';

const CANCEL_CODES = new Set(['USER_CANCEL', 'SYSTEM_CANCEL', 'USER_CANCELED', 'SYSTEM_CANCELED']);

/** If biometrics can't be checked, they count as missing. */
const askPhone = async (fact: 'isSensorAvailable' | 'isSensorRefused'): Promise<boolean> => {
  try {
    return (await biometrics.getFacts())[fact];
  } catch {
    return false;
  }
};

export const isSupported = () => askPhone('isSensorAvailable');
/** Whether there is a sensor that this application may not use. */
export const isSensorRefused = () => askPhone('isSensorRefused');

/** Whether the phone has a screen lock of any kind. */
export async function isDeviceSecure(): Promise<boolean> {
  try {
    const { isDeviceSecure: isSecure, isSensorAvailable } = await biometrics.getFacts();
    return isSecure ?? isSensorAvailable;
  } catch (error) {
    SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller: 'isDeviceSecure' });
    return false;
  }
}

export const authenticate = () => promptAuthentication({ allowDeviceCredentials: false });
export const authenticateWithDeviceCredentials = () => promptAuthentication({ allowDeviceCredentials: true });

async function promptAuthentication(options: { allowDeviceCredentials: boolean }): Promise<true> {
  const result = await biometrics.prompt(promptTexts(), options);
  if (result.success) return true;
  throw Object.assign(new Error(result.error || 'Biometric authentication failed.'), {
    code: result.code ?? 'AUTHENTICATION_FAILED',
  });
}

const codeOf = (error: unknown) => String((error as { code?: string } | undefined)?.code ?? 'NO_CODE');

/** False if the prompt was cancelled, or if another one was already open. */
export const hasRefused = (error: unknown): boolean =>
  ![...CANCEL_CODES, 'APP_CANCEL'].includes(codeOf(error));

export function reportAuthenticationErrorUnlessCanceled(error: unknown, caller: string): void {
  const errorCode = codeOf(error);
  if (CANCEL_CODES.has(errorCode)) return;
  SentryWrapper.reportError(error, { domain: SentryDomain.AppCore, caller, tags: { errorCode } });
}
