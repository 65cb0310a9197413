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
import { selectListed } from '@/services/staking/sentPositions';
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

export const LOCKED_DAYS = 9;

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
    if (!isLombardOffered()) return [{ ...offer(), validators: [] }];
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

/** In BTC: smaller stakes can't come back, as the partner keeps a fee then, too, and pays no small amounts. */
export const findLeastStake = (
  { mintingFee, redeemFee, minRedeemAmount }: Record<'mintingFee' | 'redeemFee' | 'minRedeemAmount', string>,
  ratio?: ExchangeRatio,
): BigNumber =>
  new BigNumber(redeemFee)
    .plus(minRedeemAmount)
    .div(ratio?.tokenBTCRatio ?? 1)
    .decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_UP)
    .plus(mintingFee);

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

/** For so long, what the partner doesn't list any more is taken for a gap in its list. */
const GAP_MS = 3 * DAY;

/** What becomes of it then: it can be looked for, or removed by hand, like a payment that was never listed. */
const LATE_TYPES: Partial<Record<string, LombardDelegationPayloadType>> = {
  [LombardDelegationPayloadType.Deposit]: LombardDelegationPayloadType.BtcSending,
  [LombardDelegationPayloadType.Unstake]: LombardDelegationPayloadType.LbtcUnstaking,
};

/** Deposits and withdrawals that the partner has listed before, and that weren't over. */
function keepMissing(
  known: readonly UserDelegation[],
  listed: readonly string[],
  outcomes: Facts['outcomes'],
): UserDelegation[] {
  return known.flatMap((row): UserDelegation[] => {
    const { id = '', status, payloadType = '', extra } = row;
    const lateType = LATE_TYPES[payloadType];
    const isMissing = lateType && status === StakingStatus.UNCONFIRMED && !listed.includes(id);
    if (!isMissing || outcomes.get(String(extra?.claimTxId))) return [];
    const missingSince = Number(extra?.missingSince ?? Date.now());
    return Date.now() - missingSince < GAP_MS
      ? [{ ...row, extra: { ...extra, missingSince } }]
      : [{ ...row, payloadType: lateType, status: StakingStatus.LOCAL_EXPIRED }];
  });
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

/** Empty without any LBTC. */
function mapBalance(lbtc: BigNumber, { row, ratio }: Pick<Facts, 'row' | 'ratio'>): UserDelegation[] {
  if (!lbtc.gt(0)) return [];
  return [
    {
      ...row,
      id: `LbtcBalance-${row.address.toLowerCase()}`,
      amount: toBtc(lbtc, ratio),
      status: StakingStatus.CONFIRMED,
      payloadType: LombardDelegationPayloadType.LbtcBalance,
      payload: { lbtcBalance: lbtc.toFixed() },
      extra: { lbtcAmount: lbtc.toFixed() },
    },
  ];
}

/** What the partner holds for the user's Ethereum addresses, and the LBTC on them. */
export class DelegationLombardDataSource implements DelegationDataSource {
  readonly #client: LombardClient;

  constructor(client: LombardClient) {
    this.#client = client;
  }

  fetchDelegationList({
    cardId,
    delegationRequests,
    shouldThrowError,
  }: DelegationQuestion): Promise<DelegationListOutput[]> {
    return Promise.all(
      delegationRequests.map(async ({ coinType, addresses }) => {
        try {
          // They only add a detail to the rows.
          const minting = this.#client.getMintingTerms().catch(() => undefined);
          const lists = await Promise.all(addresses.map(address => this.#fetchOne(cardId, address, minting)));
          const isPartial = lists.some(list => list.isPartial);
          return {
            coinType,
            delegations: lists.flatMap(({ rows }) => rows),
            ...(isPartial && { isPartial }),
          };
        } catch (error) {
          if (shouldThrowError) throw error;
          console.warn('DelegationLombardDataSource.fetchDelegationList error: ', error);
          return { coinType };
        }
      }),
    );
  }

  /** Without the partner, the LBTC on the address are still counted, unless a deposit may have become some of them. */
  async #fetchOne(
    cardId: string,
    address: string,
    askedTerms: Promise<MintingTerms | undefined>,
  ): Promise<{ rows: UserDelegation[]; isPartial?: boolean }> {
    const known = readStoredPositions(cardId, CoinType.BTC86, address);
    const lbtc = readLbtcBalance(address);
    try {
      return { rows: await this.#fetchAll(address, known, lbtc, askedTerms) };
    } catch (error) {
      const listed = selectListed(known);
      const isWaiting = known.some(
        ({ payloadType, excludeFromStakedTotal }) =>
          !excludeFromStakedTotal &&
          (payloadType === LombardDelegationPayloadType.BtcSending ||
            payloadType === LombardDelegationPayloadType.Deposit),
      );
      if (!listed.length || isWaiting) throw error;
      const facts = {
        row: startLombardRow(this.#client, address),
        ratio: await this.#client.getExchangeRatio(),
      };
      const others = listed.filter(row => row.payloadType !== LombardDelegationPayloadType.LbtcBalance);
      return { rows: [...others, ...mapBalance(await lbtc, facts)], isPartial: true };
    }
  }

  /** If one request fails, all of it fails: with half of the positions, the others would seem to be gone. */
  async #fetchAll(
    address: string,
    known: readonly UserDelegation[],
    askedLbtc: Promise<BigNumber>,
    askedTerms: Promise<MintingTerms | undefined>,
  ): Promise<UserDelegation[]> {
    const burnt = known.filter(isUnsettled);
    const claimTxIds = known.flatMap(({ extra }) => (extra?.claimTxId ? [String(extra.claimTxId)] : []));
    const [ratio, minting, deposits = [], unstakes = [], networkFeeSignature, lbtc, outcomes] =
      await Promise.all([
        this.#client.getExchangeRatio(),
        askedTerms,
        this.#client.getDepositsByAddress(address),
        this.#client.getUnstakesByAddress(address),
        this.#client.getNetworkFeeSignature(address),
        askedLbtc,
        readOutcomes([...claimTxIds, ...burnt.map(({ id = '' }) => id)]),
      ]);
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
    const received = deposits.map(deposit => mapDeposit(deposit, findKnown(deposit.id), facts));
    // Its LBTC may have come since the balance was asked for.
    const isNewlyOver = received.some(
      ({ id = '', status }) =>
        status === StakingStatus.CONFIRMED && findKnown(id)?.status !== StakingStatus.CONFIRMED,
    );
    return [
      ...received,
      ...burnt.flatMap(row => {
        const hasSucceeded = outcomes.get(row.id ?? '');
        const isListed = unstakes.some(({ txHash }) => txHash === row.id);
        return hasSucceeded === undefined || isListed ? [] : [settleBurnt(row, hasSucceeded)];
      }),
      ...keepMissing(
        known,
        [...deposits.map(({ id }) => id), ...unstakes.map(({ txHash }) => txHash)],
        outcomes,
      ),
      ...mapBalance(isNewlyOver ? await readLbtcBalance(address) : lbtc, facts),
      ...(await Promise.all(unstakes.map(unstake => mapUnstake(unstake, findKnown(unstake.txHash), facts)))),
    ];
  }
}

async function readLbtcBalance(address: string): Promise<BigNumber> {
  const contract = await getChainAccess().getErc20Contract(CoinType.ETH_LBTC);
  return toCoins(String(await contract.getFunction('balanceOf').staticCall(address)));
}
