/** Everything that needs Sui's library: node requests and transactions. Loaded when the chain is first used. */
import { TransactionError } from '@mysten/sui/client';
import { SuiGrpcClient } from '@mysten/sui/grpc';
import { Inputs, Transaction, type TransactionArgument } from '@mysten/sui/transactions';
import { isValidSuiAddress, SUI_DECIMALS, toBase64 } from '@mysten/sui/utils';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { amountToTokenUnit, moveDecimal } from '@/coins/units';
import { Config } from '@/platform/config/config';
import { BigNumber } from '@/utils/decimal';
import type { ReadBack } from '../wallet/readBack';
import { FromTokenBalanceNotEnoughError } from '../wallet/validation';
import {
  SuiFallbackFeeNotSignableError,
  SuiInvalidAmountError,
  SuiInvalidGasError,
  SuiInvalidToAddressError,
  SuiNoCoinSourceError,
} from './errors';
import { fetchForSuiGrpc } from './fetchForSuiGrpc';
import type { ObjectReference, SuiFee, SuiRawData } from './suiRawData';

export { Transaction, TransactionError };

const NAME = 'SuiUtils';

/**
 * The text format makes the replies base64, which `fetchForSuiGrpc` can pass on without streaming.
 */
export const createSuiGrpcClient = (): SuiGrpcClient =>
  new SuiGrpcClient({
    network: 'mainnet',
    baseUrl: Config.getSuiNodeUrl(),
    fetch: fetchForSuiGrpc,
    format: 'text',
  });

/** Whether an address is the ID of a token's package, a coin or the like. What is sent to these is usually lost. */
export async function isObject(address: string): Promise<boolean> {
  const { objects } = await createSuiGrpcClient().getObjects({ objectIds: [address] });
  // An ID without an object is listed as an `Error`, so it doesn't count.
  return objects.some(object => !(object instanceof Error));
}

/** The page size for coins, and the maximum number of coins in a payment. */
const LIMIT = 500;

/** Rounds down to the smallest unit. */
export const toUnitAmountBigInt = (amount: string, decimals: number): bigint =>
  BigInt(new BigNumber(amountToTokenUnit(amount || '0', decimals)).toFixed(0, BigNumber.ROUND_DOWN));

/**
 * Without a token, or with decimals that can't be parsed, SUI's own 9 decimals apply.
 */
export function decimalsOf({ tokenInfo }: SuiRawData): number {
  const decimals = Number.parseInt(tokenInfo?.decimals ?? '', 10);
  return Number.isNaN(decimals) ? SUI_DECIMALS : decimals;
}

const addTransfer = (transaction: Transaction, toAddress: string, amount: bigint): void => {
  // The amount is split off the gas coin, so the payment and its fee come out of the same SUI.
  const [coin] = transaction.splitCoins(transaction.gas, [transaction.pure.u64(amount)]);
  transaction.transferObjects([coin], transaction.pure.address(toAddress));
};

/** The transaction for fee estimates. */
export function getTransaction(from: string, to: string, amount: bigint): Transaction {
  const transaction = new Transaction();
  transaction.setSender(from);
  addTransfer(transaction, to, amount);
  return transaction;
}

/** The coin objects and the address balance that a token payment uses. In the token's smallest unit. */
export interface TokenFundingPlan {
  coinObjects: ObjectReference[];
  /**
   * What the coin objects don't cover, "0" if they are enough.
   */
  withdrawalAmount: string;
}

/**
 * Collects coins in the order listed until they cover `needed`, and takes any shortfall from the
 * address balance. For 70 out of coins of 50, 30 and 20, it uses the first two and withdraws
 * nothing; with just the coin of 50, it withdraws 20.
 */
