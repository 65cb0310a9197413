import type { CoinType } from '@/coins/coinType.table';

/** The token's contract has frozen this address. */
export class AddressBlacklistedError extends Error {
  override readonly name = 'AddressBlacklistedError';

  constructor(
    /** The token's name or symbol, if it has one. */
    readonly tokenName?: string,
  ) {
    super(`The address is blacklisted by ${tokenName ?? 'the token'}.`);
  }
}

/** The key at the request's address index doesn't belong to its sender address. */
export class FromAddressMismatchError extends Error {
  override readonly name = 'FromAddressMismatchError';
}

/** On some chains (XRP Ledger, Stellar), a recipient needs a trust line before it can receive a token. */
export class RecipientCantHoldTokenError extends Error {
  override readonly name = 'RecipientCantHoldTokenError';
}

/** An exchange's shared deposit address, which rejects payments without a tag or memo. */
export class RecipientNeedsMemoError extends Error {
  override readonly name = 'RecipientNeedsMemoError';
}

/** The memo is too long for the card or the network, or has characters that they don't support. */
export class MemoNotTakenError extends Error {
  override readonly name = 'MemoNotTakenError';
}

/** Somebody entered the address of a token account; the owner's wallet address is needed. */
export class WalletAddressRequiredError extends Error {
  override readonly name = 'WalletAddressRequiredError';
}

/** Outputs with tokens must hold a minimum of the chain's coin too (Cardano). */
export class TokenChangeReserveNotEnoughError extends Error {
  override readonly name = 'TokenChangeReserveNotEnoughError';

  constructor(
    message: string,
    /** The amount needed to send a token, or the highest amount of the coin that can be sent. In coin units. */
    readonly amount: string,
    readonly coinType: CoinType,
  ) {
    super(message);
  }
}

/** The request is for another network than the selected one. */
export class OtherNetworkError extends Error {
  override readonly name = 'OtherNetworkError';

  constructor(readonly chainId: string) {
    super(`The request is for the network ${chainId}.`);
  }
}

/**
 * An earlier payment from this address went through while this one was open. The person was told that only one of the two
 * can.
 */
export class EarlierSentError extends Error {
  override readonly name = 'EarlierSentError';
}

/** The data to sign differ from what the request says about them. */
export class OtherRequestError extends Error {
  override readonly name = 'OtherRequestError';

  constructor(difference: string) {
    super(`The request has another ${difference} than it says.`);
  }
}

/** Somebody else would get control over the signer's accounts, and the confirmation doesn't show it. */
export class GivesRightsError extends Error {
  override readonly name = 'GivesRightsError';
}

/** The request can't be decoded, so it can't be shown either. */
export class UnreadableRequestError extends Error {
  override readonly name = 'UnreadableRequestError';
}

/** The request is beyond what this card can sign. */
export class CardLimitError extends Error {
  override readonly name: string = 'CardLimitError';
}

/** The card has no room for the recipient's kind of address. */
export class AddressNotOnCardError extends CardLimitError {
  override readonly name = 'AddressNotOnCardError';
}

/** The data are too long for the card. */
export class TooLongForCardError extends CardLimitError {
  override readonly name = 'TooLongForCardError';
}

/** The card needs newer firmware to sign it. */
export class CardTooOldError extends CardLimitError {
  override readonly name = 'CardTooOldError';
}

/** The network didn't respond with what a transaction needs (nonce, block hash), so nothing was signed. */
export class NetworkSilentError extends Error {
  override readonly name = 'NetworkSilentError';
}

/** The signed bytes differ from what the person has confirmed. They are never broadcast. */
export class SignedOtherwiseError extends Error {
  override readonly name = 'SignedOtherwiseError';
}

/** Why a network has rejected a transaction. */
export type RefusalReason =
  /** The sender's balance is too low. */
  | 'funds'
  /** Nonce too low: another transaction with this nonce is in a block, or this very one. */
  | 'placeTaken'
  /** Already known: the network has this very transaction. */
  | 'known'
  /** Signed with a nonce that another transaction has used since: it has to be signed again. */
  | 'outdated'
  /** An earlier payment with the same nonce, whose response had got lost, was mined. */
  | 'earlierSent'
  /** Expired: it has to be signed again. */
  | 'expired'
  /** Expired, and only the site that asks for it can make a new one. */
  | 'requestEnded'
  /** The price that it pays has run out, so this phone doesn't send it. */
  | 'priceOver'
  /** It registers a stake key that is registered already: it has to be signed again without that. */
  | 'registered'
  /** It is in a block, but failed there. The fee is gone. */
  | 'failed'
  /** Replacement underpriced: a pending transaction with this nonce pays as much or more. */
  | 'placeWaiting'
  /** It spends the change of earlier payments, too many of which aren't in a block yet. */
  | 'chainWaiting'
  /** The fee is less than nodes take: the person has chosen it, or the network has become more expensive since. */
  | 'fee'
  /** The stake is smaller than the network's minimum. */
  | 'tooSmall'
  | 'other';

/** The network has rejected the transaction. Broadcasting it again won't help. */
export class TransactionRefusedError extends Error {
  override readonly name = 'TransactionRefusedError';

  constructor(
    message: string,
    readonly reason: RefusalReason,
    /** The earlier payment that was sent instead. */
    readonly earlierTxId?: string,
  ) {
    super(message);
  }
}

/** A Solana transaction expires half a minute after the block whose hash it carries. */
export class SolanaBlockhashExpiredError extends TransactionRefusedError {
  constructor(message: string) {
    super(message, 'expired');
  }
}
