import { pickSigned, type TypedData } from 'coin-packages/ethereum/typedData';
import { attempt } from './contractCalls';

/** EIP-3009: whoever has such a signature can transfer the tokens. */
export const AUTHORIZATIONS: readonly string[] = ['TransferWithAuthorization', 'ReceiveWithAuthorization'];

/** Whom signed typed data pay, and the contract of the token. Undefined if they are no such payment. */
export const readAuthorization = (data: string): { recipient: string; token: string } | undefined =>
  attempt(() => {
    const { primaryType, domain, message } = pickSigned(JSON.parse(data) as TypedData);
    if (!AUTHORIZATIONS.includes(primaryType)) throw new Error(`${primaryType} pays nobody`);
    return { recipient: String(message.to), token: String(domain.verifyingContract) };
  });
