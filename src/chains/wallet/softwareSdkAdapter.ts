import type { HDKey } from '@scure/bip32';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { BaseSdkAdapter } from './sdkAdapter';
import { openMasterKey, requireSoftwareAccount } from './softwareAccounts';

/** Signs with the phone's own keys. Each is derived when it is needed, and lives for as long as one call takes. */
export abstract class BaseSoftwareSdkAdapter extends BaseSdkAdapter {
  protected async getMnemonic(): Promise<string> {
    const mnemonic = await SecureKeychainManager.getGenericMnemonic();
    if (!mnemonic) throw new Error('BaseSoftwareSdkAdapter.getMnemonic >>> there is no software wallet');
    return mnemonic;
  }

  /** A secp256k1 node (BIP-32). */
  protected async getNodeFromPath(path: string): Promise<HDKey> {
    return (await openMasterKey(await this.getMnemonic())).derive(path);
  }

  /** The account's path. */
  getPath(): string {
    return requireSoftwareAccount(this.mainCoinType).path;
  }

  override async getExtendedKey(): Promise<string> {
    return (await this.getNodeFromPath(this.getPath())).publicExtendedKey;
  }

  override async getAddressByExtendedKey({
    extendedKey,
    index,
  }: {
    extendedKey: string;
    index: number;
  }): Promise<string> {
    return requireSoftwareAccount(this.mainCoinType).deriveAddress(extendedKey, index);
  }
}
