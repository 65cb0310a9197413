export * as encryption from './crypto/encryption';
