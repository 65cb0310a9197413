import type { CoinType } from '@/coins/coinType.table';

/** The token's contract refuses to move what this address holds. */
export class AddressBlacklistedError extends Error {
  override readonly name = 'AddressBlacklistedError';

  constructor(
    /** The token's name or symbol, where it says one. */
    readonly tokenName?: string,
  ) {
    super(`The address is blacklisted by ${tokenName ?? 'the token'}.`);
  }
}

/** The key of a request's index is not that of the address that it names. */
export class FromAddressMismatchError extends Error {
  override readonly name = 'FromAddressMismatchError';
}

/** On some chains an account has to allow a token before anybody can send it any. */
export class RecipientCantHoldTokenError extends Error {
  override readonly name = 'RecipientCantHoldTokenError';
}

/** Many people share the recipient's address, and it takes nothing that doesn't say whose it is. */
export class RecipientNeedsMemoError extends Error {
  override readonly name = 'RecipientNeedsMemoError';
}

/** The card or the network has no room for a memo, or no letters. */
export class MemoNotTakenError extends Error {
  override readonly name = 'MemoNotTakenError';
}

/** The address is one that a program has for somebody else's tokens: the owner's own is asked for. */
export class WalletAddressRequiredError extends Error {
  override readonly name = 'WalletAddressRequiredError';
}

/** Tokens never travel or come back alone: the ledger asks for some of the chain's own coin beside them. */
export class TokenChangeReserveNotEnoughError extends Error {
  override readonly name = 'TokenChangeReserveNotEnoughError';

  constructor(
    message: string,
    /** What sending a token takes, or the most of the coin that can be sent; in coin units. */
    readonly amount: string,
    readonly coinType: CoinType,
  ) {
    super(message);
  }
}

/** What is to be signed counts on another network than the one that is selected. */
export class OtherNetworkError extends Error {
  override readonly name = 'OtherNetworkError';

  constructor(readonly chainId: string) {
    super(`The request is for the network ${chainId}.`);
  }
}

/** What would be signed is something else than was asked for. */
export class OtherRequestError extends Error {
  override readonly name = 'OtherRequestError';

  constructor(difference: string) {
    super(`The request has another ${difference} than it says.`);
  }
}

/** Somebody else would get power over the signer's accounts, which nothing in the confirmation says. */
export class GivesRightsError extends Error {
  override readonly name = 'GivesRightsError';
}

/** Nobody could be shown what would be signed. */
export class UnreadableRequestError extends Error {
  override readonly name = 'UnreadableRequestError';
}

/** The card can't sign a request, whoever asks it to. */
export class CardLimitError extends Error {
  override readonly name: string = 'CardLimitError';
}

/** There is more to sign than the card has room for. */
export class TooLongForCardError extends CardLimitError {
  override readonly name = 'TooLongForCardError';
}

/** Newer firmware would sign it. */
export class CardTooOldError extends CardLimitError {
  override readonly name = 'CardTooOldError';

  constructor(readonly minimumVersion: number) {
    super(`Need Card Version ${minimumVersion}`);
  }
}

/** What only the network knows of the next transaction was not to be had, so there was nothing to sign. */
export class NetworkSilentError extends Error {
  override readonly name = 'NetworkSilentError';
}

/** The signed bytes say something else than the sheet did. They go nowhere. */
export class SignedOtherwiseError extends Error {
  override readonly name = 'SignedOtherwiseError';
}

/** Why a network turns a transaction down. */
export type RefusalReason =
  /** The sender has too little. */
  | 'funds'
  /** Its place among the sender's transactions is taken for good: by another one, or by this very one. */
  | 'placeTaken'
  /** The network knows this very transaction already. */
  | 'known'
  /** It was signed with an old number, whose place another one has: only a new signature helps. */
  | 'outdated'
  /** An earlier payment, whose answer had got lost, has taken its place. */
  | 'earlierSent'
  /** It came too late: only a new signature helps. */
  | 'expired'
  /** It was carried out, and came to nothing but its fee. */
  | 'failed'
  /** Another one waits in its place, at a price that is as good. */
  | 'placeWaiting'
  | 'other';

/** The network has read the transaction and doesn't take it: the same one, sent again, gets the same answer. */
export class TransactionRefusedError extends Error {
  override readonly name = 'TransactionRefusedError';

  constructor(
    message: string,
    readonly reason: RefusalReason,
  ) {
    super(message);
  }
}

/** Solana takes a transaction for about a minute after the block that it names. This one never went through. */
export class SolanaBlockhashExpiredError extends TransactionRefusedError {
  constructor(message: string) {
    super(message, 'expired');
  }
}
