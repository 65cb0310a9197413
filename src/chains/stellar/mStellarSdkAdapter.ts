/*
 * Reads Stellar addresses from the M card and signs transactions with its keys. Signing goes from
 * the built transaction to the protocol of the sender's key, then compares the card's address with
 * the sender, and only then asks for a signature. The result is an envelope ready to be sent.
 */
import { WrongAccountDigestError } from 'card/errors/cardErrors';
import { getTransportByCardId } from 'card/registry';
import { SignatureType } from 'card-sdk/tx/signatureForms';
import { prepareSEData } from 'card-sdk/tx/signingData';
import { encodeAccountId } from 'coin-packages/stellar/address';
import { signatureBase, toEnvelope } from 'coin-packages/stellar/transaction';
import { PROTOCOL, type Protocol } from 'coin-packages/stellar/xlm';
import { getEd25519PublicKey } from 'qdm-sdk/keys';
import { versionCheck } from 'qdm-sdk/versions';
import type { CoinType } from '@/coins/coinType.table';
import { QDFlowType } from '@/utils/cardId';
import { BaseHardwareSdkAdapter } from '../wallet/hardwareSdkAdapter';
import { signOnMCard } from '../wallet/signOnMCard';
import type { StellarSignRequest } from './stellarRawData';
import { getProtocal } from './stellarSdkAdapter';
import { buildTransaction } from './stellarTransaction';

/** The card's coin code for Stellar, which prefixes key IDs. */
const COIN = '94';
const KEY_ID = `${COIN}00000000`;
/**
 * The key ID is the same for both protocols, so this type tells them apart: 94 for BIP44 and 9410
 * for SLIP0010.
 */
const READ_TYPES = { [PROTOCOL.BIP44]: COIN, [PROTOCOL.SLIP0010]: `${COIN}10` };
/** The minimum secure-element version for Stellar. */
const SINCE = 90;

/** Signs for Stellar and the Kinesis networks on the M card. */
export class MStellarSdkAdapter extends BaseHardwareSdkAdapter<undefined> {
  constructor(mainCoinType: CoinType) {
    super(mainCoinType, QDFlowType.QDMFlow, undefined);
  }

  /**
   * The index is ignored; the address depends on the protocol alone.
   */
  override async getAddressBySeed(_index: number, protocol: Protocol = PROTOCOL.BIP44): Promise<string> {
    const publicKey = await getEd25519PublicKey(getTransportByCardId(this.cardId), COIN, protocol);
    if (!publicKey) throw new Error('MStellarSdkAdapter.getAddressBySeed >>> a key that can’t be read');
    return encodeAccountId(publicKey);
  }

  /** Resolves to the signed envelope. */
  async signData({ rawData, ...callbacks }: StellarSignRequest): Promise<string> {
    // Built first, so that a request that can't become a transaction fails before the card is
    // used.
    const transaction = buildTransaction(rawData);
    const protocol = getProtocal(await this.getFromAddressKeyId(rawData.fromAddress));
    await versionCheck(getTransportByCardId(this.cardId), SINCE);
    // A different card would sign with its own key, and the network would reject that signature
    // for this sender.
    if ((await this.getAddressBySeed(0, protocol)) !== rawData.fromAddress)
      throw new WrongAccountDigestError('The card does not hold the key of the from address');
    const record = prepareSEData(KEY_ID, signatureBase(transaction), READ_TYPES[protocol]);
    const [signature] = await signOnMCard(
      SignatureType.DER,
      ({ sendSigned }) => sendSigned(record),
      callbacks,
    );
    // One record is sent, so the first signature is the only one expected.
    if (!signature) throw new Error('MStellarSdkAdapter.signData >>> the card gave no signature');
    return toEnvelope(transaction, signature);
  }
}