export async function planTokenFunding(
  client: Pick<SuiGrpcClient, 'listCoins' | 'getBalance'>,
  owner: string,
  coinType: string,
  needed: bigint,
): Promise<TokenFundingPlan> {
  let coins: (ObjectReference & { balance: bigint })[] = [];
  let total = 0n;
  // Stays false while there are more than `LIMIT` coins, even if their total would do. The rest of
  // the page is then still collected, and the largest coins are chosen from all of it.
  const isEnough = () => total >= needed && coins.length <= LIMIT;
  let cursor: string | null = null;
  do {
    const page: Awaited<ReturnType<SuiGrpcClient['listCoins']>> = await client.listCoins({
      owner,
      coinType,
      cursor,
      limit: LIMIT,
    });
    for (const { objectId, version, digest, balance } of page.objects) {
      if (isEnough()) break;
      coins.push({ objectId, version, digest, balance: BigInt(balance) });
      total += BigInt(balance);
    }
    if (coins.length > LIMIT) {
      // Strangers may have sent hundreds of tiny ones.
      coins = coins.sort((a, b) => Number(b.balance - a.balance)).slice(0, LIMIT);
      // The dropped coins no longer count, so the total may be too low again and another page may
      // be needed.
      total = coins.reduce((sum, { balance }) => sum + balance, 0n);
    }
    cursor = page.hasNextPage ? page.cursor : null;
  } while (cursor && !isEnough());
  const shortfall = needed > total ? needed - total : 0n;
  if (shortfall) {
    const { balance } = await client.getBalance({ owner, coinType });
    // If 100 are needed, the coins give 60 and the address balance is 30, the payment can't be
    // funded. With a whole balance of 90, the owner has too little; with 120, he has enough, but
    // spread over more coins than one payment may use.
    if (shortfall > BigInt(balance.addressBalance))
      throw BigInt(balance.balance) < needed
        ? new FromTokenBalanceNotEnoughError(`${NAME}.planTokenFunding >>> insufficient balance`)
        : new MassTooLargeError(`${NAME}.planTokenFunding >>> more than ${LIMIT} coins`);
  }
  // An input reference has no balance, so that is left out.
  const coinObjects = coins.map(({ balance: _, ...coin }) => coin);
  return { coinObjects, withdrawalAmount: String(shortfall) };
}

interface TokenTransfer {
  coinType: string;
  toAddress: string;
  sendAmount: bigint;
  plan: TokenFundingPlan;
}

/**
 * Merges the sources into the first one, splits the amount off and transfers it. The steps are
 * added to the given transaction, whose sender must already be set if the plan has no coin
 * objects.
 */
export function buildTokenTransfer(
  transaction: Transaction,
  { coinType, toAddress, sendAmount, plan }: TokenTransfer,
): void {
  const amount = transaction.pure.u64(sendAmount);
  const recipient = transaction.pure.address(toAddress);
  const sources: TransactionArgument[] = plan.coinObjects.map(coin =>
    transaction.object(Inputs.ObjectRef(coin)),
  );
  const typeArguments = [coinType];
  // Turns the withdrawal into a coin, which can then be merged like the others. It comes after the
  // coin objects, so it is the primary coin only when there are none.
  if (BigInt(plan.withdrawalAmount) > 0n) {
    const withdrawal = transaction.withdrawal({ amount: plan.withdrawalAmount, type: coinType });
    sources.push(
      transaction.moveCall({ target: '0x2::coin::redeem_funds', typeArguments, arguments: [withdrawal] }),
    );
  }
  const [primary, ...others] = sources;
  if (!primary) throw new SuiNoCoinSourceError(`${NAME}.buildTokenTransfer >>> no coin source`);
  // Skipped for a single source, which has nothing to merge.
  if (others.length) transaction.mergeCoins(primary, others);
  // The explicit type makes the network reject coins of another token, which a dishonest node could have listed.
  const coin = transaction.moveCall({
    target: '0x2::coin::split',
    typeArguments,
    arguments: [primary, amount],
  });
  transaction.transferObjects([coin], recipient);
  // The rest stays in the primary coin, an object that the sender still owns.
  if (plan.coinObjects.length) return;
  // There is no coin object to keep the rest in.
  const { sender } = transaction.getData();
  if (!sender) throw new Error(`${NAME}.buildTokenTransfer >>> sender not set`);
  // Move doesn't let a coin be dropped, so the redeemed one must be used up even when nothing is
  // left in it. It goes back to the sender's address balance.
  transaction.moveCall({
    target: '0x2::coin::send_funds',
    typeArguments,
    arguments: [primary, transaction.pure.address(sender)],
  });
}

export function createTokenTransfer(from: string, transfer: TokenTransfer): Transaction {
  const transaction = new Transaction();
  // Must come first, because `buildTokenTransfer` may read the sender.
  transaction.setSender(from);
  buildTokenTransfer(transaction, transfer);
  return transaction;
}

