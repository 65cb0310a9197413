import { requireLibrary } from './loadLibrary';

/** Error codes from the WalletConnect specification. */
export enum SdkErrorKey {
  USER_REJECTED = 'USER_REJECTED',
  USER_DISCONNECTED = 'USER_DISCONNECTED',
}

/** Builds responses for apps. The library must be loaded. */
export const WalletKitUtils = {
  formatJsonRpcResult: <T>(id: number, result: T) => ({ id, jsonrpc: '2.0', result }),

  formatJsonRpcError: (id: number, key: SdkErrorKey, message?: string) => ({
    id,
    jsonrpc: '2.0',
    error: WalletKitUtils.getSdkError(key, message),
  }),

  getSdkError: (key: SdkErrorKey, message?: string) => requireLibrary().getSdkError(key, message),
};
