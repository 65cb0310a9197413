import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { BaseApiAdapter, TokenDetails } from './apiAdapter';
import type { AssetChange, SimulateTxResult } from './assetChange';
import { findCoinFacts } from './coinFacts';
import { type AssetChangeArguments, BaseDisplayAdapter } from './displayAdapter';
import { DefaultEventAdapter } from './eventAdapter';
import { type CardDisplayType, type FeeAccessibility, type TxFlow, UiDisplayType } from './kinds';
import type { RawData, SignRequest, TxFee } from './rawData';
import { DefaultRawDataParser, type RawDataParser } from './rawDataParser';
import type { BaseSdkAdapter, ColdWalletTransportType } from './sdkAdapter';
import type { ServiceAction, StakeAction } from './stakeAction';
import { TxValidationUtils } from './validation';

interface Balance {
  /** Of the coin or token that is sent, in coin units. */
  fromBalance: string;
  /** Of the chain's own coin, where it was asked for already. */
  coinBalance?: Promise<string>;
}

/** One chain, as screens see it: whoever holds the keys, and whatever the chain is. */
export class Wallet {
  readonly #api: BaseApiAdapter;
  readonly #sdk: BaseSdkAdapter;
  readonly #display: BaseDisplayAdapter;
  readonly #parser: RawDataParser;
  readonly #events: DefaultEventAdapter;

  constructor(
    apiAdapter: BaseApiAdapter,
    sdkAdapter: BaseSdkAdapter,
    displayAdapter: BaseDisplayAdapter = new BaseDisplayAdapter(),
    rawDataParser: RawDataParser = new DefaultRawDataParser(),
    eventAdapter: DefaultEventAdapter = new DefaultEventAdapter(),
  ) {
    this.#api = apiAdapter;
    this.#sdk = sdkAdapter;
    this.#display = displayAdapter;
    this.#parser = rawDataParser;
    this.#events = eventAdapter;
  }

  // Keys and signatures

  getMainCoinType = (): CoinType => this.#sdk.getMainCoinType();

  getColdWalletTransportType = (): ColdWalletTransportType | undefined =>
    this.#sdk.getColdWalletTransportType();

  getExtendedKey = (): Promise<string> => this.#sdk.getExtendedKey();

  getAddressByExtendedKey = (args: { extendedKey: string; index: number }): Promise<string> =>
    this.#sdk.getAddressByExtendedKey(args);

  getAddressBySeed = (index: number, protocol?: string): Promise<string> =>
    this.#sdk.getAddressBySeed(index, protocol);

  async signData(signRequest: SignRequest): Promise<string> {
    return this.#sdk.signData(await this.#api.enrichSignRequestBeforeSigning(signRequest));
  }

  // The network

  getSymbol = (coinType?: CoinType): Promise<string> => this.#api.getSymbol(coinType);

  /** Nothing for a token that neither the application nor the current card knows. */
  getDecimals = (coinType: CoinType): number | undefined => findCoinFacts(coinType)?.decimals;

  getBalance = (coinType: CoinType, address: string, extra?: unknown): Promise<string> =>
    this.#api.getBalance(coinType, address, extra);

  getMinCoinStandard = (): string => this.#api.getMinCoinStandard();

  estimateTxFee = (rawData: RawData): Promise<TxFee> => this.#api.estimateTxFee(rawData);

  estimateMaxAmount = (rawData: RawData, balance: Balance): Promise<string> =>
    this.#api.estimateMaxAmount(rawData, balance);

  simulateTx = (rawData: RawData): Promise<SimulateTxResult | undefined> => this.#api.simulateTx(rawData);

  sendSignedTransaction = (rawData: RawData, signedData: string): Promise<string> =>
    this.#api.sendTransaction(rawData, signedData);

  findSentTransaction = (signedData: string): Promise<string | undefined> =>
    this.#api.findSentTransaction(signedData);

  getTokenDetails = (contractAddress: string, tokenId?: string): Promise<TokenDetails | undefined> =>
    this.#api.getTokenDetails(contractAddress, tokenId);

