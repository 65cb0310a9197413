/**
 * Creates the payment of an order. Recipient, value and call data come from a service, so all of them are
 * compared with what the user has asked for.
 */
import { hexlify, toUtf8Bytes } from 'ethers';
import { AddressValidator } from '@/chains/addressValidator';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { attempt } from '@/chains/ethereum/contractCalls';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { givesTokensAway } from '@/chains/ethereum/givingCalls';
import { toCallData } from '@/chains/ethereum/rpcValues';
import { findMispayment } from '@/chains/ethereum/simulation/callTrial';
import { getErc20Contract, isContractError } from '@/chains/ethereum/tokenContract';
import { FailedSimulationError } from '@/chains/solana/connection';
import { DataEncoding, type SolanaRawData, SolDataType } from '@/chains/solana/solanaRawData';
import { AssetChangeType } from '@/chains/wallet/assetChange';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import { FromMinCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, getTokenAddress, isEvm, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { moveDecimal, readUnits, toWholeUnits } from '@/coins/units';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { isNobodys } from '@/features/recipient/address/nobodysAddress';
import { getWalletService } from '@/services/wallets/walletService';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { toListText } from '@/ui/i18n/listText';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { isDecimalPlacesTooLong } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { ObjectUtils } from '@/utils/objects';
import { isSameText } from '@/utils/texts';
import type { ExchangeDomainData, TakenToken } from './exchangeDomainData';
import { OrderMismatchError } from './orderMismatch';

type Payer = Pick<AddressEntity, 'index' | 'address' | 'keyId'>;
type PayWallet = Pick<WalletDTO, 'symbol' | 'decimals'>;

const SCREEN = 'ExchangeConfirmOrderScreen';

/** Providers may write fewer digits than were entered. */
const LEAST_WRITTEN = 0.9999;

export const RawDataMapper = {
  mapFromExchangeDomain(order: ExchangeDomainData, wallet: PayWallet, payer: AddressEntity): RawData {
    const { askedAmount, excludeInscription, swapInfo } = order;
    const need = <T>(value: T, name: string) =>
      ObjectUtils.checkNotNil(
        value || undefined,
        `${SCREEN}.useRawDataFromSwapInfo >> ${name} does not exist`,
      );
    const { transaction, fromAmount, fromCurrency, payinExtraId } = need(swapInfo, 'swapInfo');
    const coinType = need(fromCurrency.coinType, 'coinType');
    const toAddress = need(transaction.to, 'to address');
    // A contract account (EIP-7702) could execute the call data in the payer's name.
    if (isSameText(toAddress, payer.address)) throw new OrderMismatchError('address');
    const written = new BigNumber(need(fromAmount, 'fromAmount'));
    if (!written.lte(askedAmount) || !written.gte(new BigNumber(askedAmount).times(LEAST_WRITTEN)))
      throw new OrderMismatchError('amount');
    // Rounding would change the amount, and the provider wouldn't recognise the payment.
    if (isDecimalPlacesTooLong(Number(wallet.decimals), written.toFixed()))
      throw new OrderMismatchError('digits');
    const rawData = transaction.data
      ? RawDataMapper.createRawDataForSmartContract(order, wallet, payer)
      : createRawDataForSending({
          coinType,
          amount: fromAmount,
          selectedAddress: payer,
          toAddress,
          walletEntity: wallet,
          memoOrTag: payinExtraId,
          excludeInscription,
          txOrigin: TxOrigin.Order,
        });
    if (!transaction.data && !isDepositAddress(coinType, toAddress)) throw new OrderMismatchError('address');
    requireMemo(rawData, payinExtraId);
    // The payment itself is shown, and nobody has to be warned of it.
    const mostTaken = order.mostTaken?.filter(({ isMore }) => isMore);
    return {
      ...rawData,
      txOrigin: TxOrigin.Order,
      requester: swapInfo.provider,
      mostTaken:
        mostTaken && toListText(mostTaken.map(({ amount, symbol }) => `${toShownAmount(amount)} ${symbol}`)),
    };
  },

  createRawDataForSmartContract(order: ExchangeDomainData, wallet: PayWallet, payer: Payer): RawData {
    const { fromCurrency, transaction } = order.swapInfo;
    const { coinType } = fromCurrency;
    const { to, data } = transaction;
    const shared = { coinType, fromAddress: payer.address, index: payer.index, toAddress: to, data };
    if (getMainCoin(coinType) === CoinType.SOL) {
      const rawData: SolanaRawData = {
        ...shared,
        amount: order.askedAmount,
        dataType: SolDataType.sendSmartTransaction,
        dataEncoding: DataEncoding.Base64,
      };
      return rawData;
    }
    if (!isEvm(coinType)) throw new OrderMismatchError(`call data on ${coinType}`);
    if (!AddressValidator.validate(coinType, to)) throw new OrderMismatchError('address');
    return {
      ...shared,
      amount: readEther(order),
      data: requirePayment(order, wallet, payer),
      dataType: EthDataType.SmartContract,
      fee: RawDataMapper.getEthFee(order.swapInfo),
    } satisfies EvmRawData;
  },

  getEthFee: ({ transaction: { gas } }: ExchangeDomainData['swapInfo']): EvmRawData['fee'] =>
    gas ? { gasLimit: gas } : {},
};

/** Orders without call data may contain the token's own contract, where the payment would be lost. */
const isDepositAddress = (coinType: CoinType, address: string): boolean =>
  AddressValidator.validate(coinType, address) && !isNobodys(coinType, address);

/** What the fee for reaching another chain may become after the offer. */
const MOST_FEE = 1.1;

/**
 * The value that is sent with a call: the paid amount, if it is the chain's own coin, and the fee for
 * reaching another chain.
 */
function readEther({ swapInfo, quote, askedAmount }: ExchangeDomainData): string {
  const { fromCurrency, fromAmount, transaction } = swapInfo;
  const ether = readUnits(transaction.value || 0, 18);
  const [least, asked] = isToken(fromCurrency.coinType) ? ['0', '0'] : [fromAmount, askedAmount];
  const most = new BigNumber(quote.feeInfo.crossChainFee || 0).times(MOST_FEE).plus(asked);
  if (most.lt(ether) || new BigNumber(least).gt(ether)) throw new OrderMismatchError('value');
  return ether;
}

/**
 * Calls that send tokens contain the amount. Calls that give tokens away in other ways, or only allow
 * somebody to take them later, aren't valid payments.
 */
function requirePayment(order: ExchangeDomainData, { decimals }: PayWallet, payer: Payer): string {
  const { transaction, fromCurrency, fromAmount } = order.swapInfo;
  const { to } = transaction;
  // In lower case, as it is signed: function selectors are compared as text.
  const data = attempt(() => toCallData(transaction.data));
  if (!data) throw new OrderMismatchError('call data');
  const sent = ERC20DecodeUtils.findErc20SentUnits(data, payer.address);
  if (!sent) {
    if (givesTokensAway(data)) throw new OrderMismatchError('permission');
    return data;
  }
  const isAsked =
    isToken(fromCurrency.coinType) &&
    isSameText(to, getTokenAddress(fromCurrency.coinType)) &&
    [order.askedAmount, fromAmount].some(amount => BigInt(sent) === BigInt(toWholeUnits(amount, decimals)));
  if (!isAsked) throw new OrderMismatchError('token');
  return data;
}

/** Checks that the memo or tag is in the payment: without it, the provider can't assign the payment. */
function requireMemo({ memoOrTag, data }: RawData, memo?: string): void {
  if (!memo || String(memoOrTag ?? '') === memo) return;
  if (data?.toLowerCase().includes(hexlify(toUtf8Bytes(memo)).slice(2))) return;
  throw new OrderMismatchError(`memo ${memo}`);
}

/** In SOL: covers the network fee of a swap, and the deposits of a few new accounts. */
const MOST_BESIDE = '0.02';
/** Some account of the transaction does. */
const LACKS_SOL = /^insufficient (lamports|funds for)/;

/** The estimated fee has no deposits for new accounts, so "Max" may leave too little for the first purchase of a token. */
async function requireSolBeside(
  wallet: Pick<Wallet, 'getBalance'>,
  { coinType, fromAddress }: RawData,
  askedAmount: string,
): Promise<void> {
  const held = new BigNumber(await wallet.getBalance(CoinType.SOL, fromAddress));
  if (held.minus(isToken(coinType) ? 0 : askedAmount).lt(MOST_BESIDE))
    throw new FromMinCoinBalanceNotEnoughError('No SOL for deposits', CoinType.SOL, MOST_BESIDE, '0');
}

/**
 * The provider creates the whole transaction on Solana, and the call on EVM chains. If the simulation shows
 * that more would be paid than the user asked for, it is refused.
 */
export async function requireNoMoreLeaves(
  wallet: Pick<Wallet, 'simulateTx' | 'givesRights' | 'getBalance'>,
  rawData: RawData,
  { swapInfo, askedAmount }: Pick<ExchangeDomainData, 'swapInfo' | 'askedAmount'>,
): Promise<void> {
  const { dataType } = rawData as SolanaRawData | EvmRawData;
  const isEvmCall = dataType === EthDataType.SmartContract;
  if (!isEvmCall && dataType !== SolDataType.sendSmartTransaction) return;
  const trial = await wallet.simulateTx(rawData).catch(async error => {
    // Without an answer, the confirmation shows a warning.
    if (!(error instanceof FailedSimulationError) || wallet.givesRights(rawData)) return;
    if (LACKS_SOL.test(error.message)) await requireSolBeside(wallet, rawData, askedAmount);
    // Later, it may work, and take something else.
    throw new TransactionWouldFailError(error.message);
  });
  if (isEvmCall && !trial) await requireOnlyPayment(rawData, swapInfo, askedAmount);
  if (trial?.allowances?.length || (trial?.givesRights ?? wallet.givesRights(rawData)))
    throw new OrderMismatchError('permission');
  for (const { coinType, amount, changeType } of trial?.assetChanges ?? []) {
    if (changeType !== AssetChangeType.Send) continue;
    const asked = isSameText(coinType, swapInfo.fromCurrency.coinType) ? askedAmount : 0;
    const most =
      isEvmCall && coinType === getMainCoin(rawData.coinType)
        ? rawData.amount
        : new BigNumber(asked).plus(coinType === CoinType.SOL ? MOST_BESIDE : 0);
    if (!new BigNumber(amount).lte(most)) throw new OrderMismatchError(`${amount} of ${coinType}`);
  }
}

/** Of what the phone's own wallet signs, no scanning service hears. So its node tries it. */
async function requireOnlyPayment(
  rawData: EvmRawData,
  { fromCurrency: { coinType } }: ExchangeDomainData['swapInfo'],
  askedAmount: string,
): Promise<void> {
  const { decimals } = requireWallet(coinType);
  const units = moveDecimal(askedAmount, Number(decimals));
  const mistake = await findMispayment(rawData, { coinType, units });
  if (mistake) throw new OrderMismatchError(mistake);
}

/** What the called contract could take of the wallet's tokens because of its allowances. Undefined if that is unknown. */
export async function findMostTaken(
  { coinType, fromAddress, toAddress, data }: RawData,
  askedAmount: string,
): Promise<TakenToken[] | undefined> {
  if (!data || !isEvm(coinType)) return undefined;
  const cardId = requireCurrentCardId(getStore().getState(), 'findMostTaken');
  const tokens = getWalletService().queryWalletsByFilter({
    cardId,
    sameNetworkCoinType: coinType,
    isMainCoin: false,
  });
  const read = async ({ coinType: token, symbol, decimals }: WalletDTO): Promise<TakenToken> => {
    const contract = getErc20Contract(token);
    const allowed: bigint = await contract.getFunction('allowance')(fromAddress, toAddress);
    const held: bigint = allowed && (await contract.getFunction('balanceOf')(fromAddress));
    const most = moveDecimal(String(allowed < held ? allowed : held), -Number(decimals));
    // The payment itself was requested, and its allowance exists by now.
    const paid = isSameText(token, coinType) ? askedAmount : '0';
    return { symbol, amount: BigNumber.max(most, paid).toFixed(), isMore: new BigNumber(most).gt(paid) };
  };
  // Nobody can take a token whose contract is dead.
  const skipDead = (error: unknown) => {
    if (!isContractError(error)) throw error;
  };
  const found = await Promise.all(tokens.map(token => read(token).catch(skipDead))).catch(() => undefined);
  return found?.flatMap(token => (token && token.amount !== '0' ? token : []));
}

/** Resolves to what could be taken. Somebody waits for both answers, so neither question waits for the other's. */
export async function checkCall(
  wallet: Parameters<typeof requireNoMoreLeaves>[0],
  rawData: RawData,
  order: Parameters<typeof requireNoMoreLeaves>[2],
): Promise<TakenToken[] | undefined> {
  const [mostTaken] = await Promise.all([
    findMostTaken(rawData, order.askedAmount),
    requireNoMoreLeaves(wallet, rawData, order),
  ]);
  return mostTaken;
}

/** The stored one of the current card. */
function requireWallet(coinType: CoinType): WalletDTO {
  const cardId = requireCurrentCardId(getStore().getState(), `${SCREEN}.requireWalletEntity`);
  return ObjectUtils.checkNotNil(
    getWalletService().findOneByFilter({ cardId, coinType }),
    `${SCREEN}.requireWalletEntity >> wallet not found`,
  );
}

/** Uses the stored wallet of the current card. */
export function createRawDataFromExchange(order: ExchangeDomainData): RawData {
  const { coinType } = order.swapInfo.fromCurrency;
  const wallet = requireWallet(coinType);
  const { cardId } = wallet;
  const address = order.fromAddresses[0]?.address ?? '';
  const payer = ObjectUtils.checkNotNil(
    getWalletRepository().findOneAddressByFilter({ cardId, coinType, address }),
    `${SCREEN}.requireAddressEntity >> address not found`,
  );
  return RawDataMapper.mapFromExchangeDomain(order, wallet, payer);
}
