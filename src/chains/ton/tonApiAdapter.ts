import { bytesToHex } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { isSameAddress } from 'coin-packages/ton/address';
import { toBag } from 'coin-packages/ton/cells';
import { readSigned, toBody, toInit } from 'coin-packages/ton/wallet';
import { getTokenAddress, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal, readUnits } from '@/coins/units';
import { FetcherError } from '@/services/http/axiosFetcher';
import {
  ageOf,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { delay } from '@/utils/delay';
import { ObjectUtils } from '@/utils/objects';
import { messageOf } from '@/utils/texts';
import { MINUTE, SECOND } from '@/utils/time';
import { BaseApiAdapter, type Found, type Progress } from '../wallet/apiAdapter';
import { judgeByNumber, type Refusals, toRefusal } from '../wallet/broadcast';
import { SignedOtherwiseError, TransactionRefusedError } from '../wallet/errors';
import { isPriceOver } from '../wallet/rawData';
import type { ReadBack } from '../wallet/readBack';
import { takeTurn } from '../wallet/takeTurn';
import { readBack } from './readBack';
import {
  getHttpProvider,
  isDeployed,
  NEWEST_MESSAGES,
  type TakenMessage,
  type WalletInfo,
} from './tonHttpProvider';
import type { TonFee, TonRawData, TonSignRequest } from './tonRawData';
import { createTonTokenTransferForSigning, MAX_MODE, TON_DECIMALS, TonTxMapper } from './tonTxMapper';

/** The numbers are exit codes of the wallet contract. */
export const REFUSALS: Refusals = [
  [/exitcode=33\b/i, 'placeTaken'],
  [/exitcode=36\b/i, 'expired'],
  [/not enough|unpack account state|exitcode=37\b/i, 'funds'],
  [/exitcode=\d+|external message was not accepted/i, 'other'],
];

/**
 * In TON: the part of the attached amount that a token transfer to a new owner uses up. The rest is returned.
 */
const USED_BY_TOKEN = '0.038';

/** In nanotons: a wallet pays for its storage by the second, also between the estimate and the payment. */
const STORAGE_MARGIN = 1000;

/** Nodes may be some blocks apart. */
const NODES_AGREE_MS = MINUTE;
/** After this, a message has expired, even if the phone's clock is wrong. */
const LIFETIME_MS = 10 * MINUTE;
/** How often a message is sent again that no block has, and for how long. */
const REPEAT_PAUSE_MS = 5 * SECOND;
const REPEATED_MS = MINUTE;
/** A dummy key for estimates. */
const NO_KEY = '00'.repeat(32);
const NO_SIGNATURE = new Uint8Array(64);

const isComplete = (fee?: Partial<TonFee>): fee is TonFee =>
  !!fee?.amount && !!fee.symbol && fee.seqno !== undefined && fee.revealed !== undefined;

const toTon = ({ balance }: WalletInfo): string | undefined => balance && readUnits(balance, TON_DECIMALS);

/** Whether the whole balance is sent. Not if money has arrived since the amount was shown. */
const isAllThereIs = ({ amount, fee }: TonRawData, balance: string): boolean =>
  new BigNumber(amount).plus(fee?.amount ?? 0).gte(balance);

const findTaken = (messages: readonly TakenMessage[], txId: string): TakenMessage | undefined =>
  messages.find(({ hash }) => bytesToHex(base64.decode(hash)) === txId);

function readOutcome(messages: readonly TakenMessage[], txId: string): Progress | undefined {
  const taken = findTaken(messages, txId);
  return taken && (taken.sent ? 'mined' : 'failed');
}

/** The network side of TON. */
export class TonApiAdapter extends BaseApiAdapter {
  constructor(walletMode?: WalletMode) {
    super(CoinType.TON, walletMode);
  }

  async estimateTxFee(rawData: TonRawData): Promise<TonFee> {
    const { coinType, fromAddress, toAddress, tokenInfo, fee: given } = rawData;
    if (isComplete(given)) return given;
    const node = getHttpProvider();
    const [{ seqno = 0 }, recipient, fromTokenAccount, symbol] = await Promise.all([
      node.getWalletInfo(fromAddress),
      node.getWalletInfo(toAddress || fromAddress),
      isToken(coinType)
        ? node.getTokenAccount(
            ObjectUtils.checkNotNil(tokenInfo, 'TonApiAdapter.estimateTxFee >>> no token').contractAddress,
            fromAddress,
          )
        : undefined,
      this.getSymbol(),
    ]);
    const fee: TonFee = {
      amount: '',
      symbol,
      seqno,
      revealed: isDeployed(recipient),
      transferTokenInfo: fromTokenAccount ? { fromTokenAccount } : undefined,
    };
    if (given?.amount) return { ...fee, amount: given.amount, expectedAmount: given.expectedAmount };
    const amount = await this.#estimate({ ...rawData, toAddress: toAddress || fromAddress, fee });
    if (!fromTokenAccount) return { ...fee, amount };
    const plus = (other: string) => new BigNumber(amount).plus(other).toFixed();
    return {
      ...fee,
      amount: plus(TonTxMapper.TOKEN_TRANSFER_ATTACHED_AMOUNT),
      expectedAmount: plus(USED_BY_TOKEN),
    };
  }

  async #estimate(rawData: TonRawData): Promise<string> {
    const { fromAddress, toAddress, amount, memoOrTag, isMax, fee } = rawData;
    const transfer = TonTxMapper.mapTransferParams({
      toAddress,
      amount: amount || '0',
      memo: memoOrTag,
      isSendingMax: isMax,
      seqno: fee?.seqno,
      toAddressIsRevealed: fee?.revealed,
      tonTokenTransferInfo: createTonTokenTransferForSigning({ ...rawData, amount: amount || '0' }),
    });
    const { code, data } = fee?.seqno ? { code: '', data: '' } : toInit(NO_KEY);
    const nanotons = await getHttpProvider().estimateFee({
      address: fromAddress,
      body: base64.encode(toBag(toBody(transfer, NO_SIGNATURE))),
      init_code: code,
      init_data: data,
    });
    return moveDecimal(nanotons + STORAGE_MARGIN, -TON_DECIMALS);
  }

  /** Another payment may have been sent since the estimate. The wallet must process that one first. */
  override async enrichSignRequestBeforeSigning(request: TonSignRequest): Promise<TonSignRequest> {
    const { rawData } = request;
    const { fromAddress, fee } = rawData;
    let balance: string | undefined;
    const seqno = await takeTurn({ mainCoinType: this.mainCoinType, fromAddress }, async () => {
      const info = await getHttpProvider().getWalletInfo(fromAddress);
      balance = toTon(info);
      return info.seqno ?? 0;
    });
    await this.#requireTokenAccount(rawData);
    // If the amount is slightly higher than the balance, the contract sends nothing.
    if (rawData.isMax && balance === undefined)
      throw new Error('TonApiAdapter >>> the node names no balance');
    const isMax = rawData.isMax && !!balance && isAllThereIs(rawData, balance);
    return { ...request, rawData: { ...rawData, isMax, fee: { ...fee, seqno } } };
  }

  /** Verifies the sender's token account: the backend could name that of another token. */
  async #requireTokenAccount({ fromAddress, fee, tokenInfo }: TonRawData): Promise<void> {
    const account = fee?.transferTokenInfo?.fromTokenAccount;
    if (!account) return;
    const { owner, contractAddress } = await getHttpProvider().getTokenAccountData(account);
    const isSame = (told?: string, expected?: string) =>
      !!told && !!expected && isSameAddress(told, expected);
    if (!isSame(owner, fromAddress) || !isSame(contractAddress, tokenInfo?.contractAddress))
      throw new SignedOtherwiseError(`${account} keeps no ${tokenInfo?.symbol} of ${fromAddress}`);
  }

  override fetchTokenDecimals(coinType: CoinType): Promise<number | undefined> {
    return getHttpProvider().getTokenDecimals(getTokenAddress(coinType));
  }

  async sendTransaction(rawData: TonRawData, signedData: string): Promise<string> {
    await this.#broadcast(rawData, signedData);
    const { id } = readSigned(signedData);
    void this.#sendUntilMined(rawData, signedData, id);
    return id;
  }

  /** Nodes may forget a message that they have taken. Its number keeps it from paying twice. */
  async #sendUntilMined(rawData: TonRawData, signedData: string, txId: string): Promise<void> {
    for (const end = Date.now() + REPEATED_MS; Date.now() < end; ) {
      await delay(REPEAT_PAUSE_MS);
      const answer = getHttpProvider().getTakenMessages(rawData.fromAddress);
      // A list that can't be read doesn't end it either.
      const taken = await answer.then(messages => findTaken(messages, txId)).catch(() => undefined);
      // The next payment may have got its number.
      const isReplaced = !!signedPayments.judge(txId)?.by;
      if (taken || isPriceOver(rawData) || isReplaced) return;
      const failure = await this.#broadcast(rawData, signedData).catch(error => error);
      if (failure instanceof TransactionRefusedError) return;
    }
  }

  async #broadcast(rawData: TonRawData, signedData: string): Promise<void> {
    // The wallet contract would charge the fee, but send nothing.
    const info = getHttpProvider().getWalletInfo(rawData.fromAddress);
    const balance = await this.requireFunds(rawData, info.then(toTon));
    const sendsAll = readSigned(signedData).sendMode === MAX_MODE;
    if (sendsAll && balance && !isAllThereIs(rawData, balance))
      throw new TransactionRefusedError('More has come: that would go, too', 'expired');
    try {
      await getHttpProvider().sendBocReturnHash(signedData);
    } catch (error) {
      // Some nodes put the reason into the body of an error response.
      const said = error instanceof FetcherError && error.errorBody ? JSON.stringify(error.errorBody) : '';
      const refusal = toRefusal(new Error(said || messageOf(error)), REFUSALS);
      throw refusal instanceof TransactionRefusedError ? refusal : error;
    }
  }

  readBack = async (confirmed: TonRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData(_rawData: TonRawData, signedData: string): Promise<SignedFacts> {
    const { id, seqno } = readSigned(signedData);
    return { txId: id, sequence: seqno };
  }

  override async findListed({ txId, fromAddress }: SentPayment): Promise<Progress | undefined> {
    return readOutcome(await getHttpProvider().getTakenMessages(fromAddress), txId);
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    const { fromAddress, txId, signedAt } = payment;
    const messages = await getHttpProvider().getTakenMessages(fromAddress);
    const listed = readOutcome(messages, txId);
    if (listed) return listed;
    const { seqno = 0 } = await getHttpProvider().getWalletInfo(fromAddress);
    const fate = ageOf(payment) > LIFETIME_MS ? 'never' : judgeByNumber(payment, seqno, NODES_AGREE_MS);
    // Anybody can send messages to an address, until an older one is no longer listed.
    const isListCut = messages.length >= NEWEST_MESSAGES && (messages.at(-1)?.at ?? 0) > signedAt;
    return fate === 'never' && isListCut ? 'open' : fate;
  }
}
