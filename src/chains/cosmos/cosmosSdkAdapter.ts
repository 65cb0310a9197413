/*
 * Turns requests of the Cosmos family into signed transactions, in two ways. For the Uvo card, the
 * request is mapped to the SDK's form, and the card is asked to build and sign it. For the card
 * held to the phone, the transaction is built here, the card signs its digest, and both are joined
 * afterwards. Cosmos Hub and Crypto.org share one mapping, and the Terra chains have their own.
 * Both run before a key is opened, so incomplete data fails early.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import ATOM, { TX_TYPE } from 'coin-packages/cosmos/atom';
import type { CosmosCoin, CosmosRequest } from 'coin-packages/cosmos/cosmosCoin';
import {
  type CosmosTransaction,
  composeSigned,
  encodeSignDoc,
  hasRoomForAddress,
} from 'coin-packages/cosmos/transaction';
import CRO from 'coin-packages/cryptoorg/cro';
import { isAscii } from 'coin-packages/engine/argument';
import Terra, {
  DENOMTYPE,
  DENOMTYPE_CLASSIC,
  type Denomination,
  type Transfer,
  toTransferTransaction,
} from 'coin-packages/terra/terra';
import { getFeeCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { isTerraStableCoin } from '@/coins/tokenMap';
import { toWholeUnits } from '@/coins/units';
import type { QDFlowType } from '@/utils/cardId';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData, SignUtils } from '../wallet/cardCoins';
import type { ChainAccount } from '../wallet/chain';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { AddressNotOnCardError, MemoNotTakenError } from '../wallet/errors';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import {
  CosmosDataType,
  type CosmosRawData,
  CosmosRawDataUtils,
  type CosmosSignRequest,
} from './cosmosRawData';
import { CosmosEcosystemDecimals, CosmosEcosystemMember, chainIdFactory, requireMember } from './members';

const NAME = 'CosmosSdkTransactionMapper.mapSdkTransaction';

/** Validates and maps the common fields, before the card is used. */
function toCommon(rawData: CosmosRawData) {
  const { fee, memoOrTag } = rawData;
  if (!fee) throw new Error(`${NAME} fee not found.`);
  if (!fee.amount) throw new Error(`${NAME} feeAmount not found.`);
  const amount = CosmosRawDataUtils.getTxAmount(rawData);
  if (!amount) throw new Error(`${NAME} txAmount not found.`);
  const { gas, accountNumber, sequence } = fee;
  // A fee with just an amount isn't enough: the signed document contains these three as well. "0"
  // is a valid value, as it isn't an empty text.
  if (!gas || !accountNumber || !sequence) throw new Error(`${NAME} the fee is not estimated.`);
  return { amount, feeAmount: fee.amount, gas, accountNumber, sequence, memo: String(memoOrTag ?? '') };
}

/**
 * Keyed by plain text, so an unknown kind gives undefined, which mapSdkTransaction refuses.
 */
const TX_TYPES: Readonly<Record<string, TX_TYPE>> = {
  [CosmosDataType.transfer]: TX_TYPE.SEND,
  [CosmosDataType.delegate]: TX_TYPE.DELEGATE,
  [CosmosDataType.undelegate]: TX_TYPE.UNDELEGATE,
  [CosmosDataType.withdraw]: TX_TYPE.WITHDRAW,
};

/**
 * Whatever isn't ATOM gets the Crypto.org coin, so the Terra chains must not come here.
 */
const sdkFactory = (mainCoinType: CoinType): CosmosCoin =>
  mainCoinType === CoinType.ATOM ? new ATOM() : new CRO();

function mapSdkTransaction(rawData: CosmosRawData) {
  // A request without a kind is signed as a transfer.
  const txType = TX_TYPES[rawData.dataType ?? CosmosDataType.transfer];
  if (!txType) throw new Error('CosmosSdkAdapter.signData only support signTransfer & signDelegation now.');
  const member = requireMember(rawData.coinType);
  // Both amounts are taken out because they still need converting. Gas, account number, sequence
  // and memo go on unchanged.
  const { amount, feeAmount, ...common } = toCommon(rawData);
  const decimals = CosmosEcosystemDecimals[member];
  const { dataType = CosmosDataType.transfer, fromAddress, toAddress } = rawData;
  // The staking messages name their parties differently: the sender is the delegator, and
  // toAddress holds the validator.
  const parties =
    dataType === CosmosDataType.transfer
      ? { fromAddress, toAddress }
      : { delegatorAddress: fromAddress, validatorAddress: toAddress };
  // Amounts become whole numbers of the smallest unit: with 6 decimals, 12.5 turns into 12500000.
  const transaction: CosmosRequest = {
    ...common,
    ...parties,
    chainId: chainIdFactory(member),
    feeAmount: toWholeUnits(feeAmount, decimals),
    amount: toWholeUnits(amount, decimals),
  };
  return { transaction, txType };
}

