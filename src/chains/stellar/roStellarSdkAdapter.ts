import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { encodeAccountId } from 'coin-packages/stellar/address';
import { hashOf, toEnvelope } from 'coin-packages/stellar/transaction';
import { pathOf } from 'coin-packages/stellar/xlm';
import type { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { RoEd25519Signer } from '../wallet/ro/roEd25519Signer';
import { getRoAppCredentials } from '../wallet/ro/roSigner';
import type { StellarSignRequest } from './stellarRawData';
import { getProtocal, StellarSdkAdapter } from './stellarSdkAdapter';
import { buildTransaction } from './stellarTransaction';

export class RoStellarAccountMismatchError extends Error {
  override readonly name = 'RoStellarAccountMismatchError';
}

/** For Stellar and Kinesis on the card that is held to the phone. Its older firmware runs scripts, as the Uvo card does. */
export class RoStellarSdkAdapter extends StellarSdkAdapter {
  readonly #signer = new RoEd25519Signer();

  constructor(mainCoinType: CoinType) {
    super(mainCoinType, QDFlowType.QDRFlow);
  }

  override async signData(request: StellarSignRequest): Promise<string> {
    const { rawData, confirmingCallback } = request;
    const { fromAddress } = rawData;
    const transaction = buildTransaction(rawData);
    const credentials = await getRoAppCredentials();
    if (!(await this.#signer.isSigningOnlyFirmware(credentials))) return super.signData(request);
    const path = pathOf(getProtocal(await this.getFromAddressKeyId(fromAddress)));
    const account = encodeAccountId(await this.#signer.getPublicKey(credentials, path));
    if (account !== fromAddress)
      throw new RoStellarAccountMismatchError(
        `RoStellarTxBuilder >> public key address ${account} does not match ${fromAddress}`,
      );
    const signature = await this.#signer.signEd25519(credentials, path, bytesToHex(hashOf(transaction)));
    confirmingCallback?.();
    return toEnvelope(transaction, hexToBytes(signature));
  }
}
