/**
 * The runs by which a card signs. It loads a script of its maker, gets what the script is to sign, and gives the
 * signatures away once its user agrees.
 */
import { CardType, setting, type Transport, tx } from 'card-sdk';
import type { SignatureForms, SignatureType } from 'card-sdk/tx/signatureForms';
import type { SignTxData } from './signTxData';

export interface ScriptRun<T extends SignatureType> {
  /** With the maker's signature behind it. */
  script: string;
  argument: string;
  /** What is too long for the argument, and follows in segments. */
  longData?: string | undefined;
  signatureType: T;
}

export function signOnCard<T extends SignatureType>(
  { transport, appId, appPrivateKey, confirmCB, authorizedCB }: SignTxData,
  { script, argument, longData, signatureType }: ScriptRun<T>,
): Promise<SignatureForms[T]> {
  const { sendScript, executeScript, executeSegmentScript } = tx.command;
  const load = () => sendScript(transport, script);
  const giveArgument = () => executeScript(transport, appId, appPrivateKey, argument);
  const sign = tx.flow.getSingleSignatureFromQuendalionV2<T>;
  if (longData === undefined) {
    return sign(transport, [load], giveArgument, signatureType, confirmCB, authorizedCB);
  }
  const giveData = () => executeSegmentScript(transport, appId, appPrivateKey, longData);
  return sign(transport, [load, giveArgument], giveData, signatureType, confirmCB, authorizedCB);
}

export interface ManySignaturesRun<T extends SignatureType> {
  /** With the maker's signature behind it. */
  script: string;
  /** What all signatures have in common, if the script wants that first. */
  argument?: string | undefined;
  /** Each gives the card one thing to sign, and resolves to what the card made of it. */
  items: (() => Promise<string>)[];
  signatureType: T;
}

/** As many signatures as there are items, with one approval for all: the inputs of a transaction, for instance. */
export function signAllOnCard<T extends SignatureType>(
  { transport, appId, appPrivateKey, confirmCB, authorizedCB }: SignTxData,
  { script, argument, items, signatureType }: ManySignaturesRun<T>,
): Promise<SignatureForms[T][]> {
  const { sendScript, executeScript } = tx.command;
  const preparation: (() => Promise<unknown>)[] = [() => sendScript(transport, script)];
  if (argument) preparation.push(() => executeScript(transport, appId, appPrivateKey, argument));
  const sign = tx.flow.getSignaturesFromQuendalionV2<T>;
  return sign(transport, preparation, items, signatureType, confirmCB, authorizedCB);
}

/** Only firmware of the Uvo card is ever too old for a kind of signature; newer kinds of Ro cards run no scripts. */
export async function requireUvoVersion(transport: Transport, minimum: number): Promise<void> {
  if (transport.cardType === CardType.Uvo) await setting.auth.versionCheck(transport, minimum);
}
