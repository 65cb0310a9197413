import { CardUtils } from 'card/services/cardUtils';
import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { encodeTypedData, pickSigned, requireTypedData } from 'coin-packages/ethereum/typedData';
import { getAddress, isAddress, ZeroAddress } from 'ethers';
import { getTokenType, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { ethToWei, moveDecimal } from '@/coins/units';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import {
  type AssetChange,
  AssetChangeType,
  type MovedAssets,
  type TokenFacts,
  TokenType,
} from '../wallet/assetChange';
import { findCoinFacts } from '../wallet/coinFacts';
import { type AssetChangeArguments, BaseDisplayAdapter } from '../wallet/displayAdapter';
import { OtherNetworkError, UnreadableRequestError } from '../wallet/errors';
import { CardDisplayType, FeeAccessibility, isApproveUiDisplayType, UiDisplayType } from '../wallet/kinds';
import { EthSmartContractCallParser } from './contractCalls';
import { ERC20DecodeUtils, isErc20Grant } from './erc20';
import {
  EthActionType,
  EthDataType,
  EthTokenStandard,
  type EvmDisplayInfo,
  type EvmRawData,
} from './evmRawData';
import { getL1DataFeeChainConfig } from './l1DataFee';
import { decodeHexToUtf8 } from './messageText';

const NAME = 'EthereumDisplayAdapter';

/** What a reader makes of the data; nothing when the data is another call. */
export function attempt<T>(read: () => T): T | undefined {
  try {
    return read();
  } catch {
    return undefined;
  }
}

export const isNft = ({ tokenDetails }: EvmRawData): boolean =>
  tokenDetails?.standard === EthTokenStandard.ERC721 || tokenDetails?.standard === EthTokenStandard.ERC1155;

const TOKEN_VAULT: Partial<Record<EthActionType, UiDisplayType>> = {
  [EthActionType.Approve]: UiDisplayType.Approve,
  [EthActionType.Deposit]: UiDisplayType.Stake,
  [EthActionType.Withdraw]: UiDisplayType.Unstake,
  [EthActionType.GauntletDeposit]: UiDisplayType.GauntletDeposit,
  [EthActionType.GauntletWithdraw]: UiDisplayType.GauntletWithdraw,
  [EthActionType.GauntletRedeem]: UiDisplayType.GauntletWithdraw,
  [EthActionType.Refund]: UiDisplayType.GauntletWithdraw,
};

const NATIVE_STAKING: Partial<Record<EthActionType, UiDisplayType>> = {
  [EthActionType.Stake]: UiDisplayType.Stake,
  [EthActionType.Unstake]: UiDisplayType.EthUnstake,
  [EthActionType.Withdraw]: UiDisplayType.EthWithdraw,
};

/** Which amount of the presentation says what the call moves. */
const AMOUNT_FIELDS: Partial<Record<EthActionType, 'stakingAmount' | 'unstakingAmount' | 'withdrawAmount'>> =
  {
    [EthActionType.Deposit]: 'stakingAmount',
    [EthActionType.GauntletDeposit]: 'stakingAmount',
    [EthActionType.Unstake]: 'unstakingAmount',
    [EthActionType.Withdraw]: 'withdrawAmount',
    [EthActionType.GauntletWithdraw]: 'withdrawAmount',
    [EthActionType.GauntletRedeem]: 'withdrawAmount',
  };

const STAKES: readonly (EthActionType | undefined)[] = [
  EthActionType.Stake,
  EthActionType.Deposit,
  EthActionType.GauntletDeposit,
];

const unsupported = (method: string, info: EvmDisplayInfo) =>
  new Error(`${NAME}.${method} unsupported displayInfo:${JSON.stringify(info, null, 2)}`);

/** How requests of EVM chains are presented. */
export class EthereumDisplayAdapter extends BaseDisplayAdapter {
  private readonly mainCoinType: CoinType;
  private readonly chainId: number;
  private readonly symbol: string;

  constructor({ mainCoinType, chainId, symbol = '' }: EvmConfig) {
    super();
    this.mainCoinType = mainCoinType;
    this.chainId = chainId;
    this.symbol = symbol;
  }

  override getUiDisplayType(rawData: EvmRawData): UiDisplayType {
    const { displayInfo, tokenContractAddress, dataType, data } = rawData;
    if (displayInfo)
      return tokenContractAddress
        ? this.getStableCoinUiDisplayType(displayInfo)
        : this.getEthStakingUiDisplayType(displayInfo);
    const nftApproval = this.#getNftApproval(rawData);
    if (nftApproval) return nftApproval;
    switch (dataType) {
      case EthDataType.Transfer:
        return UiDisplayType.Transfer;
      case EthDataType.SmartContract:
        return isErc20Grant(data) ? UiDisplayType.Approve : UiDisplayType.Transfer;
      case EthDataType.Message:
        return UiDisplayType.Message;
      case EthDataType.TypedData:
        return UiDisplayType.TypedData;
      default:
        throw new Error(`${NAME}.getUiDisplayType unsupported dataType:${dataType}`);
    }
  }

  #getNftApproval(rawData: EvmRawData): UiDisplayType | undefined {
    if (!isNft(rawData)) return undefined;
    const { tokenDetails, data = '' } = rawData;
    const single =
      tokenDetails?.standard === EthTokenStandard.ERC721 &&
      attempt(() => EthSmartContractCallParser.parseErc721Approve(data));
    if (single)
      return single.to === ZeroAddress ? UiDisplayType.RevokeSingleNFT : UiDisplayType.ApproveSingleNFT;
    const all = attempt(() => EthSmartContractCallParser.parseErc721SetApprovalForAll(data));
    return all && (all.approved ? UiDisplayType.ApproveAllNFT : UiDisplayType.RevokeAllNFT);
  }

  /** Of a call to a vault that takes tokens. */
  getStableCoinUiDisplayType(displayInfo: EvmDisplayInfo): UiDisplayType {
    const { actionType, refund } = displayInfo;
    if (actionType === EthActionType.Refund && refund?.isDeposit) return UiDisplayType.GauntletReclaim;
    const type = actionType && TOKEN_VAULT[actionType];
    if (!type) throw unsupported('getStableCoinUiDisplayType', displayInfo);
    return type;
  }

  /** Of a call that stakes the chain's own coin. */
  getEthStakingUiDisplayType(displayInfo: EvmDisplayInfo): UiDisplayType {
    const type = displayInfo.actionType && NATIVE_STAKING[displayInfo.actionType];
    if (!type) throw unsupported('getEthStakingUiDisplayType', displayInfo);
    return type;
  }

  override getCardDisplayType(rawData: EvmRawData): CardDisplayType {
    const { amount, data, dataType, displayInfo, blindSigning, fee } = rawData;
    const wei = new BigNumber(ethToWei(amount || 0));
    if (!wei.isInteger()) throw new Error(`${NAME}.getCardDisplayType >>> invalid amount=${amount}`);
    const value = `0x${wei.toString(16)}`;
    const tokenDecimals = fee?.tokenInfo?.decimals;
    if (CardUtils.isEvmTxAmountExceedHardwareLimit({ value, data: data ?? '', tokenDecimals }) || displayInfo)
      return CardDisplayType.Smart;
    switch (dataType) {
      case EthDataType.Transfer:
        return CardDisplayType.CoinSymbol;
      case EthDataType.SmartContract:
        return isErc20Transfer(data) && !blindSigning ? CardDisplayType.TokenSymbol : CardDisplayType.Smart;
      case EthDataType.Message:
        return CardDisplayType.Message;
      case EthDataType.TypedData:
        return CardDisplayType.TypedData;
      default:
        throw new Error(`${NAME}.getCardDisplayType unsupported dataType:${dataType}`);
    }
  }

  override async getDisplayAmount(rawData: EvmRawData, decimals: number): Promise<string> {
    const { data, blindSigning, displayInfo, amount } = rawData;
    if (data && isErc20Transfer(data) && !blindSigning)
      return moveDecimal(ERC20DecodeUtils.decodeErc20Transfer(data).value, -decimals);
    return (STAKES.includes(displayInfo?.actionType) && displayInfo?.stakingAmount) || amount;
  }

  override getDisplayApproveAmount({ data }: EvmRawData): string {
    return isErc20Grant(data) ? new BigNumber(ERC20DecodeUtils.decodeErc20Grant(data).value).toFixed() : '0';
  }

  override getDisplayMessage({ dataType, data }: EvmRawData): string {
    return dataType === EthDataType.Message ? decodeHexToUtf8(data) : '';
  }

  /** Where the parent chain takes a share, the fee follows from the transaction and can't be chosen. */
  override getFeeAccessibility(_rawData: EvmRawData): FeeAccessibility {
    if (getL1DataFeeChainConfig(this.chainId)) return FeeAccessibility.NONE;
    return this.mainCoinType === CoinType.ETH
      ? FeeAccessibility.BOTH
      : FeeAccessibility.BASED | FeeAccessibility.ADVANCED;
  }

  override shouldGenAssetChanges(rawData: EvmRawData): boolean {
    const { dataType, displayInfo, tokenContractAddress } = rawData;
    if (dataType === EthDataType.Message || dataType === EthDataType.TypedData) return false;
    if (displayInfo?.actionType === EthActionType.Withdraw && !tokenContractAddress) return false;
    return !isNft(rawData);
  }

  /** Typed data says for which chain it is meant (EIP-712): a signature for another one has no business here. */
  override findObstacle({ dataType, data = '' }: EvmRawData): Error | undefined {
    if (dataType !== EthDataType.TypedData) return undefined;
    try {
      const typedData: unknown = JSON.parse(data);
      requireTypedData(typedData, `${NAME}.findObstacle`);
      encodeTypedData(typedData);
      const { chainId } = pickSigned(typedData).domain;
      return chainId === undefined || chainId === String(this.chainId)
        ? undefined
        : new OtherNetworkError(String(chainId));
    } catch (error) {
      return new UnreadableRequestError(messageOf(error));
    }
  }

  override toCopied(address: string): string {
    return isAddress(address) ? getAddress(address) : address;
  }

  /** Ether that goes along with a call is certain, whatever the call says of itself: it needs no question. */
  override async readMovedAssets(
    args: AssetChangeArguments & { rawData: EvmRawData },
    findToken: (coinType: CoinType) => Promise<TokenFacts | undefined>,
  ): Promise<MovedAssets> {
    const { rawData } = args;
    const { dataType, data, displayInfo, amount } = rawData;
    if (dataType === EthDataType.Message || dataType === EthDataType.TypedData)
      return { assetChanges: [], isOpaque: false };
    if (dataType === EthDataType.Transfer || displayInfo) return super.readMovedAssets(args, findToken);

    const sent = (coinType: CoinType, symbol: string, sentAmount: string): AssetChange => ({
      coinType,
      symbol,
      amount: sentAmount,
      logoUrl: null,
      changeType: AssetChangeType.Send,
      tokenType: TokenType.Coin,
    });
    const ether = new BigNumber(amount || 0).isZero() ? [] : [sent(this.mainCoinType, this.symbol, amount)];
    const sentUnits =
      data && !isNft(rawData)
        ? attempt(() => ERC20DecodeUtils.findErc20SentUnits(data, rawData.fromAddress))
        : undefined;
    if (sentUnits) {
      const coinType = isToken(args.coinType)
        ? args.coinType
        : getTokenType(args.coinType, rawData.toAddress);
      try {
        const token = await findToken(coinType);
        if (!token) return { assetChanges: ether, isOpaque: true };
        const units = moveDecimal(sentUnits, -token.decimals);
        return { assetChanges: [...ether, sent(coinType, token.symbol, units)], isOpaque: false };
      } catch (error) {
        return { assetChanges: ether, isOpaque: false, failure: new Error(messageOf(error)) };
      }
    }
    return { assetChanges: ether, isOpaque: !isApproveUiDisplayType(this.getUiDisplayType(rawData)) };
  }

  override async genAssetChanges(
    args: AssetChangeArguments & { rawData: EvmRawData },
  ): Promise<AssetChange[]> {
    const { rawData } = args;
    if (!this.shouldGenAssetChanges(rawData)) return [];
    const changes = await super.genAssetChanges(args);
    const [change] = changes;
    const { displayInfo } = rawData;
    const actionType = displayInfo?.actionType;
    if (!change || changes.length !== 1 || !actionType) return changes;
    if (actionType === EthActionType.Refund) return [this.genRefundAssetChange(change, args, rawData)];
    if (!AMOUNT_FIELDS[actionType]) return changes;
    const coinType = movedCoinType(args.coinType, rawData);
    const amount = this.genEthStakeAmount(actionType, displayInfo);
    return [{ ...change, coinType, amount, symbol: symbolOf(coinType) }];
  }

  genEthStakeAmount(actionType: EthActionType, displayInfo: EvmDisplayInfo): string {
    const field = AMOUNT_FIELDS[actionType];
    const amount = field && displayInfo[field];
    if (!amount) throw new Error(`${NAME}.genEthStakeAmount >>> amount is undefined.`);
    return amount;
  }

  genRefundAssetChange(
    change: AssetChange,
    args: Pick<AssetChangeArguments, 'coinType'>,
    rawData: EvmRawData,
  ): AssetChange {
    const { refund, withdrawAmount } = rawData.displayInfo ?? {};
    const coinType = refund?.coinType ?? movedCoinType(args.coinType, rawData);
    const amount = refund?.amount ?? withdrawAmount;
    if (!amount) throw new Error(`${NAME}.genRefundAssetChange >>> refund amount is undefined.`);
    return { ...change, coinType, amount, symbol: refund?.symbol ?? symbolOf(coinType) };
  }
}

/** The vault's token where there is one. */
const movedCoinType = (coinType: CoinType, { tokenContractAddress }: EvmRawData): CoinType =>
  tokenContractAddress ? getTokenType(coinType, tokenContractAddress) : coinType;

const symbolOf = (coinType: CoinType): string => findCoinFacts(coinType)?.symbol ?? '';
