/*
 * Signs transactions, messages and typed data of a few EVM chains on the M card. A table gives
 * each chain its key and a code for each kind of record the card can sign; a kind without a code
 * is refused before the key is opened. Transactions are rebuilt in the legacy format, checked for
 * length and split into their RLP fields, while messages and typed data travel as bytes. Both ways
 * meet in one last step, which runs a preparation on the card, has the record signed and completes
 * the signature with the digest and public key. Validation uses the same builder as signing, so
 * both apply the same limit.
 */
import type { RlpItem } from 'card-sdk/tx/rlp';
import { SignatureType } from 'card-sdk/tx/signatureForms';
import { toRecoverable } from 'coin-packages/engine/recoverable';
import { tokenFields } from 'coin-packages/engine/token';
import { getEIP712MessageRawHex } from 'coin-packages/ethereum/message';
import { findListed } from 'coin-packages/ethereum/token';
import { getEIP712TypedDataRawHex, requireTypedData } from 'coin-packages/ethereum/typedData';
import { decodeRlp, getBytes, keccak256, type Signature, type Transaction } from 'ethers';
import { setCustomToken, setToken } from 'qdm-sdk/apdu/tx';
import { getSEVersion } from 'qdm-sdk/versions';
import { CoinType } from '@/coins/coinType.table';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { createSystemError } from '@/utils/systemError';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { CardLimitError, CardTooOldError, TooLongForCardError } from '../wallet/errors';
import { CardDisplayType } from '../wallet/kinds';
import { MAccountSdkAdapter } from '../wallet/mAccountSdkAdapter';
import type { MCardRun } from '../wallet/signOnMCard';
import { findEvmAccount } from './chain';
import { EthereumDisplayAdapter } from './ethereumDisplayAdapter';
import { EthDataType, type EvmRawData, type EvmSignRequest, type EvmTokenInfo } from './evmRawData';
import { signTransaction } from './signByDigest';
import { buildTransaction, toFields } from './transaction';

/** How the card displays a record. */
type Kind = 'transfer' | 'tokenTransfer' | 'signSmart' | 'signMessage' | 'signTypedData';

/**
 * A kind missing from readTypes is one that the card can't sign for this chain. Songbird, for
 * example, lists only transfer, so its token calls and messages end in a CardLimitError.
 */
interface MChain {
  domainCode: string;
  readTypes: Partial<Record<Kind, string>>;
  /** The coin under which the card has the chain's key. */
  keyCoin: string;
  /** The oldest secure element that signs messages and typed data of this chain. */
  messagesSince: number;
}

/** On cards, Flare and Songbird share one key. */
const FLARE_KEYS = '2A';

/** The supported chains. The card would take any other one for Ethereum. */
const CHAINS: Readonly<Record<CoinType, MChain | undefined>> = {
  [CoinType.ETH]: {
    domainCode: domainCode.ETH,
    readTypes: {
      transfer: '3C',
      tokenTransfer: 'C2',
      signSmart: '33',
      signMessage: 'F5',
      signTypedData: 'F3',
    },
    keyCoin: CoinType.ETH,
    messagesSince: 84,
  },
  [CoinType.BSC]: {
    domainCode: domainCode.BSC,
    readTypes: {
      transfer: '4C',
      tokenTransfer: '4D',
      signSmart: '50',
      signMessage: '4E',
      signTypedData: '4F',
    },
    keyCoin: CoinType.ETH,
    messagesSince: 108,
  },
  [CoinType.FLR]: {
    domainCode: domainCode.FLR,
    readTypes: {
      transfer: '0E',
      tokenTransfer: '0F',
      signSmart: '12',
      signMessage: '10',
      signTypedData: '11',
    },
    keyCoin: FLARE_KEYS,
    messagesSince: 111,
  },
  [CoinType.SGB]: {
    domainCode: domainCode.SGB,
    readTypes: { transfer: '13' },
    keyCoin: FLARE_KEYS,
    messagesSince: 0,
  },
};

/**
 * Counts the whole unsigned transaction with its RLP overhead, not just the call data. Exactly 870
 * bytes still pass.
 */
