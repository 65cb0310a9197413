/**
 * How every card package signs. A card loads a script of its maker, gets what the script is to sign, and gives the
 * signatures away once its user agrees. Whatever it signs begins with the path of the key: it is put there here, and
 * nowhere else. The Tron package shows how a chain uses it.
 */
import { CardType, coin, setting, type Transport, tx, utils } from 'card-sdk';
import type { ECDSACoin } from 'card-sdk/coin/ecdsaCoin';
import type { SignatureForms, SignatureType } from 'card-sdk/tx/signatureForms';
import { numberField } from './argument';
import type { SignTxData } from './signTxData';

/** One thing that a chain has signed. A package is a table of them. */
export interface Kind<T> {
  /** With the maker's signature behind it. */
  script: string;
  /** What follows the key's path, in order: each made by a builder of `argument.ts`, which refuses what doesn't fit. */
  fields(content: T, publicKey: string): string[];
  /** What is too long for these, and follows in segments. */
  longData?(content: T): string;
  /** The first Uvo firmware that knows this. */
  uvoVersion?: number;
}

export interface CardKey {
  /** As `utils.getPath` and `utils.getFullPath` write it. */
  path: string;
  publicKey: string;
}

/** The key of an address of a secp256k1 chain (BIP-44), read from the card. */
export async function readAddressKey(ofCoin: ECDSACoin, request: SignTxData): Promise<CardKey> {
  const { transport, appPrivateKey, appId, addressIndex } = request;
  return {
    path: await utils.getPath(ofCoin.coinType, addressIndex),
    publicKey: await ofCoin.getPublicKey(transport, appPrivateKey, appId, addressIndex),
  };
}

/** The key of any path: that of an Ed25519 chain, for instance. */
export async function readKeyAt(request: SignTxData, path: string): Promise<CardKey> {
  const { transport, appId, appPrivateKey } = request;
  return { path, publicKey: await coin.getPublicKeyByPath(transport, appId, appPrivateKey, path) };
}

export interface OneSignature<T, S extends SignatureType> {
  kind: Kind<T>;
  content: T;
  /** Asked after the firmware's version and before anything else. */
  readKey: () => Promise<CardKey>;
  signatureType: S;
}

export async function signOnCard<T, S extends SignatureType>(
  request: SignTxData,
  { kind, content, readKey, signatureType }: OneSignature<T, S>,
): Promise<{ signature: SignatureForms[S]; publicKey: string }> {
  const { transport, appId, appPrivateKey, confirmCB, authorizedCB } = request;
  const { sendScript, executeScript, executeSegmentScript } = tx.command;
  await requireUvoVersion(transport, kind.uvoVersion);
  const { path, publicKey } = await readKey();
  const argument = withPath(path, kind.fields(content, publicKey));
  const longData = kind.longData?.(content);
  const steps: (() => Promise<string | true>)[] = [() => sendScript(transport, kind.script)];
  const giveArgument = () => executeScript(transport, appId, appPrivateKey, argument);
  let last = giveArgument;
  if (longData !== undefined) {
    steps.push(giveArgument);
    last = () => executeSegmentScript(transport, appId, appPrivateKey, longData);
  }
  const sign = tx.flow.getSingleSignatureFromQuendalionV2<S>;
  return { signature: await sign(transport, steps, last, signatureType, confirmCB, authorizedCB), publicKey };
}

/** One of several things that are signed together: an input of a transaction, for instance. */
export interface Item {
  path: string;
  fields: string[];
  /** The command that takes it; `executeScript` if none is named. */
  send?: typeof tx.command.executeScript;
}

export interface ManySignatures<S extends SignatureType> {
  script: string;
  uvoVersion?: number;
  /** What all items have in common, if the script wants that first. It names no key. */
  common?: string[];
  items: Item[];
  signatureType: S;
}

/** As many signatures as there are items, in their order, with one approval for all. */
export async function signAllOnCard<S extends SignatureType>(
  { transport, appId, appPrivateKey, confirmCB, authorizedCB }: SignTxData,
  { script, uvoVersion, common, items, signatureType }: ManySignatures<S>,
): Promise<SignatureForms[S][]> {
  const { sendScript, executeScript } = tx.command;
  await requireUvoVersion(transport, uvoVersion);
  const steps: (() => Promise<unknown>)[] = [() => sendScript(transport, script)];
  if (common) steps.push(() => executeScript(transport, appId, appPrivateKey, common.join('')));
  const actions = items.map(({ path, fields, send = executeScript }) => {
    const argument = withPath(path, fields);
    return () => send(transport, appId, appPrivateKey, argument);
  });
  const sign = tx.flow.getSignaturesFromQuendalionV2<S>;
  return sign(transport, steps, actions, signatureType, confirmCB, authorizedCB);
}

/** The path with its length in front, then the fields. */
const withPath = (path: string, fields: string[]): string =>
  [numberField(path.length / 2, 1, 'path length'), path, ...fields].join('');

/** Only firmware of the Uvo card is ever too old for a kind; newer kinds of Ro cards run no scripts. */
async function requireUvoVersion(transport: Transport, minimum: number | undefined): Promise<void> {
  if (minimum && transport.cardType === CardType.Uvo) await setting.auth.versionCheck(transport, minimum);
}
