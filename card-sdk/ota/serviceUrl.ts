import { SDKError } from '../error';

/** The maker's firmware service, as the build's settings have it. */
export interface OtaService {
  /** Scheme and host, without a path. */
  url: string;
  /** Checks the commands that it sends. Without a key there are no updates. */
  verificationKey?: string | undefined;
  /** Lets a build for testing reach a service without TLS. */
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

/** What comes from there runs on the secure element: nobody may change it on its way. */
export function serviceUrl(path: string): string {
  if (!service.url.startsWith('https://') && !service.isTesting) {
    throw new SDKError('serviceUrl', 'The firmware service needs an HTTPS address');
  }
  // An update that can't be checked must not begin.
  getVerificationKey();
  return service.url + path;
}
