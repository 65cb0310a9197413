import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/icon/scripts.table';
import { toRecoverable } from '../engine/recoverable';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { attachSignature, digestOf, generateHashKey, type IcxTransfer, pubKeyToAddress } from './transaction';

/** 74', the index of ICON (SLIP-44). */
export const COIN_TYPE = '8000004a';

/** The card reads amount and recipient out of the very text that it hashes. */
const transfer: Kind<IcxTransfer> = {
  script: scripts.TRANSFER,
  fields: content => [bytesToHex(utf8ToBytes(generateHashKey(content)))],
};

/** Has a Uvo or Ro card sign transfers of ICX. */
export default class ICX extends coin.ECDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return pubKeyToAddress(await this.getPublicKey(transport, appPrivateKey, appId, addressIndex));
  }

  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return pubKeyToAddress(this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex));
  }

  /** Takes the transfer as JSON, and resolves to the same JSON with its signature. */
  async signTransaction(data: SignTxData & { transaction: string }): Promise<IcxTransfer> {
    const content: IcxTransfer = JSON.parse(data.transaction);
    const { signature, publicKey } = await signOnCard(data, {
      kind: transfer,
      content,
      readKey: () => readAddressKey(this, data),
      signatureType: tx.SignatureType.Canonical,
    });
    const { yParity } = toRecoverable(digestOf(content), signature, publicKey);
    return attachSignature(content, { ...signature, recovery: yParity });
  }
}
