/*
 * Signs payments of the Bitcoin family on the Ro card and returns them in hex. Both adapters find
 * the address index, build the payment with toPayment and hand signPayment a callback that has the
 * card sign the digests. One converts the signatures to DER. The taproot one first compares the
 * card's key with the sender's address, and leaves signing to its base class unless the firmware
 * can sign digests directly.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { coin } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import { toDer } from 'card-sdk/tx/signatureForms';
import { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { requireAccount } from '../chains';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { RoSchnorrSigner } from '../wallet/ro/roSchnorrSigner';
import { getRoAppCredentials } from '../wallet/ro/roSigner';
import { BitcoinSdkAdapter } from './bitcoinSdkAdapter';
import type { BtcSignRequest } from './btcRawData';
import { toPayment } from './payment';
import { requireUtxoCoin } from './utxoCoins';

/** Signs for the Bitcoin family on the Ro card, except for taproot. */
export class RoBtcSdkAdapter extends RoAccountSdkAdapter {
  constructor(mainCoinType: CoinType) {
    super(mainCoinType, requireAccount(mainCoinType));
  }

  /** Resolves to the signed transaction in hex. */
  async signData(request: BtcSignRequest): Promise<string> {
    const { rawData } = request;
    const index = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const payment = toPayment(rawData, index);
    const { bitcoin } = await import('coin-packages/utxo/library');
    const { publicKey, sign } = await this.openKey(request);
    const { chain } = requireUtxoCoin(this.mainCoinType);
    // The card's side works in hex. The signatures have to stay in the order of the digests,
    // because signPayment matches them to the inputs by position.
    return bitcoin.signPayment(chain, payment, hexToBytes(publicKey), async digests =>
      (await sign(digests.map(bytesToHex))).map(toDer),
    );
  }
}

/** Taproot needs Schnorr signatures. Older firmware can only create them in a script. */
export class RoBtcTaprootSdkAdapter extends BitcoinSdkAdapter {
  readonly #signer: RoSchnorrSigner;

  constructor() {
    super(CoinType.BTC86, QDFlowType.QDRFlow);
    const { chain } = requireUtxoCoin(CoinType.BTC86);
    this.#signer = new RoSchnorrSigner(new coin.ECDSACoin(chain.coinType), PathType.BIP340);
  }

  override async signData(request: BtcSignRequest): Promise<string> {
    const { rawData, ...callbacks } = request;
    const credentials = await getRoAppCredentials();
    const addressIndex = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const { chain, purpose } = requireUtxoCoin(CoinType.BTC86);
    const publicKey = hexToBytes(await this.#signer.getPublicKey(credentials, addressIndex, purpose));
    // This comes before the choice of the signing path, so it covers the base class's way too. A
    // wrong card is noticed before anything is signed.
    if (this.account.toAddress(publicKey) !== rawData.fromAddress)
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
    if (!(await this.#signer.isSigningOnlyFirmware(credentials))) return super.signData(request);
    const { bitcoin } = await import('coin-packages/utxo/library');
    // The key goes in without the taproot tweak, since signPayment applies it for P2TR. A key that
    // is already tweaked would be tweaked twice.
    return bitcoin.signPayment(chain, toPayment(rawData, addressIndex), publicKey, async digests => {
      const requests = digests.map(digest => ({ addressIndex, purpose, digest: bytesToHex(digest) }));
      // Schnorr signatures stay raw at 64 bytes each, so there is no toDer here.
      return (await this.#signer.signSchnorr(credentials, requests, callbacks)).map(hexToBytes);
    });
  }
}
