export * as auth from './setting/auth';
