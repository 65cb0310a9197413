import { SDKError } from '../error';
import { powerOff } from '../mcu/control';
import { CardType, type Transport } from '../transport/transport';
import {
  decryptSignatureFromSE,
  formatSignature,
  type SignatureForms,
  type SignatureType,
} from './signatureForms';
import { clearTransaction, finishPrepare, getSignatureKey, getTxDetail } from './transactionState';

export { prepareSEData } from './signingData';

/** Sends card commands. If it runs a script, it resolves to the script's output. */
type Step<T = unknown> = () => Promise<T>;
type Callback = () => void;

async function inOrder<T>(steps: Step<T>[]): Promise<T[]> {
  const results: T[] = [];
  for (const step of steps) results.push(await step());
  return results;
}

/**
 * Finishes a transaction. Returns a function that converts the card's outputs to signatures. Ro cards return them
 * unencrypted; Uvo cards return the key for them once the user has approved.
 */
async function conclude<T extends SignatureType>(
  transport: Transport,
  signatureType: T,
  confirmCB: Callback | undefined,
  authorizedCB: Callback | undefined,
  unknownCard: () => SDKError,
): Promise<(output: string) => SignatureForms[T]> {
  confirmCB?.();
  if (transport.cardType === CardType.Ro) return output => formatSignature(output, signatureType);
  if (transport.cardType !== CardType.Uvo) throw unknownCard();
  await finishPrepare(transport);
  await getTxDetail(transport);
  const key = await getSignatureKey(transport);
  authorizedCB?.();
  await clearTransaction(transport);
  await powerOff(transport);
  return output => decryptSignatureFromSE(output, key, signatureType);
}

/** Returns one signature. `preActions` load the script, and `action` runs it. */
export async function getSingleSignatureFromQuendalionV2<T extends SignatureType>(
  transport: Transport,
  preActions: Step[] | undefined,
  action: Step<string>,
  signatureType: T,
  confirmCB?: Callback,
  authorizedCB?: Callback,
): Promise<SignatureForms[T]> {
  await inOrder(preActions ?? []);
  const output = await action();
  const unknownCard = () => new SDKError('getSingleSignatureFromQuendalionV2', 'Not suppotrd card type.');
  const toSignature = await conclude(transport, signatureType, confirmCB, authorizedCB, unknownCard);
  return toSignature(output);
}

/**
 * Returns one signature for each action, such as for the inputs of a transaction. The user approves all of them at
 * once.
 */
export async function getSignaturesFromQuendalionV2<T extends SignatureType>(
  transport: Transport,
  preActions: Step[] | undefined,
  actions: Step<string>[],
  signatureType: T,
  confirmCB?: Callback,
  authorizedCB?: Callback,
): Promise<SignatureForms[T][]> {
  await inOrder(preActions ?? []);
  const outputs = await inOrder(actions);
  const message = `Not suppotrd card type. cardType=${transport.cardType}`;
  const unknownCard = () => new SDKError('getSignaturesFromQuendalionV2', message);
  const toSignature = await conclude(transport, signatureType, confirmCB, authorizedCB, unknownCard);
  return outputs.map(toSignature);
}
