/*
 * Has a card sign for Solana in three ways. The application's own transactions are compiled from a
 * record, laid out as the script in `FORMS` expects them, signed, and returned as complete
 * transactions. Transactions that arrive ready-made are signed in one batch, after their block
 * hashes have been refreshed where that applies. Messages and sign-in texts go to the card as they
 * are and yield a bare signature. For transactions, the message shown to the card and the one
 * returned must be the same, which is why both come from one `lazy` function.
 */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { coin, type Transport, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import { SDKError } from 'card-sdk/error';
import { scripts } from 'maker-data/solana/scripts.table';
import { TOKEN_INFO } from 'maker-data/solana/tokens.table';
import { lazy } from '@/utils/singleton';
import { type Kind, readKeyAt, signAllOnCard, signOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import { tokenFields } from '../engine/token';
import { addSignature, refreshBlockhash, type WholeMessage } from './cosigning';
import type { TokenInfo } from './instructions';
import { createWithSeed, findProgramAddress, isValidPublicKey, toBase58, toHex } from './keys';
import type { Message } from './message';
import { createSignInMessageText, type SignInInput } from './signIn';
import {
  compileTransaction,
  hasComputeBudget,
  type TransactionKind,
  type TransactionRecords,
} from './transaction';

/** 501', the index of Solana (SLIP-44). */
export const COIN_TYPE = '800001f5';

/**
 * Counted in UTF-8 bytes, not in characters.
 */
const MAX_SEED_BYTES = 32;

/** The first Uvo firmware that signs contract calls. */
const CONTRACTS_SINCE = 336;

/**
 * The index stands at the account level, with a fixed last step: index 2 gives 44'/501'/2'/0'.
 */
export const pathOf = (addressIndex: number): string =>
  utils.getFullPath({ pathType: PathType.SLIP0010, pathString: `44'/501'/${addressIndex}'/0'` });

interface LateBlockhash {
  /** Fetches the block hash right before signing, since a transaction expires half a minute after its block. */
  fetchBlockhash?: () => Promise<string>;
}

type SignRecord<K extends TransactionKind> = SignTxData &
  LateBlockhash & { transaction: TransactionRecords[K] };

const tokenPart = ({ symbol, decimals, address }: TokenInfo, signature?: string): string[] =>
  tokenFields({ symbol, decimals, contract: toHex(address) }, signature, 32);

/**
 * Looks for the exact base58 address; a token outside the table gives undefined.
 */
const findOfficial = ({ address }: TokenInfo) => TOKEN_INFO.find(row => row.address === address);

interface CardForm<K extends TransactionKind> {
  script: string;
  /** The script for transactions with a compute budget, if it is another one. */
  computeBudgetScript?: string;
  /**
   * Returns the fields for the script in order: first the message in the card's form, then, for
   * tokens, the data of the token.
   */
  serialize(message: Message, record: TransactionRecords[K]): string[];
}

/**
 * The signature comes from the table and never from the caller; for tokens outside the table it is
 * undefined.
 */
const serializeToken = (form: string, { tokenInfo }: TransactionRecords['SplTokenTransfer']) => [
  form,
  ...tokenPart(tokenInfo, findOfficial(tokenInfo)?.signature),
];

/**
 * The staking kinds need no second script, because their forms contain an area for the compute
 * budget whether it is used or not. The other forms have no such area, hence the separate scripts.
 */
const FORMS: { [K in TransactionKind]: CardForm<K> } = {
  Transfer: {
    script: scripts.TRANSFER,
    computeBudgetScript: scripts.TRANSFER_WITH_COMPUTE_BUDGET,
    serialize: message => [message.serializeTransferMessage()],
  },
  SplTokenTransfer: {
    script: scripts.SPL_TOKEN,
    computeBudgetScript: scripts.SPL_TOKEN_WITH_COMPUTE_BUDGET,
    // A token transfer is a single instruction like a plain one, so it shares that layout of six
    // key places.
    serialize: (message, record) => serializeToken(message.serializeTransferMessage(), record),
  },
  CreateAndTransferSplToken: {
    script: scripts.CREATE_AND_SPL_TOKEN,
    computeBudgetScript: scripts.CREATE_AND_SPL_TOKEN_WITH_COMPUTE_BUDGET,
    serialize: (message, record) => serializeToken(message.serializeCreateAndTransferSPLToken(), record),
  },
  Undelegate: { script: scripts.UNDELEGATE, serialize: message => [message.serializeUndelegate()] },
  DelegateAndCreateAccountWithSeed: {
    script: scripts.DELEGATE_AND_CREATE_ACCOUNT_WITH_SEED,
    // Depends on the order of instructions in `compileTransaction`, where the account is created
    // before anything is done with it.
    serialize: message => [message.serializeDelegateAndCreateAccountWithSeed()],
  },
  StakingWithdraw: { script: scripts.STAKING_WITHDRAW, serialize: message => [message.serializeWithdraw()] },
};

/** Signed without any changes: the card reads the content itself. */
const bare = (script: string): Kind<Uint8Array> => ({ script, fields: content => [bytesToHex(content)] });

const signatureType = tx.SignatureType.DER;

/** Has a Uvo or Ro card sign for Solana. */
export default class Solana extends coin.EDDSACoin {
  constructor() {
    super(COIN_TYPE);
  }

  isValidPublicKey = isValidPublicKey;
  createWithSeed = createWithSeed;
  findProgramAddress = findProgramAddress;

  async getAddress(
    transport: Transport,
    appPrivateKey: AppPrivateKey,
    appId: string,
    addressIndex: number,
  ): Promise<string> {
    const path = pathOf(addressIndex);
    const publicKey = await coin.getPublicKeyByPath(transport, appId, appPrivateKey, path);
    if (!publicKey) throw new SDKError('getAddress', 'public key is undefined');
    // An address on Solana is the public key itself in base58, with no hash in between.
    return toBase58(publicKey);
  }

  signTransferTransaction = (data: SignRecord<'Transfer'>) => this.#signRecord('Transfer', data);
  signTransferSplTokenTransaction = (data: SignRecord<'SplTokenTransfer'>) =>
    this.#signToken('SplTokenTransfer', data);
  signCreateAndTransferSPLToken = (data: SignRecord<'CreateAndTransferSplToken'>) =>
    this.#signToken('CreateAndTransferSplToken', data);
  signUndelegate = (data: SignRecord<'Undelegate'>) => this.#signRecord('Undelegate', data);
  signStackingWithdrawTransaction = (data: SignRecord<'StakingWithdraw'>) =>
    this.#signRecord('StakingWithdraw', data);

  async signDelegateAndCreateAccountWithSeed(data: SignRecord<'DelegateAndCreateAccountWithSeed'>) {
    // Checked before any contact with the card. Since the method is async, the caller gets a
    // rejected promise and not a synchronous exception.
    if (utf8ToBytes(data.transaction.seed).length > MAX_SEED_BYTES)
      throw new SDKError(
        'signDelegateAndCreateAccountWithSeed',
        'seed length cannot be greater than 32 bytes',
      );
    return this.#signRecord('DelegateAndCreateAccountWithSeed', data);
  }

  /** Token data signed by the maker takes precedence over the caller's. */
  #signToken<K extends 'SplTokenTransfer' | 'CreateAndTransferSplToken'>(kind: K, data: SignRecord<K>) {
    const { transaction } = data;
    // The whole row replaces the caller's data, so the compiled instruction and the fields for the
    // card use the same token info.
    const tokenInfo = findOfficial(transaction.tokenInfo) ?? transaction.tokenInfo;
    return this.#signRecord(kind, { ...data, transaction: { ...transaction, tokenInfo } });
  }

  /**
   * Resolves to the whole signed transaction in hex, not just to the signature.
   */
  async #signRecord<K extends TransactionKind>(kind: K, data: SignRecord<K>): Promise<string> {
    const { transaction, fetchBlockhash, addressIndex } = data;
    const { script, computeBudgetScript, serialize } = FORMS[kind];
    // Read first because the message cannot be compiled without its payer, who is the owner of
    // this key.
    const key = await readKeyAt(data, pathOf(addressIndex));
    const getMessage = lazy(async () => {
      // The hash in the record is only the fallback for callers without `fetchBlockhash`; if
      // fetching fails, signing fails too.
      const recentBlockhash = (await fetchBlockhash?.()) ?? transaction.recentBlockhash;
      return compileTransaction(kind, { ...transaction, recentBlockhash }, toBase58(key.publicKey));
    });
    const { signature } = await signOnCard(data, {
      kind: {
        script: (hasComputeBudget(transaction) && computeBudgetScript) || script,
        // Compiles only when the fields are requested, which keeps the fetched block hash as fresh
        // as possible.
        fields: () => async () => serialize(await getMessage(), transaction),
      },
      content: undefined,
      // Passes on the key from above, so the signing key and the payer in the message are the
      // same.
      readKey: async () => key,
      signatureType,
    });
    // Has to be the message that the card has signed. Compiling anew could bring in another block
    // hash, and the signature would no longer match.
    const message = await getMessage();
    return bytesToHex(addSignature({ signatures: [signature], message }, signature).serialize());
  }

  /** Resolves to the signature in hex. */
  signMessage = (data: SignTxData & { message: string }): Promise<string> =>
    this.#signBytes(data, scripts.SIGN_MESSAGE, hexToBytes(data.message));

  /** Resolves to the signature in hex: of the text that the standard makes of the request. */
  signSignInMessage = (data: SignTxData & { message: SignInInput }): Promise<string> =>
    this.#signBytes(data, scripts.SIGN_IN, utf8ToBytes(createSignInMessageText(data.message)));

  async #signBytes(data: SignTxData, script: string, content: Uint8Array): Promise<string> {
    const readKey = async () => ({ path: pathOf(data.addressIndex), publicKey: '' });
    return bytesToHex(
      (await signOnCard(data, { kind: bare(script), content, readKey, signatureType })).signature,
    );
  }

  async signTransaction(data: SignTxData & LateBlockhash & { transaction: WholeMessage }): Promise<string> {
    // A batch of one, so that single and multiple transactions follow the same rules for block
    // hashes and signatures.
    const [signed = ''] = await this.signAllTransactions({ ...data, transaction: [data.transaction] });
    return signed;
  }

  /** Signs several transactions with a single approval. */
  async signAllTransactions(
    data: SignTxData & LateBlockhash & { transaction: WholeMessage[] },
  ): Promise<string[]> {
    // One fetched hash serves the whole batch. `refreshBlockhash` decides for each transaction:
    // one that somebody has already signed, for example, keeps its own.
    const getTransactions = lazy(async () => {
      const recentBlockhash = await data.fetchBlockhash?.();
      return data.transaction.map(each => refreshBlockhash(each, recentBlockhash));
    });
    const path = pathOf(data.addressIndex);
    const signatures = await signAllOnCard(data, {
      script: scripts.SMART_CONTRACT,
      uvoVersion: CONTRACTS_SINCE,
      items: data.transaction.map((given, index) => ({
        path,
        fields: async () => {
          // `map` preserves order and length, so the index finds the refreshed version of the same
          // transaction.
          const { message } = (await getTransactions())[index] ?? given;
          return [bytesToHex(message.serialize())];
        },
      })),
      signatureType,
    });
    // Signatures are assigned by position, to the same refreshed transactions that supplied the
    // card's fields.
    return (await getTransactions()).map((each, index) => {
      const signature = signatures[index];
      // A single missing signature fails the whole call; the caller never gets a partly signed
      // list.
      if (!signature) throw new SDKError('signAllTransactions', 'The card has signed too few');
      return bytesToHex(addSignature(each, signature).serialize());
    });
  }
}