/** In bytes: the limit of the networks and of the cards' Terra scripts. */
const MAX_MEMO = 256;
const MAX_TERRA_MEMO_ON_CARD = 128;

function requireMemo({ memoOrTag }: CosmosRawData, most: number): void {
  // Counts UTF-8 bytes, not characters: 129 times "é" is 258 bytes and exceeds 256. A memo of
  // exactly the limit is accepted.
  if (utf8ToBytes(String(memoOrTag ?? '')).length > most) throw new MemoNotTakenError();
}

/** Cards that build the transaction themselves only support ASCII memos. */
function requireMemoOnCard(rawData: CosmosRawData, most: number): void {
  requireMemo(rawData, most);
  if (!isAscii(String(rawData.memoOrTag ?? ''))) throw new MemoNotTakenError();
}

/** Signs for the Cosmos Hub or Crypto.org on the Uvo card. */
export class CosmosSdkAdapter extends CardAccountSdkAdapter<CosmosCoin> {
  constructor(flow: QDFlowType, mainCoinType: CoinType, account: ChainAccount) {
    super(mainCoinType, flow, account, sdkFactory(mainCoinType));
  }

  override validate(rawData: CosmosRawData): void {
    requireMemoOnCard(rawData, MAX_MEMO);
    // The address check of the chain also accepts the longer contract addresses, so passing it
    // doesn't mean that the card has room.
    if (!hasRoomForAddress(rawData.toAddress)) throw new AddressNotOnCardError();
  }

  async signData({ rawData, ...callbacks }: CosmosSignRequest): Promise<string> {
    // Comes first, so a request that can't be mapped fails before the key is looked up or the card
    // is asked.
    const mapped = mapSdkTransaction(rawData);
    const keyId = await this.getFromAddressKeyId(rawData.fromAddress);
    // A function, so that the signing below can run either directly or inside withSigningFacts.
    const sign = async () => {
      const request = await createSignTxData(getAddrIndexInDecimals(keyId), {
        ...callbacks,
        cardId: this.cardId,
        ...this.onlyFor(rawData.fromAddress),
      });
      // Adds the transaction and its type to the common fields for signing.
      const signData = { ...request, ...mapped };
      console.log('CosmosSdkAdapter.signData >>> signData:', SignUtils.printSignData(signData));
      return this.sdkUvo.signTransaction(signData);
    };
    // For Crypto.org, the raw data and the mapped transaction are handed along with the call, to
    // go with an error.
    if (this.mainCoinType !== CoinType.CROORG) return sign();
    const path = 'src/chains/cosmos/cosmosSdkAdapter';
    return withSigningFacts(
      {
        domainCode: domainCode.CROORG,
        replacesDomain: true,
        path,
        inputData: rawData,
        signingData: mapped.transaction,
      },
      sign,
    );
  }
}

/** Terra Classic's stable coins follow a currency: cards call "ukrw" KRTC. */
export function getDenomInfo(coinType: CoinType): Denomination {
  // LUNA is decided first, as it has a table of its own. The lookups below use that of Terra
  // Classic.
  if (coinType === CoinType.LUNA) return DENOMTYPE.LUNA;
  // "LUNC:krw" gives "krw", which is searched as the unit "ukrw". Plain "LUNC" has no second part
  // and gives undefined.
  const [, currency] = coinType.split(':');
  if (currency === undefined) return DENOMTYPE_CLASSIC.LUNC;
  const found = Object.values(DENOMTYPE_CLASSIC).find(({ unit }) => unit === `u${currency}`);
  // Terra Classic's main coin has the unit "uluna", so "luna" would match it as if it were a
  // stable coin. The main coin has to be given without a currency.
  if (!found || currency === 'luna') throw new Error(`/getDenomInfo Unknown coinType:${coinType}`);
  return found;
}

/** Like the chain's own wallets, use a space if there is no memo. */
const EMPTY_MEMO = ' ';

