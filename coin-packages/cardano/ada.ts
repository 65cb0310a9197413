/*
 * Derives Cardano addresses from an account key, and has the card sign transactions and messages.
 * The account key is read from the card once; after that, addresses and the public keys of
 * witnesses follow without it. For a transaction, the card gets one entry per signing key, and its
 * signatures are paired with those keys by position. The body is then generated from the same
 * transaction, account key and type as the arguments.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { type Transport, tx } from 'card-sdk';
import { getPublicKeyByPath } from 'card-sdk/coin/publicKey';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { signAllOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { toBaseAddress } from './address';
import { getArguments, getMessageArgument, getScript, type MessageRequest, pathOf } from './arguments';
import { derivePublicKey, Role } from './keys';
import { type CardanoTransaction, genTxBody, TxTypes, toSigned } from './transaction';

export { TxTypes };

/**
 * Only the payment key changes with the index. The stake key stays at 0, so all addresses of an
 * account share their rewards.
 */
export const addressOf = (accountKey: string, index: number, network?: number): string =>
  toBaseAddress(
    derivePublicKey(accountKey, Role.Payment, index),
    derivePublicKey(accountKey, Role.Stake, 0),
    network,
  );

/** Has a Uvo or Ro card sign for Cardano. */
export default class ADA {
  /** Public key and chain code: every address follows from them. */
  getAccountKey(transport: Transport, appPrivateKey: AppPrivateKey, appId: string): Promise<string> {
    return getPublicKeyByPath(transport, appId, appPrivateKey, pathOf());
  }

  async getAddress(transport: Transport, appPrivateKey: AppPrivateKey, appId: string, addressIndex: number) {
    return addressOf(await this.getAccountKey(transport, appPrivateKey, appId), addressIndex);
  }

  /** Resolves to the signed transaction in hex. */
  async signTransaction(
    data: SignTxData & { transaction: CardanoTransaction; txType: TxTypes; accountKey: string },
  ): Promise<string> {
    const { transaction, txType, accountKey } = data;
    // No network is passed on, so the addresses in the transaction must be those of the mainnet:
    // `addr_test` is refused.
    const entries = getArguments(transaction, accountKey, txType);
    const signatures = await signAllOnCard(data, {
      script: getScript(txType, transaction),
      items: entries.map(({ path, fields }) => ({ path, fields })),
      signatureType: tx.SignatureType.DER,
    });
    const witnesses = entries.map(({ vkey }, at) => ({
      vkey,
      sig: bytesToHex(signatures[at] as Uint8Array),
    }));
    // Any difference between this body and the arguments above would make the signatures invalid,
    // so both must get the same values.
    return toSigned(genTxBody(transaction, accountKey, txType), witnesses);
  }

  /** Resolves to the signature of the message in its CIP-8 form. */
  async signMessage(data: SignTxData & Omit<MessageRequest, 'addrIndex'>): Promise<Uint8Array> {
    // A message has a single signer: the key at the given role and index.
    const [signature] = await signAllOnCard(data, {
      script: getScript(TxTypes.Message),
      items: [{ path: pathOf(data.rolePath, data.addressIndex), fields: getMessageArgument(data) }],
      signatureType: tx.SignatureType.DER,
    });
    return signature as Uint8Array;
  }
}
