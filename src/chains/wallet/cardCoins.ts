/**
 * The bases of the classes that sign with a card's package. Credentials and transport are asked for anew at each call:
 * another card, or a new pairing, counts from the next one on.
 */

import { privKeyAppId } from 'card/keys/appKeyManager';
import { getCurrentTransport } from 'card/registry';
import type { Transport } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { SignTxData } from 'coin-packages/engine/signTxData';
import type { SignRequest } from './rawData';

export interface AppPrivacy {
  appPrivKey: AppPrivateKey;
  appId: string;
}

export interface HdAccountKeys {
  accountPublicKey: string;
  accountChainCode: string;
}

/** The one place where chains ask for what this application proves itself with to a card. */
export async function requireAppIdAndPrivateKey(
  refusal = 'getAppInfos >>> empty appId or appPrivkey',
): Promise<AppPrivacy> {
  const { appPrivKey, appId } = await privKeyAppId();
  if (!appPrivKey || !appId) throw new Error(refusal);
  return { appPrivKey, appId };
}

const requireAppPrivacy = (className: string): Promise<AppPrivacy> =>
  requireAppIdAndPrivateKey(`${className}.getAppPrivacy >>> invalid appPrivKey or appId`);

/** What every signing call of a card package takes, beside what is to be signed. */
export async function createSignTxData(
  addressIndex: number,
  { confirmingCallback, authorizedCallback }: Pick<SignRequest, 'confirmingCallback' | 'authorizedCallback'>,
): Promise<SignTxData> {
  const { appPrivKey, appId } = await requireAppIdAndPrivateKey();
  return {
    transport: getCurrentTransport(),
    appPrivateKey: appPrivKey,
    appId,
    addressIndex,
    confirmCB: confirmingCallback,
    authorizedCB: authorizedCallback,
  };
}

/** What the packages of secp256k1 chains offer. */
export interface ECDSAPackage {
  getAddress(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    addressIndex: number,
  ): Promise<string>;
  getAccountPubKeyAndChainCode(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    purpose?: number,
  ): Promise<HdAccountKeys>;
  getAddressByAccountKey(
    accountPublicKey: string,
    accountChainCode: string,
    addressIndex: number,
  ): string | Promise<string>;
}

export class UvoECDSACoin<Sdk extends ECDSAPackage = ECDSAPackage> {
  constructor(readonly sdk: Sdk) {}

  getAppPrivacy(): Promise<AppPrivacy> {
    return requireAppPrivacy('UvoECDSACoin');
  }

  async getAddress(addressIndex: number): Promise<string> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    return this.sdk.getAddress(getCurrentTransport(), appPrivKey, appId, addressIndex);
  }

  getHdAccountKeys(): Promise<HdAccountKeys> {
    return this.getAccountPubKeyAndChainCode();
  }

  async getAccountPubKeyAndChainCode(purpose?: number): Promise<HdAccountKeys> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    return this.sdk.getAccountPubKeyAndChainCode(getCurrentTransport(), appPrivKey, appId, purpose);
  }

  /** Without the card. */
  async getAddressByAccountKey(
    accountPublicKey: string,
    accountChainCode: string,
    addressIndex: number,
  ): Promise<string> {
    return this.sdk.getAddressByAccountKey(accountPublicKey, accountChainCode, addressIndex);
  }
}

/** What the packages of Ed25519 chains offer. */
export interface EDDSAPackage {
  /** By address index; the Stellar family asks by protocol. */
  getAddress(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    indexOrProtocol: number | string,
  ): Promise<string>;
  getPublicKey(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    authFirst: boolean,
  ): Promise<string>;
}

export class UvoEDDSACoin<Sdk extends EDDSAPackage = EDDSAPackage> {
  constructor(readonly sdk: Sdk) {}

  getAppPrivacy(): Promise<AppPrivacy> {
    return requireAppPrivacy('UvoEDDSACoin');
  }

  /** What names an address to the package. The Stellar coin answers the protocol. */
  protected toAddressArgument(addressIndex: number, _protocol?: string): number | string {
    return addressIndex;
  }

  async getAddress(addressIndex: number, protocol?: string): Promise<string> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    const argument = this.toAddressArgument(addressIndex, protocol);
    return this.sdk.getAddress(getCurrentTransport(), appPrivKey, appId, argument);
  }

  /** The account has no chain code, and its key takes the place of a longer one. */
  async getHdAccountKeys(): Promise<HdAccountKeys> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    const publicKey = await this.sdk.getPublicKey(getCurrentTransport(), appPrivKey, appId, true);
    return { accountPublicKey: publicKey.padStart(66, '0'), accountChainCode: '0'.repeat(64) };
  }
}

/** The base of Ed25519 chains on the M card. */
export class OldEDDSACoin<Sdk = unknown> {
  constructor(readonly sdk: Sdk) {}

  getAppPrivacy(): Promise<AppPrivacy> {
    return requireAppPrivacy('OldEDDSACoin');
  }
}

export const SignUtils = {
  /** For logs: a signing input without its private key. Never throws. */
  printSignData(signData: object, indent?: number): string {
    const { appPrivateKey: _secret, ...rest } = signData as { appPrivateKey?: string };
    try {
      return JSON.stringify(rest, null, indent);
    } catch {
      return String(rest);
    }
  },
};
