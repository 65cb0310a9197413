/*
 * Derives addresses of Polkadot or Kusama from secp256k1 keys and turns a call into a signed
 * extrinsic. The species given to the constructor fixes both the coin type and the address number,
 * so an instance serves one network. To sign, toSignable encodes the call, kindOf picks the card's
 * script for it, and signOnCard returns signature and key. These become r, s and parity, which
 * toSigned builds into the extrinsic.
 */
import { coin, type Transport, tx } from 'card-sdk';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/polkadot/scripts.table';
import { toRecoverable } from '../engine/recoverable';
import { type Kind, readAddressKey, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { pubKeyToAddress } from './address';
import { type CallName, type DotTransaction, isLong, toSignable } from './transaction';

export { payeeType } from './transaction';

export const COIN_SPECIES = { DOT: 'DOR', KSM: 'KSM' } as const;

/** 354' and 434' (SLIP-44). */
export const COIN_TYPE = { DOT: '80000162', KSM: '800001b2' } as const;

/** The networks' numbers in addresses. */
export const DOT_ADDRESS_TYPE = { DOT: 0, KSM: 2 } as const;

/**
 * Nominate is left out because its script depends on the payload's length. With a small nonce and
 * no tip, asset or metadata hash, five targets make 247 bytes, and six make 280, which is over the
 * 256 that are hashed once.
 */
const SCRIPTS: Readonly<Record<Exclude<CallName, 'Nominate'>, string>> = {
  Transfer: scripts.TRANSFER,
  Bond: scripts.BOND,
  BondExtra: scripts.BOND_EXTRA,
  Unbond: scripts.UNBOND,
  WithdrawUnbonded: scripts.WITHDRAW,
  Chill: scripts.CHILL,
};

/** The card reads all that it shows out of the very bytes that it hashes. */
const kindOf = (call: CallName, payload: string): Kind<string> => ({
  script:
    call !== 'Nominate'
      ? SCRIPTS[call]
      : isLong(payload)
        ? scripts.NOMINATE_DOUBLE_HASH
        : scripts.NOMINATE_SINGLE_HASH,
  fields: content => [content],
});

/** Has a Uvo or Ro card sign for Polkadot or Kusama. */
export default class DOT extends coin.ECDSACoin {
  readonly addressType: number;

  constructor(species: string = COIN_SPECIES.DOT) {
    // Any species other than KSM, not just DOR, means Polkadot.
    const network = species === COIN_SPECIES.KSM ? 'KSM' : 'DOT';
    super(COIN_TYPE[network]);
    this.addressType = DOT_ADDRESS_TYPE[network];
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    const publicKey = await this.getPublicKey(transport, appPrivateKey, appId, addressIndex);
    return pubKeyToAddress(publicKey, this.addressType);
  }

  /**
   * Needs no transport: the address follows from the account's key and chain code.
   */
  getAddressByAccountKey(accountPublicKey: string, chainCode: string, addressIndex: number): string {
    return pubKeyToAddress(
      this.getAddressPublicKey(accountPublicKey, chainCode, addressIndex),
      this.addressType,
    );
  }

  /** Resolves to the signed extrinsic in hex. */
  async signCall(data: SignTxData & { transaction: DotTransaction; call: CallName }): Promise<string> {
    const { transaction, call } = data;
    const { payload, digest, toSigned } = toSignable(call, transaction);
    const { signature, publicKey } = await signOnCard(data, {
      kind: kindOf(call, payload),
      content: payload,
      readKey: () => readAddressKey(this, data),
      signatureType: tx.SignatureType.Canonical,
    });
    // The digest belongs to the same payload that went to the card; with another one, the parity
    // in the signature's last byte would not lead to the signer's key.
    return toSigned(toRecoverable(digest, signature, publicKey));
  }
}
