/*
 * Gets Tezos keys and addresses from a card and turns operations into signed hex. The sign methods
 * only name their kind and hand over to `sign`, which describes one operation twice: as bytes for
 * the network and as fields for the card. Both must stand for the same bytes, because the card's
 * signature is appended to the first. The path style given to the constructor decides where keys
 * are looked up, for addresses as well as for signing.
 */
import { coin, type Transport, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { scripts } from 'maker-data/tezos/scripts.table';
import { readKeyAt, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { pubKeyHexToStr, pubKeyToAddress } from './names';
import { forge, getSubmitTransaction, type Operation, type OperationKind, toFields } from './operation';

/** 1729', the index of Tezos (SLIP-44). */
export const COIN_TYPE = '800006c1';

/** How keys are derived: as Tezos wallets do, or one account for all indices. */
export const PATH_STYLE = { XTZ: 'XTZ', QDT: 'QDT' } as const;
type PathStyle = keyof typeof PATH_STYLE;

/**
 * All four levels are hardened, since SLIP-10 defines no other derivation for Ed25519. The index
 * is the third level: 2 gives 44'/1729'/2'/0'.
 */
export const getXtzPath = (addressIndex: number): string =>
  utils.getFullPath({ pathType: PathType.SLIP0010, pathString: `44'/1729'/${addressIndex}'/0'` });

/**
 * Chosen by kind and not by the network's tag: Delegation and Undelegation share a tag, but each
 * has its own script.
 */
const SCRIPTS: Record<OperationKind, string> = {
  Transaction: scripts.TRANSACTION,
  Reveal: scripts.REVEAL,
  Origination: scripts.ORIGINATION,
  Delegation: scripts.DELEGATION,
  Undelegation: scripts.UNDELEGATION,
  Smart: scripts.SMART,
  Token: scripts.TOKEN,
};

type Sign<K extends OperationKind> = (data: SignTxData, operation: Operation<K>) => Promise<string>;

/** Has a Uvo or Ro card sign for Tezos. Whatever signs resolves to the whole operation in hex, ready for the network. */
export default class XTZ extends coin.EDDSACoin {
  constructor(private readonly pathStyle: PathStyle = PATH_STYLE.XTZ) {
    super(COIN_TYPE);
  }

  /**
   * The index counts only in the XTZ style; the other branch ignores it.
   */
  getPublicKeyByPathType = (
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    addressIndex = 0,
  ): Promise<string> =>
    this.pathStyle === PATH_STYLE.XTZ
      ? coin.getPublicKeyByPath(transport, appId, appPrivateKey, getXtzPath(addressIndex))
      : this.getPublicKey(transport, appPrivateKey, appId, true);

  /**
   * Gives the key itself as text ("edpk..."), without hashing it. `getAddress` is what hashes.
   */
  getPublicKeyHash = async (...key: Parameters<XTZ['getPublicKeyByPathType']>): Promise<string> =>
    pubKeyHexToStr(await this.getPublicKeyByPathType(...key));

  getAddress = async (...key: Parameters<XTZ['getPublicKeyByPathType']>): Promise<string> =>
    pubKeyToAddress(await this.getPublicKeyByPathType(...key));

  signTransaction: Sign<'Transaction'> = (...request) => this.sign('Transaction', ...request);
  signReveal: Sign<'Reveal'> = (...request) => this.sign('Reveal', ...request);
  signOrigination: Sign<'Origination'> = (...request) => this.sign('Origination', ...request);
  signDelegation: Sign<'Delegation'> = (...request) => this.sign('Delegation', ...request);
  signUndelegation: Sign<'Undelegation'> = (...request) => this.sign('Undelegation', ...request);
  signSmartContract: Sign<'Smart'> = (...request) => this.sign('Smart', ...request);
  signTokenTransfer: Sign<'Token'> = (...request) => this.sign('Token', ...request);

  async sign<K extends OperationKind>(kind: K, data: SignTxData, operation: Operation<K>): Promise<string> {
    // Comes before the card is asked to sign, so a malformed address or a negative number throws
    // first.
    const forged = forge(kind, operation);
    // Must lead to the key behind `operation.source`, which is forged just as the caller gave it.
    const path =
      this.pathStyle === PATH_STYLE.XTZ
        ? getXtzPath(data.addressIndex)
        : await utils.getPath(COIN_TYPE, data.addressIndex);
    const { signature } = await signOnCard(data, {
      kind: { script: SCRIPTS[kind], fields: () => toFields(kind, operation) },
      content: operation,
      readKey: () => readKeyAt(data, path),
      signatureType: tx.SignatureType.DER,
    });
    return getSubmitTransaction(forged, signature);
  }
}
