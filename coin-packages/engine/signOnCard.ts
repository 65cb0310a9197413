/**
 * How all coin packages sign. The card loads a script that its maker has signed, gets the script's argument, and returns the
 * signatures once its user approves. Each argument begins with the key's path, which is added here and nowhere else. See the
 * Tron package for an example.
 */
import { CardType, coin, setting, type Transport, tx, utils } from 'card-sdk';
import type { ECDSACoin } from 'card-sdk/coin/ecdsaCoin';
import type { SignatureForms, SignatureType } from 'card-sdk/tx/signatureForms';
import { numberField } from './argument';
import type { SignTxData } from './signTxData';

/** For content that soon expires: only made once the card has its script. */
type LateFields = () => Promise<string[]>;

/** A kind of transaction or message. Each package has a table of them. */
export interface Kind<T> {
  /** Followed by the maker's signature. */
  script: string;
  /** The argument's fields after the key's path. Create them with the builders of `argument.ts`. */
  fields(content: T, publicKey: string): string[] | LateFields;
  /** Data that are too long for the argument, and are sent in segments. */
  longData?(content: T): string;
  /** The minimum Uvo firmware. */
  uvoVersion?: number;
}

export interface CardKey {
  /** In the format of `utils.getPath` and `utils.getFullPath`. */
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

/** Reads the key of any path, for Ed25519 chains for example. */
export async function readKeyAt(request: SignTxData, path: string): Promise<CardKey> {
  const { transport, appId, appPrivateKey } = request;
  return { path, publicKey: await coin.getPublicKeyByPath(transport, appId, appPrivateKey, path) };
}

export interface OneSignature<T, S extends SignatureType> {
  kind: Kind<T>;
  content: T;
  /** Called right after the firmware check. */
  readKey: () => Promise<CardKey>;
  signatureType: S;
}

export async function signOnCard<T, S extends SignatureType>(
  request: SignTxData,
  { kind, content, readKey, signatureType }: OneSignature<T, S>,
): Promise<{ signature: SignatureForms[S]; publicKey: string }> {
  const { transport, appId, appPrivateKey, requireKey, confirmCB, authorizedCB } = request;
  const { sendScript, executeScript, executeSegmentScript } = tx.command;
  await requireUvoVersion(transport, kind.uvoVersion);
  const { path, publicKey } = await readKey();
  requireKey?.(publicKey);
  const getArgument = prepareArgument(path, kind.fields(content, publicKey));
  const longData = kind.longData?.(content);
  const steps: (() => Promise<string | true>)[] = [() => sendScript(transport, kind.script)];
  const giveArgument = async () => executeScript(transport, appId, appPrivateKey, await getArgument());
  let last = giveArgument;
  if (longData !== undefined) {
    steps.push(giveArgument);
    last = () => executeSegmentScript(transport, appId, appPrivateKey, longData);
  }
  const sign = tx.flow.getSingleSignatureFromQuendalionV2<S>;
  return { signature: await sign(transport, steps, last, signatureType, confirmCB, authorizedCB), publicKey };
}

/** One of several parts that are signed together, such as the inputs of a transaction. */
export interface Item {
  path: string;
  fields: string[] | LateFields;
  /** The command that sends it; `executeScript` by default. */
  send?: typeof tx.command.executeScript;
}

export interface ManySignatures<S extends SignatureType> {
  script: string;
  uvoVersion?: number;
  /** Data that all items share, for scripts that expect them first. Has no path. */
  common?: string[];
  items: Item[];
  signatureType: S;
}

/** One signature for each item, in the same order, with a single approval. */
export async function signAllOnCard<S extends SignatureType>(
  { transport, appId, appPrivateKey, confirmCB, authorizedCB }: SignTxData,
  { script, uvoVersion, common, items, signatureType }: ManySignatures<S>,
): Promise<SignatureForms[S][]> {
  const { sendScript, executeScript } = tx.command;
  await requireUvoVersion(transport, uvoVersion);
  const steps: (() => Promise<unknown>)[] = [() => sendScript(transport, script)];
  if (common) steps.push(() => executeScript(transport, appId, appPrivateKey, common.join('')));
  const actions = items.map(({ path, fields, send = executeScript }) => {
    const getArgument = prepareArgument(path, fields);
    return async () => send(transport, appId, appPrivateKey, await getArgument());
  });
  const sign = tx.flow.getSignaturesFromQuendalionV2<S>;
  return sign(transport, steps, actions, signatureType, confirmCB, authorizedCB);
}

/** What can't be sent fails here, before the card hears of it, unless it is late. */
function prepareArgument(path: string, fields: string[] | LateFields): () => Promise<string> {
  if (typeof fields === 'function') return async () => withPath(path, await fields());
  const argument = withPath(path, fields);
  return async () => argument;
}

/** The path with its length in front, then the fields. */
const withPath = (path: string, fields: string[]): string =>
  [numberField(path.length / 2, 1, 'path length'), path, ...fields].join('');

/** Only the Uvo card needs this check: newer Ro firmware doesn't run scripts. */
export async function requireUvoVersion(transport: Transport, minimum: number | undefined): Promise<void> {
  if (minimum && transport.cardType === CardType.Uvo) await setting.auth.versionCheck(transport, minimum);
}
