import type { CoinType } from '@/coins/coinType.table';
import { mnemonicToSeed } from '@/platform/keyStretching/seed';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { HDKey } from '@/utils/curves/hdKey';
import { delay } from '@/utils/delay';
import { ObjectUtils } from '@/utils/objects';
import { isSameText } from '@/utils/texts';
import { type ChainAccount, deriveAddress } from './chain';
import { deriveEd25519Key } from './ed25519Key';
import { FromAddressMismatchError } from './errors';
import type { RawData } from './rawData';
import { BaseSdkAdapter } from './sdkAdapter';
import { deriveSecp256k1Key } from './secp256k1Key';

/** Takes about a second on a phone, but doesn't block the screen. */
export async function openMasterKey(mnemonic: string): Promise<HDKey> {
  const seed = await mnemonicToSeed(mnemonic);
  await delay(0);
  return HDKey.fromMasterSeed(seed);
}

export interface KeyPair {
  publicKey: Uint8Array;
  privateKey: Uint8Array;
}

/** Signs with the software wallet's keys. They are derived for each call and never kept. */
export abstract class BaseSoftwareSdkAdapter extends BaseSdkAdapter {
  /** Set only while `getAddressesBySeed` runs. */
  #seed: Promise<Uint8Array> | undefined;

  constructor(
    mainCoinType: CoinType,
    private readonly account?: ChainAccount,
  ) {
    super(mainCoinType);
  }

  protected getMnemonic(): Promise<string> {
    return SecureKeychainManager.requireMnemonic();
  }

  /** A secp256k1 node (BIP-32). */
  protected async getNodeFromPath(path: string): Promise<HDKey> {
    return (await openMasterKey(await this.getMnemonic())).derive(path);
  }

  /** An Ed25519 node (SLIP-0010); all levels of the path are hardened. */
  protected async getEd25519KeyFromPath(path: string): Promise<Uint8Array> {
    return deriveEd25519Key(await (this.#seed ?? this.#openSeed()), path);
  }

  #openSeed = async (): Promise<Uint8Array> => mnemonicToSeed(await this.getMnemonic());

  /** The key pair of a request's sender. Throws when the key doesn't belong to the sender's address. */
  protected async openKey(
    { index, fromAddress }: Pick<RawData, 'index' | 'fromAddress'>,
    caller: string,
  ): Promise<KeyPair> {
    const pair = await this.deriveKey(ObjectUtils.checkNotNil(index, `${caller} >>> invalid index`));
    if (!isSameText(this.toAddress(pair.publicKey), fromAddress))
      throw new FromAddressMismatchError(`${caller} >>> key of the index does not match the from address`);
    return pair;
  }

  /** The key of an address: below the account's key (secp256k1), unless the chain has none. */
  protected async deriveKey(index: number): Promise<KeyPair> {
    const { path } = this.#requireAccount();
    const seed = await this.#openSeed();
    await delay(0);
    return deriveSecp256k1Key(seed, `${path}/0/${index}`);
  }

  protected toAddress(publicKey: Uint8Array): string {
    return this.#requireAccount().toAddress(publicKey);
  }

  #requireAccount(): ChainAccount {
    if (this.account) return this.account;
    throw new Error(`BaseSoftwareSdkAdapter >>> no account key for coinType=${this.mainCoinType}`);
  }

  /** The account's path. */
  getPath(): string {
    return this.#requireAccount().path;
  }

  override async getExtendedKey(): Promise<string> {
    return this.account ? (await this.getNodeFromPath(this.getPath())).publicExtendedKey : '';
  }

  override async getAddressByExtendedKey({
    extendedKey,
    index,
  }: {
    extendedKey: string;
    index: number;
  }): Promise<string> {
    return deriveAddress(this.#requireAccount(), extendedKey, index);
  }

  override async getAddressBySeed(index: number): Promise<string> {
    return this.getAddressByExtendedKey({ extendedKey: await this.getExtendedKey(), index });
  }

  /** Deriving the seed takes about a second on a phone, so it is done once for all addresses. */
  override async getAddressesBySeed(indexes: readonly number[]): Promise<string[]> {
    this.#seed = this.#openSeed();
    // Chains with an account key don't wait for it.
    this.#seed.catch(() => {});
    try {
      return await super.getAddressesBySeed(indexes);
    } finally {
      this.#seed = undefined;
    }
  }
}
