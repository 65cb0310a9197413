import { bytesToHex } from '@noble/hashes/utils.js';
import { coin, type Transport, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/aptos/scripts.table';
import { type Kind, readKeyAt, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { type AptosTransaction, encodeTransfer, toAptosAddress, toSigned } from './transaction';

/** 637', the index of Aptos (SLIP-44). */
export const COIN_TYPE = '8000027d';

export const pathOf = (addressIndex: number): string =>
  utils.getFullPath({ pathType: PathType.SLIP0010, pathString: `44'/637'/${addressIndex}'/0'/0'` });

/** The card reads amount and recipient out of the very bytes that it signs. */
const transfer: Kind<Uint8Array> = { script: scripts.TRANSFER, fields: raw => [bytesToHex(raw)] };

/** Has a Uvo or Ro card sign for Aptos. */
export default class APTOS extends coin.EDDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return toAptosAddress(
      await coin.getPublicKeyByPath(transport, appId, appPrivateKey, pathOf(addressIndex)),
    );
  }

  /** Resolves to the signed transaction in hex. */
  async signTransaction(data: SignTxData & { transaction: AptosTransaction }): Promise<string> {
    const raw = encodeTransfer(data.transaction);
    const { signature, publicKey } = await signOnCard(data, {
      kind: transfer,
      content: raw,
      readKey: () => readKeyAt(data, pathOf(data.addressIndex)),
      signatureType: tx.SignatureType.DER,
    });
    return toSigned(raw, publicKey, signature);
  }
}
