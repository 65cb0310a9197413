export * as execute from './apdu/execute';
export * as ota from './ota';
