export * as client from './wallet/client';
export * as secret from './wallet/secret';
