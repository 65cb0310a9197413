import { requireLibrary } from './loadLibrary';

/** Of the errors that WalletConnect has published. */
export enum SdkErrorKey {
  USER_REJECTED = 'USER_REJECTED',
  USER_DISCONNECTED = 'USER_DISCONNECTED',
}

/** Answers to applications. The library has to be there. */
export const WalletKitUtils = {
  formatJsonRpcResult: <T>(id: number, result: T) => ({ id, jsonrpc: '2.0', result }),

  formatJsonRpcError: (id: number, key: SdkErrorKey, message?: string) => ({
    id,
    jsonrpc: '2.0',
    error: WalletKitUtils.getSdkError(key, message),
  }),

  getSdkError: (key: SdkErrorKey, message?: string) => requireLibrary().getSdkError(key, message),
};
