import { hexToBytes } from '@noble/hashes/utils.js';
import { BITCOIN } from 'coin-packages/bitcoin/chains';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { isLocal, StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { network } from '@/platform/network';
import { getChainAccess } from '@/services/nodes/chainAccess';
import type {
  DelegationDataSource,
  DelegationListOutput,
  DelegationQuestion,
  StakeDataSource,
} from '@/services/staking/dataSources';
import { ProviderName } from '@/services/staking/providers';
import { readStoredPositions } from '@/services/staking/storedPositions';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { DAY } from '@/utils/time';
import { BasculeStatus, type MintingTerms, SATOSHI_DECIMALS } from './lbtcContract';
import { isLombardOffered, type LombardClient } from './lombardClient';
import type { ExchangeRatio, LombardDeposit, LombardUnstake, NetworkFeeSignature } from './records';

/** The kinds of rows. Stored, so the texts can't change. */
export enum LombardDelegationPayloadType {
  /** Bitcoin was sent, and the partner hasn't seen it yet. */
  BtcSending = 'BtcSending',
  /** Bitcoin has arrived, LBTC hasn't. */
  Deposit = 'Deposit',
  LbtcBalance = 'LbtcBalance',
  /** LBTC was burnt, and the partner hasn't seen it yet. */
  LbtcUnstaking = 'LbtcUnstaking',
  Unstake = 'Unstake',
}

const LOCKED_DAYS = 9;

/** Bitcoin usually arrives after 9 days. If it takes longer, the withdrawal must still be listed. */
const LONGEST_WAY_MS = 60 * DAY;

/**
 * Finished deposits are included too, though they are neither shown nor counted: they replace the row stored when the
 * Bitcoin was sent. That row would otherwise expire and suggest paying again.
 */
const stateOf = (isOver: boolean) =>
  isOver
    ? { status: StakingStatus.CONFIRMED, excludeFromStakedTotal: true }
    : { status: StakingStatus.UNCONFIRMED };

/** The only staking offer for Bitcoin. */
export class StakeLombardDataSource implements StakeDataSource {
  readonly #client: LombardClient;

  constructor(client: LombardClient) {
    this.#client = client;
  }

  async fetchCoinListNoThrow(): Promise<CoinStakingInfo[]> {
    if (!isLombardOffered()) return [];
    const offer = (estAPY = ''): CoinStakingInfo => ({
      coinType: CoinType.BTC86,
      cryptoCurrency: 'BTC',
      stakeRule: { entryAmount: this.#client.getMinStakeAmount() },
      validators: [
        {
          name: ProviderName.Lombard,
          address: [this.#client.getLbtcContractAddress()],
          estAPY,
          lockedDays: LOCKED_DAYS,
          iconUrl: null,
          supportStake: true,
          minReceivedRatio: null,
        },
      ],
      ...(estAPY && { maxEstAPY: estAPY }),
    });
    try {
      const apy = readDecimal(await this.#client.getLbtcEstimatedApy());
      return [offer(apy?.times(100).toFixed())];
    } catch (error) {
      console.warn('StakeLombardDataSource.fetchCoinListNoThrow error: ', error);
      // When offline, the stored offer stays.
      return (await network.isReachable()) ? [{ ...offer(), errorMsg: messageOf(error) }] : [];
    }
  }
}

/** The LBTC for an amount of BTC, after the partner's fee. */
export const expectLbtc = (btc: BigNumber, mintingFee: string, { tokenBTCRatio }: ExchangeRatio): BigNumber =>
  BigNumber.max(btc.minus(mintingFee), 0)
    .times(tokenBTCRatio)
    .decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN);

const toCoins = (units: string | number): BigNumber =>
  new BigNumber(moveDecimal(String(units), -SATOSHI_DECIMALS));

/** The fields that all rows of an Ethereum address have in common. */
export const startLombardRow = (client: LombardClient, address: string) => ({
  coinType: CoinType.BTC86,
  address,
  validatorAddress: client.getLbtcContractAddress(),
  validatorName: ProviderName.Lombard,
  validatorIconUrl: '',
});

/**
 * The partner's list. An unknown address has an empty one, unless the partner listed something for it before: that is
 * an error, and the stored rows stay.
 */
function requireList<Entry>(
  list: Entry[] | undefined,
  known: readonly UserDelegation[],
  kind: LombardDelegationPayloadType,
): Entry[] {
  if (list?.length) return list;
  const isContradicted = known.some(
    ({ payloadType, status }) => payloadType === kind && status === StakingStatus.UNCONFIRMED,
  );
  if (isContradicted) throw new Error(`The partner no longer knows of any ${kind}.`);
  return [];
}

/** Sent from this phone: a claim of LBTC, or LBTC that is changed back. Whether it succeeded, if it is in a block. */
async function readOutcomes(txIds: string[]): Promise<Map<string, boolean>> {
  if (!txIds.length) return new Map();
  const provider = await getChainAccess().getEvmProvider(CoinType.ETH);
  const receipts = await Promise.all(txIds.map(txId => provider.getTransactionReceipt(txId)));
  return new Map(
    receipts.flatMap(receipt => (receipt ? [[receipt.hash, receipt.status === 1] as const] : [])),
  );
}

/** Burnt here, and it isn't known yet whether the transaction succeeded. */
const isUnsettled = ({ payloadType, extra, status }: UserDelegation): boolean =>
  payloadType === LombardDelegationPayloadType.LbtcUnstaking && isLocal(status) && !extra?.isBurnt;

async function addressOfScript(script: string | undefined): Promise<string> {
  if (!script) return '';
  const { bitcoin } = await import('coin-packages/utxo/library');
  try {
    return bitcoin.outScriptToAddress(BITCOIN, hexToBytes(script));
  } catch {
    return '';
  }
}

/** What is known beside the partner's lists when its deposits and withdrawals become rows. */
interface Facts {
  row: ReturnType<typeof startLombardRow>;
  ratio: ExchangeRatio;
  minting?: MintingTerms;
  networkFeeSignature: NetworkFeeSignature;
  /** By payload. */
  bascule: Record<string, BasculeStatus>;
  outcomes: Map<string, boolean>;
}

const toBtc = (lbtc: BigNumber, { BTCTokenRatio }: ExchangeRatio): string =>
  lbtc.times(BTCTokenRatio).decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN).toFixed();

function mapDeposit(
  deposit: LombardDeposit,
  known: UserDelegation | undefined,
  facts: Facts,
): UserDelegation {
  const { id, txHash, amount, isClaimed, refusal, notarizationWaitDur, rawPayload, proof } = deposit;
  const { ratio, minting, networkFeeSignature } = facts;
  const { isFetched, claimTxId, claimedAt } = known?.extra ?? {};
  const basculeStatus = facts.bascule[rawPayload ?? ''];
  const hasSucceeded = facts.outcomes.get(String(claimTxId));
  // The partner may need a while to see that its LBTC was issued.
  const isIssued = !!isFetched || !!hasSucceeded || basculeStatus === BasculeStatus.withdrawn;
  const expected = minting && expectLbtc(toCoins(amount), minting.mintingFee, ratio).toFixed();
  return {
    ...facts.row,
    ...stateOf(isClaimed || isIssued),
    // Nobody knows whether that Bitcoin comes back.
    ...(refusal && { excludeFromStakedTotal: true }),
    id,
    amount: toCoins(amount).toFixed(),
    payloadType: LombardDelegationPayloadType.Deposit,
    payload: { txid: txHash, notarizationWaitDur, rawPayload, signature: proof },
    extra: {
      lbtcAmount: deposit.lbtcAmount ? toCoins(deposit.lbtcAmount).toFixed() : expected,
      networkFeeSignature,
      needsNoApproval: minting ? !minting.needsApproval : known?.extra?.needsNoApproval,
      basculeStatus,
      refusal,
      ...(isIssued && { isFetched: true }),
      // After a failed claim, the next one can follow at once.
      ...(hasSucceeded === undefined && !!claimTxId && { claimTxId, claimedAt }),
    },
  };
}

async function mapUnstake(
  { txHash, fromAddress, amount, outputScript, isPaid, refusal }: LombardUnstake,
  known: UserDelegation | undefined,
  { row, ratio }: Facts,
): Promise<UserDelegation> {
  const lbtcAmount = toCoins(amount);
  const receiveBtcAddress = known?.extra?.receiveBtcAddress;
  const expected = toBtc(lbtcAmount, ratio);
  return {
    ...row,
    ...stateOf(isPaid),
    ...(refusal && { excludeFromStakedTotal: true }),
    id: txHash,
    // If it was sent from here, what the form promised.
    amount: receiveBtcAddress ? (known?.amount ?? expected) : expected,
    payloadType: LombardDelegationPayloadType.Unstake,
    payload: { txHash, fromAddress, toAddress: await addressOfScript(outputScript) },
    extra: { lbtcAmount: lbtcAmount.toFixed(), receiveBtcAddress, refusal },
  };
}

/** The partner may take long to list what was burnt. */
const settleBurnt = (burnt: UserDelegation, hasSucceeded: boolean): UserDelegation =>
  hasSucceeded
    ? {
        ...burnt,
        status: StakingStatus.LOCAL_UNSTAKE_PENDING,
        localPendingLifetimeMs: LONGEST_WAY_MS,
        extra: { ...burnt.extra, isBurnt: true },
      }
    : { ...burnt, ...stateOf(true) };

const mapBalance = (lbtc: BigNumber, { row, ratio }: Facts): UserDelegation => ({
  ...row,
  id: `LbtcBalance-${row.address.toLowerCase()}`,
  amount: toBtc(lbtc, ratio),
  status: StakingStatus.CONFIRMED,
  payloadType: LombardDelegationPayloadType.LbtcBalance,
  payload: { lbtcBalance: lbtc.toFixed() },
  extra: { lbtcAmount: lbtc.toFixed() },
});

/** What the partner holds for the user's Ethereum addresses, and the LBTC on them. */
export class DelegationLombardDataSource implements DelegationDataSource {
  readonly #client: LombardClient;

  constructor(client: LombardClient) {
    this.#client = client;
  }

  fetchDelegationList({
    delegationRequests,
    shouldThrowError,
  }: DelegationQuestion): Promise<DelegationListOutput[]> {
    return Promise.all(
      delegationRequests.map(async ({ coinType, addresses }) => {
        try {
          // They only add a detail to the rows.
          const minting = this.#client.getMintingTerms().catch(() => undefined);
          const lists = await Promise.all(addresses.map(address => this.#fetchOne(address, minting)));
          return { coinType, delegations: lists.flat() };
        } catch (error) {
          if (shouldThrowError) throw error;
          console.warn('DelegationLombardDataSource.fetchDelegationList error: ', error);
          return { coinType };
        }
      }),
    );
  }

  /** If one request fails, all of it fails: with half of the positions, the others would seem to be gone. */
  async #fetchOne(address: string, askedTerms: Promise<MintingTerms | undefined>): Promise<UserDelegation[]> {
    const known = readStoredPositions(CoinType.BTC86, address);
    const burnt = known.filter(isUnsettled);
    const claimTxIds = known.flatMap(({ extra }) => (extra?.claimTxId ? [String(extra.claimTxId)] : []));
    const [ratio, minting, toldDeposits, toldUnstakes, networkFeeSignature, lbtc, outcomes] =
      await Promise.all([
        this.#client.getExchangeRatio(),
        askedTerms,
        this.#client.getDepositsByAddress(address),
        this.#client.getUnstakesByAddress(address),
        this.#client.getNetworkFeeSignature(address),
        readLbtcBalance(address),
        readOutcomes([...claimTxIds, ...burnt.map(({ id = '' }) => id)]),
      ]);
    const deposits = requireList(toldDeposits, known, LombardDelegationPayloadType.Deposit);
    const unstakes = requireList(toldUnstakes, known, LombardDelegationPayloadType.Unstake);
    const findKnown = (id: string) => known.find(row => row.id === id);
    const claimable = deposits.flatMap(({ id, isClaimed, rawPayload }) =>
      rawPayload && !isClaimed && !findKnown(id)?.extra?.isFetched ? [rawPayload] : [],
    );
    const facts: Facts = {
      row: startLombardRow(this.#client, address),
      ratio,
      minting,
      networkFeeSignature,
      bascule: await this.#client.getBasculeDepositStatusMap(claimable),
      outcomes,
    };
    return [
      ...deposits.map(deposit => mapDeposit(deposit, findKnown(deposit.id), facts)),
      ...burnt.flatMap(row => {
        const hasSucceeded = outcomes.get(row.id ?? '');
        const isListed = unstakes.some(({ txHash }) => txHash === row.id);
        return hasSucceeded === undefined || isListed ? [] : [settleBurnt(row, hasSucceeded)];
      }),
      ...(lbtc.gt(0) ? [mapBalance(lbtc, facts)] : []),
      ...(await Promise.all(unstakes.map(unstake => mapUnstake(unstake, findKnown(unstake.txHash), facts)))),
    ];
  }
}

async function readLbtcBalance(address: string): Promise<BigNumber> {
  const contract = await getChainAccess().getErc20Contract(CoinType.ETH_LBTC);
  return toCoins(String(await contract.getFunction('balanceOf').staticCall(address)));
}
