/*
 * Decides how an EVM request is shown in the app and on the card, and what it will move. Staking
 * and vault calls are recognized first through their display info, then NFT calls, and the rest
 * goes by data type. The display type found this way also decides whether asset changes are
 * generated and whether an undecoded call counts as opaque. Moved assets are read from the call or
 * typed data itself, with token facts from a lookup that the caller passes in. Problems there are
 * returned as opacity or a failure, while unsupported display types throw.
 */
import { CardUtils } from 'card/services/cardUtils';
import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { canShowToken } from 'coin-packages/ethereum/token';
import { encodeTypedData, pickSigned, requireTypedData } from 'coin-packages/ethereum/typedData';
import { ZeroAddress } from 'ethers';
import { getTokenType, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { ethToWei, moveDecimal } from '@/coins/units';
import { getSymbol } from '@/services/coins/coinLookup';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { findLbtcSentUnits } from '@/services/lombard/lbtcContract';
import { toDateTimeText } from '@/ui/i18n/dateText';
import { i18n } from '@/ui/i18n/i18n';
import { toSentences } from '@/ui/i18n/listText';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { BigNumber } from '@/utils/decimal';
import { errorOf, isSameText, messageOf } from '@/utils/texts';
import {
  type AssetChange,
  AssetChangeType,
  type MovedAssets,
  type TokenFacts,
  TokenType,
} from '../wallet/assetChange';
import { type AssetChangeArguments, BaseDisplayAdapter } from '../wallet/displayAdapter';
import { OtherNetworkError, OtherRequestError, UnreadableRequestError } from '../wallet/errors';
import { CardDisplayType, FeeAccessibility, isApproveUiDisplayType, UiDisplayType } from '../wallet/kinds';
import { PRESENTATIONS } from '../wallet/presentation';
import { toChecksumAddress } from './checksum';
import { attempt, EthSmartContractCallParser } from './contractCalls';
import { ERC20DecodeUtils, isErc20Grant } from './erc20';
import {
  EthActionType,
  EthDataType,
  EthTokenStandard,
  type EvmDisplayInfo,
  type EvmRawData,
} from './evmRawData';
import { findSaltNetwork, givesAccountAway, readSignedTakings, type Taking } from './givingSignatures';
import { getL1DataFeeChainConfig } from './l1DataFee';
import { decodeHexToUtf8, isHashMessage } from './messageText';
import { putKnownFirst, readOrderChanges } from './orderChanges';
import { toPieceName } from './pieceName';
import { AMOUNT_FIELDS, findMismatch, movedCoinType, readDisplayInfo, readVaultOrder } from './stakingCalls';
import { findEndOfUsdtAllowance, isEndOfUsdtAllowance } from './usdtAllowance';

const NAME = 'EthereumDisplayAdapter';

/**
 * Goes by the token details that come with the request, not by its data. Without details a call is
 * treated as one for a coin or token.
 */
export const isNft = ({ tokenDetails }: EvmRawData): boolean =>
  tokenDetails?.standard === EthTokenStandard.ERC721 || tokenDetails?.standard === EthTokenStandard.ERC1155;

/** The NFT that the sender transfers; undefined for any other call. */
function readSentPiece({
  data = '',
  fromAddress,
}: EvmRawData): { tokenId: string; amount: string } | undefined {
  // ERC-721 is tried first, and its amount is always 1. If the call parses as such a transfer but
  // moves a piece of someone else, the search ends there and ERC-1155 isn't tried.
  const { parseErc721Transfer, parseErc1155Transfer } = EthSmartContractCallParser;
  const single = attempt(() => parseErc721Transfer(data));
  if (single) return isSameText(single.from, fromAddress) ? { ...single, amount: '1' } : undefined;
  const edition = attempt(() => parseErc1155Transfer(data));
  return edition && isSameText(edition.from, fromAddress) ? { ...edition, tokenId: edition.id } : undefined;
}

/**
 * An undefined result means that the token is unknown, a rejection that the lookup failed. The
 * readers below report the first as opaque and the second as a failure.
 */
type FindToken = (coinType: CoinType) => Promise<TokenFacts | undefined>;

/**
 * Gives the amount in the token's smallest units. NFTs are left out because ERC-721 and ERC-20
 * share the selector of transferFrom, so a token ID would be read as an amount.
 */
function findTokenUnits(rawData: EvmRawData): string | undefined {
  const { data, fromAddress } = rawData;
  if (!data || isNft(rawData)) return undefined;
  return attempt(() => ERC20DecodeUtils.findErc20SentUnits(data, fromAddress));
}

const sent = (coinType: CoinType, symbol: string, amount: string): AssetChange => ({
  coinType,
  symbol,
  amount,
  logoUrl: null,
  changeType: AssetChangeType.Send,
  tokenType: TokenType.Coin,
});

/**
 * Refund is listed only for refunds that don't say whether they concern a deposit; the others are
 * decided before this table is read. An action without an entry makes the display type throw.
 */
const TOKEN_VAULT: Partial<Record<EthActionType, UiDisplayType>> = {
  [EthActionType.Approve]: UiDisplayType.Approve,
  [EthActionType.Deposit]: UiDisplayType.Stake,
  [EthActionType.Withdraw]: UiDisplayType.Unstake,
  [EthActionType.Redeem]: UiDisplayType.Unstake,
  [EthActionType.GauntletDeposit]: UiDisplayType.GauntletDeposit,
  [EthActionType.GauntletWithdraw]: UiDisplayType.GauntletWithdraw,
  [EthActionType.GauntletRedeem]: UiDisplayType.GauntletWithdraw,
  [EthActionType.Refund]: UiDisplayType.GauntletWithdraw,
};

/** Lending vaults have their own terms for deposits and withdrawals. */
const LENDING: Partial<Record<AssetChangeType, AssetChangeType>> = {
  [AssetChangeType.Stake]: AssetChangeType.GauntletDeposit,
  [AssetChangeType.Unstake]: AssetChangeType.GauntletWithdraw,
};

/**
 * Separate from the vault table because the same action means something else here: Withdraw is an
 * unstake for a token vault, but a step of its own after unstaking the main coin.
 */
const NATIVE_STAKING: Partial<Record<EthActionType, UiDisplayType>> = {
  [EthActionType.Stake]: UiDisplayType.Stake,
  [EthActionType.Unstake]: UiDisplayType.EthUnstake,
  [EthActionType.Withdraw]: UiDisplayType.EthWithdraw,
};

/** By the cards' own rule. They sign all other transfers as contract calls. The fee estimate looks the token up. */
const isShownAsToken = ({ amount, fee }: EvmRawData): boolean =>
  !Number(amount) && (fee?.tokenInfo ? canShowToken({ info: fee.tokenInfo }) : !fee?.gasLimit);

const unsupported = (method: string, info: EvmDisplayInfo) =>
  new Error(`${NAME}.${method} unsupported displayInfo:${JSON.stringify(info, null, 2)}`);

/** How EVM requests are presented. */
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
    const { tokenContractAddress, dataType, data } = rawData;
    // Display info takes precedence over the data type, since a staking call would otherwise
    // appear as a plain contract call. A token contract address tells a token vault from staking
    // of the main coin.
    const displayInfo = readDisplayInfo(rawData, this.cardId);
    if (displayInfo)
      return tokenContractAddress
        ? this.getStableCoinUiDisplayType(displayInfo)
        : this.getEthStakingUiDisplayType(displayInfo);
    // Must come before the ERC-20 check below. Both standards use the same selector for approve,
    // so an NFT approval would otherwise be shown as a token allowance with the token ID as its
    // amount.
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
    // The bytes of a message may look like a call.
    if (!isNft(rawData) || rawData.dataType !== EthDataType.SmartContract) return undefined;
    const { tokenDetails, data = '' } = rawData;
    // ERC-1155 has no approval for a single piece, so only ERC-721 is tried here. Approving the
    // zero address is how ERC-721 withdraws such an approval.
    const single =
      tokenDetails?.standard === EthTokenStandard.ERC721 &&
      attempt(() => EthSmartContractCallParser.parseErc721Approve(data));
    if (single)
      return single.to === ZeroAddress ? UiDisplayType.RevokeSingleNFT : UiDisplayType.ApproveSingleNFT;
    const all = attempt(() => EthSmartContractCallParser.parseErc721SetApprovalForAll(data));
    // For NFT calls that are no approval this is undefined, and the caller goes on to the data
    // type.
    return all && (all.approved ? UiDisplayType.ApproveAllNFT : UiDisplayType.RevokeAllNFT);
  }

  /** For calls to token vaults. */
  getStableCoinUiDisplayType(displayInfo: EvmDisplayInfo): UiDisplayType {
    const { actionType, refund } = displayInfo;
    // The comparison with undefined matters: false is a real answer and means that a withdrawal is
    // cancelled, while true reclaims a deposit.
    if (actionType === EthActionType.Refund && refund?.isDeposit !== undefined)
      return refund.isDeposit ? UiDisplayType.GauntletReclaim : UiDisplayType.GauntletCancelWithdrawal;
    const type = actionType && TOKEN_VAULT[actionType];
    if (!type) throw unsupported('getStableCoinUiDisplayType', displayInfo);
    return type;
  }

  /** For calls that stake the main coin. */
  getEthStakingUiDisplayType(displayInfo: EvmDisplayInfo): UiDisplayType {
    const type = displayInfo.actionType && NATIVE_STAKING[displayInfo.actionType];
    if (!type) throw unsupported('getEthStakingUiDisplayType', displayInfo);
    return type;
  }

  override getCardDisplayType(rawData: EvmRawData): CardDisplayType {
    const { amount, data, dataType, displayInfo, blindSigning, fee } = rawData;
    // An empty amount counts as 0. More than 18 decimals would leave a fraction of a wei, which
    // can't be signed, so it throws.
    const wei = new BigNumber(ethToWei(amount || 0));
    if (!wei.isInteger()) throw new Error(`${NAME}.getCardDisplayType >>> invalid amount=${amount}`);
    const value = `0x${wei.toString(16)}`;
    const tokenDecimals = fee?.tokenInfo?.decimals;
    // Comes before the data type: amounts beyond the card's limit and requests with display info
    // use the smart display, even if they are plain transfers.
    if (CardUtils.isEvmTxAmountExceedHardwareLimit({ value, data: data ?? '', tokenDecimals }) || displayInfo)
      return CardDisplayType.Smart;
    switch (dataType) {
      case EthDataType.Transfer:
        return CardDisplayType.CoinSymbol;
      case EthDataType.SmartContract:
        // A token's symbol needs a readable transfer, no blind signing, no main coin sent along
        // and a token that the card can show. Before the fee estimate has brought a gas limit, a
        // missing token record doesn't count against it.
        return isErc20Transfer(data) && !blindSigning && isShownAsToken(rawData)
          ? CardDisplayType.TokenSymbol
          : CardDisplayType.Smart;
      case EthDataType.Message:
        return CardDisplayType.Message;
      case EthDataType.TypedData:
        return CardDisplayType.TypedData;
      default:
        throw new Error(`${NAME}.getCardDisplayType unsupported dataType:${dataType}`);
    }
  }

  override async getDisplayAmount(rawData: EvmRawData, decimals: number): Promise<string> {
    const { data, blindSigning, amount } = rawData;
    // The amount in the call data counts here, not the request's own. With 6 decimals, 1500000
    // units become 1.5.
    if (data && isErc20Transfer(data) && !blindSigning)
      return moveDecimal(ERC20DecodeUtils.decodeErc20Transfer(data).value, -decimals);
    const displayInfo = readDisplayInfo(rawData, this.cardId);
    if (!displayInfo) return amount;
    const { actionType, refund } = displayInfo;
    // The action names the field that holds its amount. Actions without such a field use the
    // refund's amount, and if that is missing too, the request's own amount remains.
    const field = actionType && AMOUNT_FIELDS[actionType];
    return (field ? displayInfo[field] : refund?.amount) ?? amount;
  }

  override getDisplayApproveAmount({ data }: EvmRawData): string {
    // The result is in the token's smallest units, not moved by its decimals. toFixed writes all
    // digits, where a very large allowance would otherwise get an exponent.
    return isErc20Grant(data) ? new BigNumber(ERC20DecodeUtils.decodeErc20Grant(data).value).toFixed() : '0';
  }

  /** For vault orders, the terms besides their amount. */
  override async fetchNote(rawData: EvmRawData): Promise<string | undefined> {
    // The check on the request alone runs first, so the asynchronous search is skipped when it
    // already gives the answer.
    if (isEndOfUsdtAllowance(rawData) || (await findEndOfUsdtAllowance(rawData)))
      return i18n.t('tx_des_usdtAllowanceNote');
    if (rawData.dataType === EthDataType.TypedData) {
      const { orders } = readSignedTakings(rawData.data, rawData.fromAddress);
      return orders?.some(({ isPriceLater }) => isPriceLater) ? i18n.t('tx_des_priceLater') : undefined;
    }
    const order = readVaultOrder(rawData);
    if (!order) return super.fetchNote(rawData);
    const { coinType, leastAmount, tip, deadline } = order;
    const toText = (amount: string) => `${toShownAmount(amount)} ${getSymbol(coinType)}`;
    const date = toDateTimeText(deadline);
    // A least amount marks a withdrawal; without one the order is read as a deposit. The tip gets
    // its own sentence only if it isn't zero or missing.
    const notes = leastAmount
      ? [i18n.t('tx_des_vaultWithdrawNote', { amount: toText(leastAmount), date })]
      : [i18n.t('tx_des_vaultDepositNote', { date })];
    if (Number(tip)) notes.push(i18n.t('tx_des_vaultTipNote', { amount: toText(tip) }));
    return toSentences(...notes);
  }

  override getDisplayMessage({ dataType, data }: EvmRawData): string {
    return dataType === EthDataType.Message ? decodeHexToUtf8(data) : '';
  }

  /** Fees on rollups with an L1 fee can't be edited. */
  override getFeeAccessibility({ fee }: EvmRawData): FeeAccessibility {
    // Either sign of an L1 fee is enough: the chain's configuration or a nonzero fee already read
    // from the oracle.
    if (getL1DataFeeChainConfig(this.chainId) || Number(fee?.l1FeeFromOracle)) return FeeAccessibility.NONE;
    return this.mainCoinType === CoinType.ETH
      ? FeeAccessibility.BOTH
      : FeeAccessibility.BASED | FeeAccessibility.ADVANCED;
  }

  override shouldGenAssetChanges(rawData: EvmRawData): boolean {
    // NFTs are ruled out before the display type is looked up, as their changes come from
    // readMovedAssets instead.
    return !isNft(rawData) && !!PRESENTATIONS[this.getUiDisplayType(rawData)].change;
  }

  /**
   * Typed data and transactions may name a chain ID. Requests for another chain are refused.
   */
  override findObstacle(rawData: EvmRawData): Error | undefined {
    const { dataType, data = '', chainId } = rawData;
    // Everything is inside the try, so broken JSON, typed data that can't be encoded or a chain ID
    // that isn't a number becomes an obstacle to show rather than an exception.
    try {
      const difference = findMismatch(rawData, this.cardId);
      if (difference) return new OtherRequestError(difference);
      if (dataType !== EthDataType.TypedData) return this.findOtherNetwork(chainId);
      const typedData: unknown = JSON.parse(data);
      requireTypedData(typedData, `${NAME}.findObstacle`);
      // The result isn't needed. This is a trial run, so that data which can't be encoded is
      // refused now and not during signing.
      encodeTypedData(typedData);
      return this.findOtherNetwork(pickSigned(typedData).domain.chainId);
    } catch (error) {
      return new UnreadableRequestError(messageOf(error));
    }
  }

  private findOtherNetwork(chainId: unknown): Error | undefined {
    // Converting both sides lets 61, "61" and "0x3d" count as the same chain. A request that names
    // no chain passes.
    if (chainId === undefined || BigInt(String(chainId)) === BigInt(this.chainId)) return undefined;
    return new OtherNetworkError(String(chainId));
  }

  override givesRights({ dataType, data, fromAddress }: EvmRawData): boolean {
    return dataType === EthDataType.TypedData && givesAccountAway(data, fromAddress);
  }

  override toCopied(address: string): string {
    return toChecksumAddress(address);
  }

  override async readMovedAssets(
    args: AssetChangeArguments & { rawData: EvmRawData },
    findToken: FindToken,
  ): Promise<MovedAssets> {
    const { rawData } = args;
    const { dataType, data, amount } = rawData;
    if (dataType === EthDataType.Message)
      return { assetChanges: [], isOpaque: false, isHash: isHashMessage(data) };
    if (dataType === EthDataType.TypedData) return this.#readSignedTakings(rawData, findToken);
    // Plain transfers and recognized staking calls need no decoding here, so the general reading
    // handles them. Only other contract calls go on to the steps below.
    if (dataType === EthDataType.Transfer || readDisplayInfo(rawData, this.cardId))
      return super.readMovedAssets(args, findToken);
    const called = await this.#readCall(args, findToken);
    // The value of a call is certain, even when the rest can't be decoded.
    const ether = new BigNumber(amount || 0).isZero() ? [] : [sent(this.mainCoinType, this.symbol, amount)];
    return { ...called, assetChanges: [...ether, ...called.assetChanges] };
  }

  /** What a call moves beside its own value. */
  async #readCall(
    { coinType, rawData }: AssetChangeArguments & { rawData: EvmRawData },
    findToken: FindToken,
  ): Promise<MovedAssets> {
    const { toAddress, data = '' } = rawData;
    const piece = isNft(rawData) && readSentPiece(rawData);
    if (piece) return { assetChanges: [this.#toPieceChange(rawData, piece)], isOpaque: false };
    // This token is looked for on Ethereum only. The text "0" is truthy, so it needs its own line:
    // without it, a call that sends nothing would be listed as sending 0.
    const lbtcUnits = this.mainCoinType === CoinType.ETH ? findLbtcSentUnits(toAddress, data) : undefined;
    if (lbtcUnits === '0') return { assetChanges: [], isOpaque: false };
    const units = lbtcUnits ?? findTokenUnits(rawData);
    // Without units the call is opaque, unless it is an approval, which has a display of its own
    // and moves nothing by itself.
    if (!units)
      return { assetChanges: [], isOpaque: !isApproveUiDisplayType(this.getUiDisplayType(rawData)) };
    // If the request only knows the main coin, the called contract is taken as the token.
    const token = isToken(coinType) ? coinType : getTokenType(coinType, toAddress);
    try {
      const facts = await findToken(token);
      const change = facts && sent(token, facts.symbol, moveDecimal(units, -facts.decimals));
      return { assetChanges: change ? [change] : [], isOpaque: !change };
    } catch (error) {
      // A failed lookup isn't called opaque, because the call itself was understood. The error
      // goes along so that the caller can tell the two apart.
      return { assetChanges: [], isOpaque: false, failure: errorOf(error) };
    }
  }

  #toPieceChange(
    { toAddress, tokenDetails: { name, imageUrl } = {} }: EvmRawData,
    { tokenId, amount }: { tokenId: string; amount: string },
  ): AssetChange {
    // The same format as in simulations, so that both results refer to the same NFT.
    const coinType = getTokenType(this.mainCoinType, toAddress);
    const change = sent(coinType, toPieceName(name, tokenId), amount);
    return { ...change, logoUrl: imageUrl ?? null, tokenType: TokenType.NFT, nftId: tokenId };
  }

  /** What others can take with a signature for typed data. A token that can't be read costs itself alone. */
  async #readSignedTakings(
    { data, fromAddress, isPriceShown }: EvmRawData,
    findToken: FindToken,
  ): Promise<MovedAssets> {
    const { takings, orders, isOpaque } = readSignedTakings(data, fromAddress);
    // With the price already shown, listing the changes would repeat it, but opacity is still
    // passed on.
    if (isPriceShown) return { assetChanges: [], isOpaque };
    if (orders) {
      const { mainCoinType: coinType, symbol, cardId } = this;
      const ordered = await readOrderChanges(orders, { coinType, symbol, cardId, findToken });
      return { ...ordered, isOpaque: isOpaque || ordered.isOpaque };
    }
    // A domain may name its network in the salt. The tokens are then looked up on that network,
    // otherwise on this adapter's own.
    const network = findSaltNetwork(data) ?? this.mainCoinType;
    const failures: Error[] = [];
    // Taking without a token means the main coin with its 18 decimals. Units may be missing, and
    // then the amount stays empty instead of becoming 0.
    const read = async ({ token, units, ...taking }: Taking) => {
      const coinType = token ? getTokenType(network, token) : this.mainCoinType;
      const facts = token ? await findToken(coinType) : { symbol: this.symbol, decimals: 18 };
      return facts && { ...taking, ...facts, coinType, amount: units && moveDecimal(units, -facts.decimals) };
    };
    // Each error is caught per taking, since one rejection would otherwise make Promise.all drop
    // the others. A failed taking leaves undefined, which is filtered out below.
    const found = await Promise.all(
      takings.map(taking => read(taking).catch(error => void failures.push(errorOf(error)))),
    );
    const known = putKnownFirst(
      this.cardId,
      found.flatMap(taking => taking ?? []),
    );
    // Takings that are neither known nor failed make the result opaque. Of three takings with one
    // known and one failed, 1 + 1 is less than 3, so one token wasn't found. Allowances without an
    // amount are kept, other takings without one are not.
    return {
      assetChanges: known.flatMap(({ isAllowance, coinType, symbol, amount }) =>
        isAllowance || !amount ? [] : sent(coinType, symbol, amount),
      ),
      allowances: known.flatMap(({ isAllowance, to, symbol, amount }) =>
        isAllowance ? { spender: this.toCopied(to), symbol, amount } : [],
      ),
      isOpaque: isOpaque || known.length + failures.length < takings.length,
      failure: failures[0],
    };
  }

  /** For vault calls: the token that goes into the vault or comes out of it. */
  override async genAssetChanges(
    args: AssetChangeArguments & { rawData: EvmRawData },
  ): Promise<AssetChange[]> {
    const { rawData } = args;
    if (!this.shouldGenAssetChanges(rawData)) return [];
    const displayInfo = readDisplayInfo(rawData, this.cardId);
    if (!displayInfo) return super.genAssetChanges(args);
    // A refund may name its own coin, which takes precedence over the one derived from the call.
    const coinType = displayInfo.refund?.coinType ?? movedCoinType(args.coinType, rawData);
    const changes = await super.genAssetChanges({ ...args, coinType });
    // Staking of the main coin keeps the general terms. For token vaults only stake and unstake
    // are renamed, and other changes stay as they are.
    if (!rawData.tokenContractAddress) return changes;
    return changes.map(change => ({
      ...change,
      changeType: LENDING[change.changeType] ?? change.changeType,
    }));
  }
}