  /** Throws what stands in the way of a transfer. A token's fee is paid out of the same address's main coin. */
  async validateTxInputs(rawData: RawData, { fromBalance, coinBalance: asked }: Balance): Promise<void> {
    const { coinType, fromAddress, toAddress } = rawData;
    const api = this.#api;
    const mainCoinType = getMainCoin(coinType);
    const fee = TxValidationUtils.validateFee(rawData.fee?.amount, api.canFeeBeZero());
    await api.validateMinSentAmount({ rawData });

    const sendsToken = isToken(coinType);
    if (sendsToken)
      TxValidationUtils.checkRemainingTokenBalance(
        fromBalance,
        await this.getDisplayAmount(rawData, coinType),
      );
    const coinAmount = sendsToken ? '0' : rawData.amount;
    const coinBalance = sendsToken ? await (asked ?? api.getBalance(mainCoinType, fromAddress)) : fromBalance;
    await api.validateBalanceEnoughForFee({ rawData, coinBalance, coinAmount, fee });
    TxValidationUtils.checkRemainingFromCoinMinStandard({
      mainCoinType,
      coinAmount,
      fee,
      coinBalance,
      minCoinStandard: api.getMinCoinStandard(),
      canCoinBalanceBeZero: api.canCoinBalanceBeZero(),
      lessThanMinCoinBalanceWillBurn: api.lessThanMinCoinBalanceWillBurn(),
    });
    await api.validateReceiverMinBalance({ coinOrTokenType: coinType, toAddress, coinAmount });
  }

  // How it is shown

  getUiDisplayType = (rawData: RawData): UiDisplayType => this.#display.getUiDisplayType(rawData);

  getCardDisplayType = (rawData: RawData): CardDisplayType => this.#display.getCardDisplayType(rawData);

  getFeeAccessibility = (rawData: RawData): FeeAccessibility => this.#display.getFeeAccessibility(rawData);

  async getDisplayAmount(rawData: RawData, coinType: CoinType): Promise<string> {
    const decimals = this.getDecimals(coinType);
    if (decimals === undefined)
      throw new Error(`Wallet.getDisplayAmount >>> no decimals of coinType=${coinType}`);
    return this.#display.getDisplayAmount(rawData, decimals);
  }

  getDisplayApproveAmount = (rawData: RawData, _tokenCoinType?: CoinType): string =>
    this.#display.getDisplayApproveAmount(rawData);

  getDisplayMessage = (rawData: RawData): string => this.#display.getDisplayMessage(rawData);

  getDisplayMemos = (rawData: RawData): string[] => this.#display.getDisplayMemos(rawData);

  fetchNote = (rawData: RawData): Promise<string | undefined> => this.#display.fetchNote(rawData);

  shouldGenAssetChanges = (rawData: RawData): boolean => this.#display.shouldGenAssetChanges(rawData);

  genAssetChanges = (args: AssetChangeArguments): Promise<AssetChange[]> =>
    this.#display.genAssetChanges(args);

  // What it means

  getTxFlow = (rawData: RawData): TxFlow => this.#parser.getTxFlow(rawData);

  getTokenTransferToAddress = (rawData: RawData): string => this.#parser.getTokenTransferToAddress(rawData);

  getTokenApproveSpenderAddress = (rawData: RawData): string =>
    this.#parser.getTokenApproveSpenderAddress(rawData);

  getNftApproveTokenId = (rawData: RawData): string | undefined => this.#parser.getNftApproveTokenId(rawData);

  getServiceAction = (stakeAction: StakeAction): ServiceAction => this.#events.getServiceAction(stakeAction);

  getTxSentAmount = (rawData: RawData, amount: string): string =>
    this.#events.getTxSentAmount(rawData, amount);
}

/** Typed data moves nothing by itself: its amount is not checked against the balance. */
export const isEvmSignTypedData = (rawData: RawData, wallet: Wallet): boolean =>
  wallet.getUiDisplayType(rawData) === UiDisplayType.TypedData;