function mapTransfer(rawData: CosmosRawData): Transfer {
  const { coinType, fromAddress, toAddress } = rawData;
  // What is left in counters is the account number and the sequence. The other fields are renamed
  // or converted below.
  const { amount, feeAmount, gas, memo, ...counters } = toCommon(rawData);
  // One number of decimals serves the coin and the fee, whichever denomination they are in.
  const decimals = CosmosEcosystemDecimals[CosmosEcosystemMember.TERRA];
  // Coin and fee have separate denominations: a payment in KRTC carries "ukrw", while its fee is
  // in the main coin.
  return {
    ...counters,
    chainId: chainIdFactory(requireMember(coinType)),
    memo: memo || EMPTY_MEMO,
    fromAddress,
    toAddress,
    coin: { amount: toWholeUnits(amount, decimals), denom: getDenomInfo(coinType) },
    fee: {
      amount: toWholeUnits(feeAmount, decimals),
      gas_limit: gas,
      denom: getDenomInfo(getFeeCoinType(coinType)),
    },
  };
}

/** Signs for Terra or Terra Classic on the Uvo card. */
export class TerraSdkAdapter extends CardAccountSdkAdapter<Terra> {
  constructor(mainCoinType: CoinType, flow: QDFlowType, account: ChainAccount) {
    super(mainCoinType, flow, account, new Terra());
  }

  override validate(rawData: CosmosRawData): void {
    // Stricter than for the card held to the phone: 129 ASCII characters are refused here but
    // accepted there, where the limit is 256.
    requireMemoOnCard(rawData, MAX_TERRA_MEMO_ON_CARD);
  }

  async signData({ rawData, ...callbacks }: CosmosSignRequest): Promise<string> {
    // As in CosmosSdkAdapter, mapping comes before the key lookup, so an unknown currency or a
    // missing fee fails without the card.
    const transaction = mapTransfer(rawData);
    const keyId = await this.getFromAddressKeyId(rawData.fromAddress);
    const request = await createSignTxData(getAddrIndexInDecimals(keyId), {
      ...callbacks,
      cardId: this.cardId,
      ...this.onlyFor(rawData.fromAddress),
    });
    const signData = { ...request, transaction };
    console.log('TerraSdkAdapter.signData >>> signData:', SignUtils.printSignData(signData));
    return this.sdkUvo.signTransferTransaction(signData);
  }
}

/** The same chains on the card that is held to the phone, which signs digests. */
abstract class BaseRoCosmosSdkAdapter extends RoAccountSdkAdapter {
  /**
   * Runs before the key is opened, so a subclass can refuse a request here without asking for the
   * card.
   */
  protected abstract toTransaction(rawData: CosmosRawData): CosmosTransaction;

  override validate(rawData: CosmosRawData): void {
    // Other scripts than ASCII are fine, as the text is encoded here and the card receives just a
    // digest.
    requireMemo(rawData, MAX_MEMO);
  }

  async signData(request: CosmosSignRequest): Promise<string> {
    const transaction = this.toTransaction(request.rawData);
    // The public key is part of the document to be signed, so the key has to be opened before the
    // digest can be computed.
    const { publicKey, sign } = await this.openKey(request);
    // Takes a list of digests and returns a list of signatures. There is one here, the SHA-256 of
    // the encoded document in hex.
    const [signature] = await sign([bytesToHex(sha256(encodeSignDoc(transaction, publicKey)))]);
    if (!signature) throw new Error('BaseRoCosmosSdkAdapter >>> no signature');
    // Needs the very transaction and key that were hashed above. Any difference would make the
    // network reject the signature.
    return composeSigned(transaction, publicKey, signature);
  }
}

export class RoCosmosSdkAdapter extends BaseRoCosmosSdkAdapter {
  protected override toTransaction(rawData: CosmosRawData): CosmosTransaction {
    // Uses the same mapping as the Uvo card, so both cards sign the same content for a request.
    // The SDK's coin then builds the transaction that the Uvo card would build itself.
    const { transaction, txType } = mapSdkTransaction(rawData);
    return sdkFactory(this.mainCoinType).toTransaction(transaction, txType);
  }
}

/**
 * A class with a fixed name, so that callers can tell an unsupported coin from a failed signature.
 */
export class RoTerraStableCoinUnsupportedError extends Error {
  override readonly name = 'RoTerraStableCoinUnsupportedError';
}

export class RoTerraSdkAdapter extends BaseRoCosmosSdkAdapter {
  protected override toTransaction(rawData: CosmosRawData): CosmosTransaction {
    const { coinType } = rawData;
    // The check has to be here, because mapTransfer accepts these coins for the Uvo card, which
    // can pay with them.
    if (isTerraStableCoin(coinType))
      throw new RoTerraStableCoinUnsupportedError(
        `RoTerraSdkAdapter >> Terra Classic stable coin ${coinType} is not supported.`,
      );
    // An empty memo has become a space by now, so the space is part of what is hashed and sent.
    return toTransferTransaction(mapTransfer(rawData));
  }
}
