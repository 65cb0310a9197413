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
import { type ExchangeRatio, type LombardClient, SATOSHI_DECIMALS } from './lombardClient';

/** What a row stands for. Stored with it: a text never changes. */
export enum LombardDelegationPayloadType {
  /** Bitcoin is on its way; the partner hasn't seen it. */
  BtcSending = 'BtcSending',
  /** It has come, and LBTC has not. */
  Deposit = 'Deposit',
  LbtcBalance = 'LbtcBalance',
  /** LBTC was burnt; the partner hasn't seen it. */
  LbtcUnstaking = 'LbtcUnstaking',
  Unstake = 'Unstake',
}

const LOCKED_DAYS = 9;

/**
 * What has come to its end is told, too, though it neither shows nor counts: it takes the place of the row that was
 * written when it was sent. Else that one would run out, and ask its owner to pay again.
 */
const stateOf = (isOver: boolean) =>
  isOver
    ? { status: StakingStatus.CONFIRMED, excludeFromStakedTotal: true }
    : { status: StakingStatus.UNCONFIRMED };

/** The one offer for Bitcoin. */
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
      // Offline nobody knows anything new, and the offer that is stored stays.
      return (await network.isReachable()) ? [{ ...offer(), errorMsg: messageOf(error) }] : [];
    }
  }
}

/** The partner keeps its fee, in BTC, of the LBTC that it sends. */
export const expectLbtc = (btc: BigNumber, mintingFee: string, { tokenBTCRatio }: ExchangeRatio): BigNumber =>
  BigNumber.max(btc.minus(mintingFee), 0)
    .times(tokenBTCRatio)
    .decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN);

const toCoins = (units: string | number): BigNumber =>
  new BigNumber(moveDecimal(String(units), -SATOSHI_DECIMALS));

/** What all rows of an Ethereum address say alike, whoever writes them. */
export const startLombardRow = (client: LombardClient, address: string) => ({
  coinType: CoinType.BTC86,
  address,
  validatorAddress: client.getLbtcContractAddress(),
  validatorName: ProviderName.Lombard,
  validatorIconUrl: '',
});

/**
 * What the partner lists. An address that it doesn't know has nothing there, unless it has told of something under way
 * before: then that is no answer, and what is stored stays.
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

/** What the partner keeps for the owners of Ethereum addresses, and what they hold of LBTC. */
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
          const lists = await Promise.all(addresses.map(address => this.#fetchOne(address)));
          return { coinType, delegations: lists.flat() };
        } catch (error) {
          if (shouldThrowError) throw error;
          console.warn('DelegationLombardDataSource.fetchDelegationList error: ', error);
          return { coinType };
        }
      }),
    );
  }

  /** Fails as a whole when one request fails: half of the positions would look as if the others were gone. */
  async #fetchOne(address: string): Promise<UserDelegation[]> {
    const [ratio, fees, toldDeposits, toldUnstakes, networkFeeSignature, lbtc] = await Promise.all([
      this.#client.getExchangeRatio(),
      // What it costs only decorates a row.
      this.#client.getFees().catch(() => undefined),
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
              // The partner may take a while to notice that its LBTC was fetched: until then, this phone remembers.
              ...(isOver && !isClaimed && { isFetched: true }),
              ...(lbtcBeforeClaim !== undefined && { lbtcBeforeClaim }),
            },
          };
        },
      ),
      // What was burnt to get Bitcoin back counts as on its way from the moment that the balance lacks it.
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
