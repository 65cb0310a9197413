/*
 * Turns a prepared TON request into a signed message with a card. Whether the request carries a
 * sender's token account in its fee decides between a coin and a token transfer, both for the dry
 * run in validation and for signing. One path hands the mapped transaction to the card package;
 * the Ro path signs the message hash with an opened key and falls back to the first path if it
 * gets none. The sequence number is taken from the fee, so it must be current before signing
 * starts.
 */
import { parseAddress } from 'coin-packages/ton/address';
import { hashOf } from 'coin-packages/ton/cells';
import TON, { pathOf } from 'coin-packages/ton/ton';
import {
  checkTokenTransfer,
  checkTransferTransaction,
  MemoTooLongError,
  requireTransferTokenTransaction,
  requireTransferTransaction,
  toWalletTransfer,
} from 'coin-packages/ton/transaction';
import { toSignable, toSigned, toTonAddress, type WalletTransfer } from 'coin-packages/ton/wallet';
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { createSignTxData, onlyFor } from '../wallet/cardCoins';
import { CardSeedSdkAdapter } from '../wallet/cardSeedSdkAdapter';
import { AddressNotOnCardError, MemoNotTakenError } from '../wallet/errors';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import type { TonRawData, TonSignRequest } from './tonRawData';
import { getTonAddress, TonSdkTxMapper } from './tonTxMapper';

const NAME = 'TonSdkAdapter';

/** Signs for TON on the Uvo and Ro cards. Earlier releases stored some addresses in their bounceable form. */
export class TonSdkAdapter extends CardSeedSdkAdapter<TON> {
  constructor(flow: QDFlowType) {
    super(CoinType.TON, flow, new TON());
  }

  override validate(rawData: TonRawData): void {
    // Only workchain 0 passes: -1, the masterchain, is truthy and is refused.
    if (parseAddress(rawData.toAddress).workchain) throw new AddressNotOnCardError();
    try {
      // The result is dropped; only the checks on the way matter here.
      toTransfer(rawData);
    } catch (error) {
      // Other errors are reported elsewhere.
      if (error instanceof MemoTooLongError) throw new MemoNotTakenError();
    }
  }

  /** Resolves to the signed message in base 64. */
  async signData({ rawData, ...callbacks }: TonSignRequest): Promise<string> {
    const index = ObjectUtils.checkNotNil(rawData.index, `${NAME}.signData >>> invalid index`);
    const { transferTokenInfo } = ObjectUtils.checkNotNil(rawData.fee, `${NAME}.signData >>> invalid fee`);
    // The sender is converted to the non-bounceable form, as a stored bounceable one is a
    // different string for the same account.
    const own = {
      ...callbacks,
      cardId: this.cardId,
      ...onlyFor(getTonAddress(rawData.fromAddress), toTonAddress),
    };
    const request = await createSignTxData(index, own);
    if (!transferTokenInfo)
      return this.sdkUvo.signTransaction({
        ...request,
        transaction: TonSdkTxMapper.mapTransferTransaction(rawData),
      });
    const transaction = TonSdkTxMapper.mapTransferTokenTransaction(
      rawData,
      transferTokenInfo.fromTokenAccount,
    );
    return this.sdkUvo.signTransferTokenTransaction({ ...request, transaction });
  }
}

function toTransfer(rawData: TonRawData): WalletTransfer {
  // Without a fee, as may happen during validation, this builds a coin transfer with sequence
  // number 0.
  const { transferTokenInfo } = rawData.fee ?? {};
  if (!transferTokenInfo) {
    const transaction = requireTransferTransaction(TonSdkTxMapper.mapTransferTransaction(rawData));
    checkTransferTransaction(transaction);
    return transaction;
  }
  const { fromTokenAccount } = transferTokenInfo;
  const transaction = requireTransferTokenTransaction(
    TonSdkTxMapper.mapTransferTokenTransaction(rawData, fromTokenAccount),
  );
  checkTokenTransfer(transaction);
  return toWalletTransfer(transaction);
}

/** The same for the Ro card. Its older firmware runs scripts, like the Uvo card. */
export class RoTonSdkAdapter extends TonSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor() {
    super(QDFlowType.QDRFlow);
  }

  override async signData(request: TonSignRequest): Promise<string> {
    const { rawData } = request;
    const path = pathOf(await this.getFromAddressIndex(rawData.fromAddress, rawData.index));
    const sender = { ...request, rawData: { ...rawData, fromAddress: getTonAddress(rawData.fromAddress) } };
    const key = await this.#signer.openKey(sender, path, toTonAddress);
    if (!key) return super.signData(request);
    // Built once, and only after the key is open: each call reads the clock anew and sets the
    // expiry 180 seconds ahead. The hashed and the assembled message must be the same object, or a
    // changed second would invalidate the signature.
    const transfer = toTransfer(rawData);
    return toSigned(key.publicKey, transfer, await key.sign(hashOf(toSignable(transfer))));
  }
}
