import { SDKError } from '../error';

/** The settings of the maker's firmware service. */
export interface OtaService {
  /** Scheme and host, without a path. */
  url: string;
  /** Verifies the service's commands, if the maker has given one. */
  verificationKey?: string | undefined;
  /** In milliseconds since 1970. The service refuses requests that are dated wrongly, as by a phone whose clock is wrong. */
  now?: (() => number) | undefined;
  /** Allows test builds to use a service without TLS. */
  isTesting?: boolean | undefined;
}

let service: OtaService = { url: '' };

/** Called once, at start-up. */
export function setOtaService(settings: OtaService): void {
  service = settings;
}

export const serviceNow = (): number => service.now?.() ?? Date.now();

/** Undefined if the responses are taken as they come: the connection is secure, and cards check what they install. */
export const getVerificationKey = (): string | undefined => service.verificationKey;

/** Commands from this service run on the secure element, so the connection must be secure. */
export function serviceUrl(path: string): string {
  if (!service.url.startsWith('https://') && !service.isTesting) {
    throw new SDKError('serviceUrl', 'The firmware service needs an HTTPS address');
  }
  return service.url + path;
}