const MOST_PAYLOAD_BYTES = 870;
const PATH = 'src/chains/ethereum/mEvmSdkAdapter';

/** With codes that tell reports apart. */
const toFailure = (mainCoinType: CoinType, stateCode: string, error: unknown, caller: string) =>
  createSystemError({
    domainCode: CHAINS[mainCoinType]?.domainCode,
    stateCode,
    error,
    path: PATH,
    caller,
  });

/** The card doesn't support EIP-1559. */
function buildLegacyTransaction(chainId: number, rawData: EvmRawData): Transaction {
  // The EIP-1559 fields are taken out so that they never reach the builder. A given gas price
  // wins: with 20 gwei and a cap of 39, 20 is signed. The cap serves as the price only where none
  // is given.
  const { maxFeePerGas, maxPriorityFeePerGas: _, ...fields } = toFields(rawData);
  if (!fields.gasLimit || !fields.nonce) throw new Error('MEvmSdkAdapter >>> the fee is not estimated');
  return buildTransaction(chainId, { ...fields, gasPrice: fields.gasPrice || maxFeePerGas });
}

/** The maker's signature for some of Ethereum's tokens. For any other token, the card shows the contract address too. */
async function findSignedRecord(
  mainCoinType: CoinType,
  contractAddress: string,
): Promise<string | undefined> {
  // The listed signatures belong to contracts on Ethereum. The same address on another chain can
  // be a different contract, so it must not find one.
  if (mainCoinType !== CoinType.ETH) return undefined;
  // Loaded on demand, as only Ethereum tokens that bring no signature need the table.
  const { TOKENTYPE } = await import('maker-data/ethereum/tokens.table');
  return findListed(TOKENTYPE)(contractAddress)?.signature;
}

/**
 * Tells the card which token the next record moves. It throws on any failure, so that no token
 * transfer is signed without its token.
 */
async function registerToken(
  { transport }: MCardRun,
  mainCoinType: CoinType,
  token?: EvmTokenInfo,
): Promise<void> {
  if (!token) throw toFailure(mainCoinType, '500', 'tokenInfo is required', 'apduSetToken');
  const { symbol, decimals, contractAddress } = token;
  // An empty signature counts as none, and the list is searched instead.
  const signature = token.signature || (await findSignedRecord(mainCoinType, contractAddress));
  const fields = tokenFields({ symbol, decimals: Number(decimals), contract: contractAddress });
  const { status } = await (signature
    ? setToken(transport, signature)
    : setCustomToken(transport, fields.slice(0, 4).join('')));
  // 9000 is the success status of smart cards; any other one ends the signing.
  if (status !== '9000') throw new Error('APDU Set Token failed.');
}

const CALLERS = { signMessage: 'getSignMessageAction', signTypedData: 'getSignTypedDataAction' };

/** Signs on the M card, for the EVM chains that it knows. */
export class MEvmSdkAdapter extends MAccountSdkAdapter {
  readonly #chain: MChain | undefined;

  constructor(private readonly config: EvmConfig) {
    const { mainCoinType } = config;
    // An unsupported chain doesn't fail here: its key coin and table entry stay undefined, and
    // signing refuses it later.
    super(mainCoinType, findEvmAccount(mainCoinType), CHAINS[mainCoinType]?.keyCoin);
    this.#chain = CHAINS[mainCoinType];
  }

  /** A call can be longer than the card takes. */
  override validate(rawData: EvmRawData): void {
    // The built transaction is dropped; only the errors matter, for a missing gas limit or nonce
    // as well as for the length.
    this.#build(rawData);
  }

