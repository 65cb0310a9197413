/*
 * Builds a legacy Ethereum transaction from hexadecimal fields, has the card sign it and returns
 * it serialized. One transaction object goes through all steps: its unsigned form is the card's
 * only field after the path, its hash helps to find the recovery value, and the signature is set
 * on it last. The account's public key and chain code can be read separately.
 */
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/etc/scripts.table';
import { toRecoverable } from '../engine/recoverable';
import { readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { unsignedHex } from '../ethereum/evmCoin';
import { buildLegacy } from '../ethereum/transaction';

/** 61', the index of Ethereum Classic (SLIP-44). */
export const COIN_TYPE = '8000003d';

/**
 * Goes into the signed transaction, while `COIN_TYPE` goes into the key's path. Both are 61
 * (0x3d), but they are separate numbers.
 */
const CHAIN_ID = 61;

/** Numbers are hexadecimal, without "0x". */
export interface EtcSigningData extends Pick<SignTxData, 'confirmCB' | 'authorizedCB'> {
  nonce: string;
  gasPrice: string;
  gasLimit: string;
  to: string;
  /** In wei. */
  value: string;
}

/**
 * "5208" gives 21000 and empty text gives 0. Text that already has "0x" throws, as the prefix
 * would be doubled.
 */
const quantity = (hex: string) => BigInt(`0x${hex || 0}`);

/** Has a Uvo or Ro card sign payments on Ethereum Classic. Its calls take their arguments in an order of their own. */
export default class ETC {
  readonly #coin = new coin.ECDSACoin(COIN_TYPE);

  /**
   * Takes the app ID before the key, the reverse of the call inside and of `signTransaction`.
   */
  async getAccountPubKeyAndChainCode(transport: Transport, appId: string, appPrivateKey: AppPrivateKey) {
    const key = await this.#coin.getAccountPubKeyAndChainCode(transport, appPrivateKey, appId);
    return { accPublicKey: key.accountPublicKey, accChainCode: key.accountChainCode };
  }

  /** Resolves to the signed transaction in hex. */
  async signTransaction(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    addressIndex: number,
    { nonce, gasPrice, gasLimit, to, value, confirmCB, authorizedCB }: EtcSigningData,
  ): Promise<string> {
    const request = { transport, appPrivateKey, appId, addressIndex, confirmCB, authorizedCB };
    const transaction = buildLegacy({
      chainId: CHAIN_ID,
      nonce: quantity(nonce),
      gasPrice: quantity(gasPrice),
      gasLimit: quantity(gasLimit),
      to,
      value: quantity(value),
    });
    const { signature, publicKey } = await signOnCard(request, {
      kind: { script: scripts.TRANSFER, fields: () => [unsignedHex(transaction)] },
      content: undefined,
      readKey: () => readAddressKey(this.#coin, request),
      signatureType: tx.SignatureType.Canonical,
    });
    // The card returns only r and s. This throws if they don't recover the card's key, so such a
    // transaction is never serialized. The signature must be set before `serialized` is read.
    transaction.signature = toRecoverable(transaction.unsignedHash, signature, publicKey);
    return transaction.serialized;
  }
}
