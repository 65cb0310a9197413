import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { genTxBody, hashBody, toSigned } from 'coin-packages/cardano/transaction';
import { CoinType } from '@/coins/coinType.table';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import {
  ACCOUNT_PATH,
  buildCardanoBaseAddress,
  deriveStakePublicKeyHex,
  fromExtendedKey,
  requiresStakeKeyWitness,
  toExtendedKey,
} from './account';
import { AdaDataType, type AdaSignRequest } from './adaRawData';
import { deriveCardanoKey, signWithCardanoKey, toAccountKey } from './bip32Ed25519';
import { buildTransaction, findSigner, getCardanoTxType } from './cardanoSigning';
import { createCip8SigningPayload, SignedMessageResult } from './cip8';

/** Signs for Cardano with the phone's own keys. */
export class SoftwareCardanoSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor() {
    super(CoinType.ADA);
  }

  override getPath = (): string => ACCOUNT_PATH;

  #derive = async (path: string) => deriveCardanoKey(await this.getMnemonic(), path);

  override async getExtendedKey(): Promise<string> {
    return toExtendedKey(toAccountKey(await this.#derive(ACCOUNT_PATH)));
  }

  override async getAddressByExtendedKey({ extendedKey, index }: { extendedKey: string; index: number }) {
    return buildCardanoBaseAddress(fromExtendedKey(extendedKey), index);
  }

  /** Resolves to the signed transaction in hex, or to a signed message. */
  async signData({ rawData }: AdaSignRequest): Promise<string> {
    const accountKey = fromExtendedKey(await this.getExtendedKey());
    const { addressIndex, publicKey } = findSigner(rawData, accountKey);
    const key = await this.#derive(`${ACCOUNT_PATH}/0/${addressIndex}`);
    if (rawData.dataType === AdaDataType.message) {
      const { sigStructure, toCoseSign1 } = createCip8SigningPayload(
        rawData.fromAddress,
        rawData.signingMessage ?? '',
      );
      return new SignedMessageResult(
        publicKey,
        toCoseSign1(signWithCardanoKey(key, sigStructure)),
      ).stringify();
    }
    const transaction = await buildTransaction(rawData, addressIndex);
    const body = genTxBody(transaction, accountKey, getCardanoTxType(rawData));
    const digest = hexToBytes(hashBody(body));
    const witnesses = [{ vkey: publicKey, sig: bytesToHex(signWithCardanoKey(key, digest)) }];
    if (requiresStakeKeyWitness(rawData.dataType)) {
      const sig = bytesToHex(signWithCardanoKey(await this.#derive(`${ACCOUNT_PATH}/2/0`), digest));
      witnesses.push({ vkey: deriveStakePublicKeyHex(accountKey), sig });
    }
    return toSigned(body, witnesses);
  }
}