  #build(rawData: EvmRawData): Transaction {
    const transaction = buildLegacyTransaction(this.config.chainId, rawData);
    if (getBytes(transaction.unsignedSerialized).length > MOST_PAYLOAD_BYTES) throw new TooLongForCardError();
    return transaction;
  }

  /** A transaction resolves to its raw form, a message or typed data to its signature. */
  signData(request: EvmSignRequest): Promise<string> {
    // Ethereum's domain code stands in for chains without an entry, but only in error reports.
    // Nothing is signed under it.
    return withSigningFacts(
      {
        domainCode: this.#chain?.domainCode ?? domainCode.ETH,
        path: PATH,
        inputData: request.rawData,
      },
      () => this.#signByKind(request),
    );
  }

  async #signByKind(request: EvmSignRequest): Promise<string> {
    const { rawData } = request;
    const { dataType, data = '' } = rawData;
    switch (dataType) {
      // Both types take one path, because the kind shown by the card depends on the data and not
      // on this type.
      case EthDataType.Transfer:
      case EthDataType.SmartContract:
        return this.#signTransaction(request);
      case EthDataType.Message:
        return this.#signText('signMessage', getEIP712MessageRawHex(data), request);
      case EthDataType.TypedData: {
        const typedData: unknown = JSON.parse(data);
        try {
          requireTypedData(typedData, 'MEvmSdkAdapter.signData');
        } catch (error) {
          throw toFailure(this.mainCoinType, '200', error, 'getSignTypedDataAction');
        }
        return this.#signText('signTypedData', getEIP712TypedDataRawHex(typedData), request);
      }
      default:
        throw new Error(`MEvmSdkAdapter.signData unsupported dataType:${dataType}`);
    }
  }

  async #signTransaction(request: EvmSignRequest): Promise<string> {
    const { rawData } = request;
    const transaction = this.#build(rawData);
    const kind = this.#kindOf(rawData);
    // A legacy transaction is a flat RLP list, which makes the cast valid: nonce, gas price, gas
    // limit, recipient, value and data, followed by the chain id and two empty items (EIP-155).
    const fields = (decodeRlp(transaction.unsignedSerialized) as string[]).map(field => getBytes(field));
    // The digest and the fields come from the same transaction object, so the signature fits what
    // the card was given.
    return signTransaction(transaction, digest =>
      this.#sign(kind, fields, digest, request, async run => {
        if (kind === 'tokenTransfer') await registerToken(run, this.mainCoinType, rawData.fee?.tokenInfo);
      }),
    );
  }

  /** Must match what the phone announces. */
  #kindOf(rawData: EvmRawData): Kind {
    // Without call data it is a plain transfer, even if the request says SmartContract.
    if (!rawData.data || rawData.data === '0x') return 'transfer';
    const shown = new EthereumDisplayAdapter(this.config).getCardDisplayType(rawData);
    return shown === CardDisplayType.TokenSymbol ? 'tokenTransfer' : 'signSmart';
  }

  async #signText(
    kind: 'signMessage' | 'signTypedData',
    text: string,
    request: EvmSignRequest,
  ): Promise<string> {
    // The text is already hex here. Payload and digest are made from the same bytes, as the
    // recovery in the last step depends on that.
    const signature = await this.#sign(
      kind,
      getBytes(text),
      keccak256(text),
      request,
      async ({ transport }) => {
        const { messagesSince = 0 } = this.#chain ?? {};
        const version = await getSEVersion(transport);
        // On BSC, version 107 is refused and 108 passes. A card whose version can't be told is let
        // through.
        if (!version || version >= messagesSince) return;
        const error = new CardTooOldError(`Need Card Version ${messagesSince}`);
        throw toFailure(this.mainCoinType, '000', error, CALLERS[kind]);
      },
    );
    return signature.serialized;
  }

  async #sign(
    kind: Kind,
    payload: RlpItem,
    digest: string,
    { rawData, ...callbacks }: EvmSignRequest,
    prepare: (run: MCardRun) => Promise<void>,
  ): Promise<Signature> {
    // Checked before the key is opened, so the user is never asked to confirm something that can't
    // be signed.
    const readType = this.#chain?.readTypes[kind];
    if (!readType) throw new CardLimitError(`The M card signs no ${kind} of ${this.mainCoinType}`);
    const key = await this.openKey(rawData);
    const { Canonical } = SignatureType;
    // The card gets the payload, not the digest. The preparation is handed over instead of being
    // awaited here, because it needs the transport of the card run.
    const signature = await this.signRecord(Canonical, key, readType, payload, callbacks, prepare);
    // An Ethereum signature must let others recover the signer. The digest and the public key
    // settle which of the possible recovery values is the right one.
    return toRecoverable(digest, signature, key.publicKey);
  }
}
