import { bytesToHex } from '@noble/hashes/utils.js';
import { coin, type Transport, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/stellar/scripts.table';
import { type Kind, readKeyAt, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { encodeAccountId } from './address';
import { type StellarTransaction, signatureBase, toEnvelope } from './transaction';

/** 148', the index of Stellar (SLIP-44). */
export const COIN_TYPE = '80000094';

/** Stellar, and the networks of Kinesis gold and silver, which are copies of it. */
export const COIN_SPECIES = { XLM: 'XLM', KAU: 'KAU', KAG: 'KAG' } as const;

/** How the key of an address is derived: a wallet of this family has one address for each way. */
export const PROTOCOL = { BIP44: 'BIP44', SLIP0010: 'SLIP0010' } as const;
export type Protocol = keyof typeof PROTOCOL;

const PATH_TYPES = { [PROTOCOL.BIP44]: PathType.BIP32EDDSA, [PROTOCOL.SLIP0010]: PathType.SLIP0010 };

export const pathOf = (protocol: Protocol): string =>
  utils.getFullPath({ pathType: PATH_TYPES[protocol], pathString: "44'/148'/0'" });

/** The card reads the network, amount, recipient and memo out of the very bytes that it hashes. */
const transfer: Kind<StellarTransaction> = {
  script: scripts.TRANSFER,
  fields: transaction => [bytesToHex(signatureBase(transaction))],
};

/** Has a Uvo or Ro card sign for Stellar and Kinesis. */
export default class XLM extends coin.EDDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, protocol: Protocol) {
    return encodeAccountId(
      await this.getPublicKey(transport, appPrivateKey, appId, protocol === PROTOCOL.SLIP0010),
    );
  }

  /** Resolves to the signed envelope. */
  async signTransaction(
    data: SignTxData & { transaction: StellarTransaction; protocol: Protocol },
  ): Promise<string> {
    const { transaction, protocol } = data;
    const key = await readKeyAt(data, pathOf(protocol));
    if (encodeAccountId(key.publicKey) !== transaction.source)
      throw new Error('The card has another account');
    const { signature } = await signOnCard(data, {
      kind: transfer,
      content: transaction,
      readKey: async () => key,
      signatureType: tx.SignatureType.DER,
    });
    return toEnvelope(transaction, signature);
  }
}
