/**
 * Base classes for signing with a coin package. They fetch credentials and transport for every call, so that a newly
 * connected or paired card is used at once.
 */

import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { privKeyAppId } from 'card/keys/appKeyManager';
import { getCurrentTransport, getTransportByCardId } from 'card/registry';
import type { Transport } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { SignTxData } from 'coin-packages/engine/signTxData';
import { isSameText } from '@/utils/texts';
import type { SignRequest } from './rawData';

export interface AppPrivacy {
  appPrivKey: AppPrivateKey;
  appId: string;
}

export interface HdAccountKeys {
  accountPublicKey: string;
  accountChainCode: string;
}

/** The credentials that a paired card expects. */
export async function requireAppIdAndPrivateKey(
  refusal = 'getAppInfos >>> empty appId or appPrivkey',
): Promise<AppPrivacy> {
  const { appPrivKey, appId } = await privKeyAppId();
  if (!appPrivKey || !appId) throw new Error(refusal);
  return { appPrivKey, appId };
}

const requireAppPrivacy = (className: string): Promise<AppPrivacy> =>
  requireAppIdAndPrivateKey(`${className}.getAppPrivacy >>> invalid appPrivKey or appId`);

export interface CardRequest extends Pick<SignRequest, 'confirmingCallback' | 'authorizedCallback'> {
  /** Whose card signs. Undefined for the one that is in use. */
  cardId: string | undefined;
  /** See `onlyFor`. */
  requireKey?: SignTxData['requireKey'];
}

/** Goes with the callbacks: a card with another wallet signs nothing. */
export const onlyFor = (fromAddress: string, toAddress: (publicKey: string) => string) => ({
  requireKey(publicKey: string) {
    if (!isSameText(toAddress(publicKey), fromAddress))
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
  },
});

/** The fields that every signing call of a coin package takes. */
export async function createSignTxData(
  addressIndex: number,
  { cardId, requireKey, confirmingCallback, authorizedCallback }: CardRequest,
): Promise<SignTxData> {
  const { appPrivKey, appId } = await requireAppIdAndPrivateKey();
  return {
    transport: cardId === undefined ? getCurrentTransport() : getTransportByCardId(cardId),
    appPrivateKey: appPrivKey,
    appId,
    addressIndex,
    requireKey,
    confirmCB: confirmingCallback,
    authorizedCB: authorizedCallback,
  };
}

/** The interface of coin packages for secp256k1 chains. */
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

  async getAddress(addressIndex: number, cardId: string): Promise<string> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    return this.sdk.getAddress(getTransportByCardId(cardId), appPrivKey, appId, addressIndex);
  }

  getHdAccountKeys(cardId: string): Promise<HdAccountKeys> {
    return this.getAccountPubKeyAndChainCode(undefined, cardId);
  }

  async getAccountPubKeyAndChainCode(purpose: number | undefined, cardId: string): Promise<HdAccountKeys> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    return this.sdk.getAccountPubKeyAndChainCode(getTransportByCardId(cardId), appPrivKey, appId, purpose);
  }

  /** Works without the card. */
  async getAddressByAccountKey(
    accountPublicKey: string,
    accountChainCode: string,
    addressIndex: number,
  ): Promise<string> {
    return this.sdk.getAddressByAccountKey(accountPublicKey, accountChainCode, addressIndex);
  }
}

/** The interface of coin packages for Ed25519 chains. */
export interface EDDSAPackage {
  /** Takes the address index; for the Stellar family, the protocol. */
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

  /** The package's argument for an address: its index; for the Stellar family, the protocol. */
  protected toAddressArgument(addressIndex: number, _protocol?: string): number | string {
    return addressIndex;
  }

  async getAddress(addressIndex: number, protocol: string | undefined, cardId: string): Promise<string> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    const argument = this.toAddressArgument(addressIndex, protocol);
    return this.sdk.getAddress(getTransportByCardId(cardId), appPrivKey, appId, argument);
  }

  /** Ed25519 accounts have no chain code: the public key is used in its place. */
  async getHdAccountKeys(cardId: string): Promise<HdAccountKeys> {
    const { appPrivKey, appId } = await this.getAppPrivacy();
    const publicKey = await this.sdk.getPublicKey(getTransportByCardId(cardId), appPrivKey, appId, true);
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

/** For card packages that log what they sign. */
export const SignUtils = {
  /** For logs: a signing input without its private key. Never throws. */
  printSignData(signData: object, indent?: number): string {
    const { appPrivateKey: _secret, transport: _, ...rest } = signData as Partial<SignTxData>;
    try {
      return JSON.stringify(rest, null, indent);
    } catch {
      return String(rest);
    }
  },
};
