import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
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
import { type LombardClient, SATOSHI_DECIMALS } from './lombardClient';
import type { ExchangeRatio, LombardFees } from './records';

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
  if (list) return list;
  const isContradicted = known.some(
    ({ payloadType, status }) => payloadType === kind && status === StakingStatus.UNCONFIRMED,
  );
  if (isContradicted) throw new Error(`The partner no longer knows of any ${kind}.`);
  return [];
}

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
          const fees = this.#client.getFees().catch(() => undefined);
          const lists = await Promise.all(addresses.map(address => this.#fetchOne(address, fees)));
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
  async #fetchOne(address: string, askedFees: Promise<LombardFees | undefined>): Promise<UserDelegation[]> {
    const [ratio, fees, toldDeposits, toldUnstakes, networkFeeSignature, lbtc] = await Promise.all([
      this.#client.getExchangeRatio(),
      askedFees,
      this.#client.getDepositsByAddress(address),
      this.#client.getUnstakesByAddress(address),
      this.#client.getNetworkFeeSignature(address),
      readLbtcBalance(address),
    ]);
    const row = startLombardRow(this.#client, address);
    const known = readStoredPositions(CoinType.BTC86, address);
    const deposits = requireList(toldDeposits, known, LombardDelegationPayloadType.Deposit);
    const unstakes = requireList(toldUnstakes, known, LombardDelegationPayloadType.Unstake);
    const toBtc = (amount: BigNumber) =>
      amount.times(ratio.BTCTokenRatio).decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN).toFixed();
    return [
      ...deposits.map(
        ({ txHash, amount, isClaimed, notarizationWaitDur, rawPayload, proof, basculeStatus }) => {
          const { isFetched = false, lbtcBeforeClaim } = known.find(({ id }) => id === txHash)?.extra ?? {};
          const isOver = isClaimed || !!isFetched || (!!lbtcBeforeClaim && lbtc.gt(String(lbtcBeforeClaim)));
          return {
            ...row,
            ...stateOf(isOver),
            id: txHash,
            amount: toCoins(amount).toFixed(),
            payloadType: LombardDelegationPayloadType.Deposit,
            payload: { txid: txHash, notarizationWaitDur, rawPayload, signature: proof },
            extra: {
              lbtcAmount: fees && expectLbtc(toCoins(amount), fees.mintingFee, ratio).toFixed(),
              networkFeeSignature,
              basculeStatus,
              // The partner may need a while to see that its LBTC was claimed. Until then, the app remembers it.
              ...(isOver && !isClaimed && { isFetched: true }),
              ...(lbtcBeforeClaim !== undefined && { lbtcBeforeClaim }),
            },
          };
        },
      ),
      // Burnt LBTC counts as being returned as soon as it is gone from the balance.
      ...known
        .filter(
          ({ id, payloadType, excludeFromStakedTotal, extra }) =>
            payloadType === LombardDelegationPayloadType.LbtcUnstaking &&
            excludeFromStakedTotal &&
            extra?.lbtcBefore !== undefined &&
            !lbtc.eq(String(extra.lbtcBefore)) &&
            !unstakes.some(({ txHash }) => txHash === id),
        )
        .map(burnt => ({ ...burnt, excludeFromStakedTotal: false })),
      ...(lbtc.gt(0)
        ? [
            {
              ...row,
              id: `LbtcBalance-${address.toLowerCase()}`,
              amount: toBtc(lbtc),
              status: StakingStatus.CONFIRMED,
              payloadType: LombardDelegationPayloadType.LbtcBalance,
              payload: { lbtcBalance: lbtc.toFixed() },
              extra: { lbtcAmount: lbtc.toFixed() },
            },
          ]
        : []),
      ...unstakes.map(({ txHash, fromAddress, toAddress, amount, isPaid }) => ({
        ...row,
        ...stateOf(isPaid),
        id: txHash,
        amount: toBtc(toCoins(amount)),
        payloadType: LombardDelegationPayloadType.Unstake,
        payload: { txHash, fromAddress, toAddress },
        extra: { lbtcAmount: toCoins(amount).toFixed() },
      })),
    ];
  }
}

async function readLbtcBalance(address: string): Promise<BigNumber> {
  const contract = await getChainAccess().getErc20Contract(CoinType.ETH_LBTC);
  return toCoins(String(await contract.getFunction('balanceOf').staticCall(address)));
}
