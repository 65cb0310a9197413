/*
 * Gets TON addresses from a card's key and turns transfers of coins or tokens into signed
 * messages. Both sign methods fill in defaults, check the limits and then call `#sign`. There the
 * card's fields come from `content` and the final message from `signed`, so both must derive from
 * the same completed transaction.
 */
import { coin, type Transport, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/ton/scripts.table';
import { type Kind, readKeyAt, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import {
  checkTokenTransfer,
  checkTransferTransaction,
  type FullTokenTransfer,
  type FullTransfer,
  requireTransferTokenTransaction,
  requireTransferTransaction,
  type TonTokenTransfer,
  type TonTransfer,
  tokenTransferFields,
  toWalletTransfer,
  transferFields,
} from './transaction';
import { toSigned, toTonAddress, type WalletTransfer } from './wallet';

/** 607', the index of TON (SLIP-44). */
export const COIN_TYPE = '8000025f';

export const pathOf = (addressIndex: number): string =>
  utils.getFullPath({ pathType: PathType.SLIP0010, pathString: `44'/607'/${addressIndex}'` });

const transfer: Kind<FullTransfer> = { script: scripts.TRANSFER, fields: transferFields };
const tokenTransfer: Kind<FullTokenTransfer> = { script: scripts.JETTON, fields: tokenTransferFields };

/** Has a Uvo or Ro card sign for TON. */
export default class TON extends coin.EDDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return toTonAddress(await coin.getPublicKeyByPath(transport, appId, appPrivateKey, pathOf(addressIndex)));
  }

  /** Like the method below, resolves to the signed message in base 64. */
  async signTransaction(data: SignTxData & { transaction: TonTransfer }): Promise<string> {
    // Done once only: a missing or zero expiry becomes the current time plus 60 seconds, and a
    // second call could give another value than the one signed.
    const transaction = requireTransferTransaction(data.transaction);
    checkTransferTransaction(transaction);
    return this.#sign(data, transfer, transaction, transaction);
  }

  async signTransferTokenTransaction(data: SignTxData & { transaction: TonTokenTransfer }): Promise<string> {
    // For a token in the maker's table, its symbol, decimals and signature replace the caller's.
    const transaction = requireTransferTokenTransaction(data.transaction);
    // Amounts take room from the memo: with two of 4 bytes each, 127 - 84 - 8 leaves 35 bytes for
    // it.
    checkTokenTransfer(transaction);
    return this.#sign(data, tokenTransfer, transaction, toWalletTransfer(transaction));
  }

  async #sign<T>(data: SignTxData, kind: Kind<T>, content: T, signed: WalletTransfer): Promise<string> {
    const { signature, publicKey } = await signOnCard(data, {
      kind,
      content,
      // The same path as in `getAddress`, so the address shown belongs to the key that signs.
      readKey: () => readKeyAt(data, pathOf(data.addressIndex)),
      signatureType: tx.SignatureType.DER,
    });
    return toSigned(publicKey, signed, signature);
  }
}
