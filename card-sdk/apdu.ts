export * as execute from './apdu/execute';
