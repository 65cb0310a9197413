import { SDKError } from '../error';

/** The settings of the maker's firmware service. */
export interface OtaService {
  /** Scheme and host, without a path. */
  url: string;
  /** Verifies the service's commands. Without it, updates are impossible. */
  verificationKey?: string | undefined;
  /** Allows test builds to use a service without TLS. */
  isTesting?: boolean | undefined;
}

let service: OtaService = { url: '' };

/** Called once, at start-up. */
export function setOtaService(settings: OtaService): void {
  service = settings;
}

export function getVerificationKey(): string {
  if (!service.verificationKey) {
    throw new SDKError('getVerificationKey', 'This build has no key to check the firmware service with');
  }
  return service.verificationKey;
}

/** Commands from this service run on the secure element, so the connection must be secure. */
export function serviceUrl(path: string): string {
  if (!service.url.startsWith('https://') && !service.isTesting) {
    throw new SDKError('serviceUrl', 'The firmware service needs an HTTPS address');
  }
  // Throws without a key, so that no update starts that couldn't be verified.
  getVerificationKey();
  return service.url + path;
}
