export * as auth from './setting/auth';
export * as backup from './setting/backup';
export * as card from './setting/card';
