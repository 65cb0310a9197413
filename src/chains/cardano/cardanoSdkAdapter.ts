/*
 * Signs Cardano payments and messages on a card, and derives addresses from the account key that
 * the card hands out. A request is first measured against the card's limits; then the account key
 * is read and matched with the sender's address, and only after that is the card asked to sign. A
 * message's signature is wrapped with the public key here, while a transaction is returned as the
 * card's SDK delivers it.
 */
import { getTransportByCardId } from 'card/registry';
import ADA from 'coin-packages/cardano/ada';
import { hasRoomForChange } from 'coin-packages/cardano/arguments';
import { Role } from 'coin-packages/cardano/keys';
import { CoinType } from '@/coins/coinType.table';
import { MassTooLargeError } from '@/coins/transactionErrors';
import type { QDFlowType } from '@/utils/cardId';
import { createSignTxData, requireAppIdAndPrivateKey } from '../wallet/cardCoins';
import { TooLongForCardError } from '../wallet/errors';
import { BaseHardwareSdkAdapter } from '../wallet/hardwareSdkAdapter';
import { buildCardanoBaseAddress, fromExtendedKey, toExtendedKey } from './account';
import { AdaDataType, type AdaRawData, type AdaSignRequest, MOST_INPUTS_ON_CARD } from './adaRawData';
import { buildTransaction, findSigner, getCardanoTxType } from './cardanoSigning';
import { computeChangeAssets, resolveSentToken } from './changeAssets';
import { createCip8SigningPayload, SignedMessageResult } from './cip8';

/**
 * Tells two limits apart by their errors: too many inputs, or too many tokens in the change.
 * Exactly `MOST_INPUTS_ON_CARD` inputs still pass. The lists come from the estimate, so without
 * one there are no inputs to count.
 */
function requireRoomOnCard(rawData: AdaRawData): void {
  const { selectedUtxos = [], changeLovelace = '0' } = rawData.fee ?? {};
  if (selectedUtxos.length > MOST_INPUTS_ON_CARD)
    throw new MassTooLargeError(`requireRoomOnCard >>> ${selectedUtxos.length} inputs`);
  const assets = computeChangeAssets(selectedUtxos, resolveSentToken(rawData, 'requireRoomOnCard'));
  if (!hasRoomForChange({ amount: changeLovelace, assets }))
    throw new TooLongForCardError(`requireRoomOnCard >>> ${assets.length} tokens in the change`);
}

/** Signs for Cardano on the Uvo and Ro cards. */
export class CardanoSdkAdapter extends BaseHardwareSdkAdapter<ADA> {
  constructor(flow: QDFlowType) {
    super(CoinType.ADA, flow, new ADA());
  }

  /**
   * Asks the card each time; the key isn't stored in this class.
   */
  async #readAccountKey(): Promise<string> {
    const { appPrivKey, appId } = await requireAppIdAndPrivateKey();
    return this.sdkUvo.getAccountKey(getTransportByCardId(this.cardId), appPrivKey, appId);
  }

  override async getExtendedKey(): Promise<string> {
    return toExtendedKey(await this.#readAccountKey());
  }

  override async getAddressByExtendedKey({ extendedKey, index }: { extendedKey: string; index: number }) {
    return buildCardanoBaseAddress(fromExtendedKey(extendedKey), index);
  }

  override async getAddressBySeed(index: number): Promise<string> {
    return buildCardanoBaseAddress(await this.#readAccountKey(), index);
  }

  override validate(rawData: AdaRawData): void {
    // `signData` repeats this check, so it also holds for a caller that skips validation.
    requireRoomOnCard(rawData);
  }

  /** Resolves to the signed transaction in hex, or to a signed message. */
  async signData({ rawData, ...callbacks }: AdaSignRequest): Promise<string> {
    requireRoomOnCard(rawData);
    const accountKey = await this.#readAccountKey();
    // Stops here if the account key doesn't lead to `fromAddress`, as with the card of another
    // wallet, before any signature is requested.
    const { addressIndex, publicKey } = findSigner(rawData, accountKey);
    const request = await createSignTxData(addressIndex, { ...callbacks, cardId: this.cardId });
    if (rawData.dataType === AdaDataType.message) {
      const { signingMessage: message = '', fromAddress } = rawData;
      const signature = await this.sdkUvo.signMessage({
        ...request,
        rolePath: Role.Payment,
        receiveAddress: fromAddress,
        message,
      });
      // The card received the plain message and the address. The payload built here wraps its
      // signature, so both have to use the same two values.
      const { toCoseSign1 } = createCip8SigningPayload(fromAddress, message);
      return new SignedMessageResult(publicKey, toCoseSign1(signature)).stringify();
    }
    const transaction = await buildTransaction(rawData, addressIndex);
    const txType = getCardanoTxType(rawData);
    return this.sdkUvo.signTransaction({ ...request, transaction, txType, accountKey });
  }
}