/** Builds the transaction to sign, without any node request. */
export function getTransactionOffline(rawData: SuiRawData, fee: Partial<SuiFee>): Transaction {
  const caller = `${NAME}.getTransactionOffline >>>`;
  const { fromAddress, toAddress, amount, tokenInfo } = rawData;
  // Missing gas values become "0", which the check below refuses.
  const { payment = [], gasBudget = '0', gasPrice = '0', expiration } = fee;
  if (fee.isFallback) throw new SuiFallbackFeeNotSignableError(`${caller} fallback fee cannot be signed`);
  if (BigInt(gasBudget) <= 0n || BigInt(gasPrice) <= 0n)
    throw new SuiInvalidGasError(`${caller} invalid gas. gasBudget=${gasBudget}, gasPrice=${gasPrice}`);
  if (!isValidSuiAddress(toAddress))
    throw new SuiInvalidToAddressError(`${caller} invalid toAddress: ${toAddress}`);
  // Rounding down can leave nothing: 0.0000000001 SUI is a tenth of the smallest unit, becomes 0
  // and is refused.
  const sendAmount = toUnitAmountBigInt(amount, decimalsOf(rawData));
  if (sendAmount <= 0n) throw new SuiInvalidAmountError(`${caller} amount must be greater than 0: ${amount}`);
  // For a token, a fee without a plan ends in `SuiNoCoinSourceError`; for SUI, the plan isn't
  // used.
  const plan = { coinObjects: fee.coinObjects ?? [], withdrawalAmount: fee.withdrawalAmount ?? '0' };
  const transaction = tokenInfo
    ? createTokenTransfer(fromAddress, {
        coinType: tokenInfo.contractAddress,
        toAddress,
        sendAmount,
        plan,
      })
    : getTransaction(fromAddress, toAddress, sendAmount);
  transaction.setGasBudget(gasBudget);
  transaction.setGasPayment(payment);
  transaction.setGasPrice(gasPrice);
  if (expiration) transaction.setExpiration(expiration);
  return transaction;
}

/**
 * Rebuilds the transaction from the confirmed values and compares the bytes. The coin objects are taken from the signed
 * transaction: they may have changed since the estimate.
 */
export async function readBack(confirmed: SuiRawData, signed: Uint8Array): Promise<ReadBack> {
  const { gasData, inputs, expiration } = Transaction.from(signed).getData();
  const coinObjects = inputs.flatMap(({ Object: object }): ObjectReference[] => {
    const { objectId, version, digest } = object?.ImmOrOwnedObject ?? {};
    // The version is made a string, as `ObjectReference` has it. Other inputs, such as amounts and
    // addresses, give nothing here.
    return objectId && digest ? [{ objectId, version: String(version), digest }] : [];
  });
  const [withdrawn] = inputs.flatMap(({ FundsWithdrawal: funds }) => funds?.reservation.MaxAmountU64 ?? []);
  // Gas values, coins, withdrawal and expiration come from the signed transaction, whereas sender,
  // recipient, amount and token come from the confirmed data. A difference in one of the latter
  // therefore shows in the bytes.
  const expected = getTransactionOffline(confirmed, {
    payment: gasData.payment?.map(coin => ({ ...coin, version: String(coin.version) })),
    gasPrice: String(gasData.price),
    gasBudget: String(gasData.budget),
    ...(expiration && { expiration }),
    coinObjects,
    withdrawalAmount: String(withdrawn ?? 0),
  });
  return {
    fee: moveDecimal(String(gasData.budget), -SUI_DECIMALS),
    said: { transaction: [toBase64(signed), toBase64(await expected.build())] },
  };
}

interface GasUsed {
  computationCost: string;
  storageCost: string;
  storageRebate: string;
}

/** A margin above the simulated gas, because storage prices may change. */
const SPARE_UNITS = 1000n;

/**
 * Adds the margin to the computation and only the storage cost that exceeds the rebate. With a
 * computation of 1000000, a gas price of 750, storage of 2000000 and a rebate of 500000, the
 * budget is 1750000 + 1500000 = 3250000. A rebate above the storage cost counts as 0 and doesn't
 * lower the budget.
 */
export function computeGasBudget(used: GasUsed, gasPrice: string): string {
  const computation = BigInt(used.computationCost) + SPARE_UNITS * BigInt(gasPrice);
  const storage = BigInt(used.storageCost) - BigInt(used.storageRebate);
  return String(computation + (storage > 0n ? storage : 0n));
}
