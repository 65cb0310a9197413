export * from './extendedKey';
export * from './secureRecovery';
export * from './seed';
