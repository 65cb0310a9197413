export * from './script';
export * from './signedHex';
export * from './token';
export * from './transactionState';
