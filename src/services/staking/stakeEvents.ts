/** Reports offers and positions with partners to the maker's log service. */
import { BlockchainInfo } from '@/coins/blockchainInfo';
import { getMainCoin, isEvmToken, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { LombardDelegationPayloadType } from '@/services/lombard/lombardSources';
import { StakeEvent } from '@/services/tracking/eventNames.table';
import { MrvLogServiceTracker, ServiceName } from '@/services/tracking/logServiceTracker';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { lazy } from '@/utils/singleton';
import type { DelegationListOutput } from './dataSources';

type Properties = Record<string, unknown>;

/**
 * A token is reported under the name of its main coin's network, but with its own symbol and
 * contract address. A coin without a token address gets no contractAddress key.
 */
function factsOf(coinType: CoinType): Properties {
  const { name, symbol } = BlockchainInfo.getCoin(getMainCoin(coinType));
  if (!TokenUtils.hasTokenAddress(coinType)) return { network: name, symbol };
  return {
    network: name,
    symbol: TokenUtils.getSymbolByCoinType(coinType),
    contractAddress: TokenUtils.getTokenAddress(coinType),
  };
}

/**
 * An amount that can't be read as a number counts as nothing, just like zero.
 */
const hasAmount = ({ amount }: UserDelegation): boolean => !!readDecimal(amount)?.gt(0);

/** For the XRP Ledger and EVM tokens, one record per address. */
export const XrpEventPropertiesMapper = {
  // The coin type only picks the facts of each record. The rows aren't filtered by it, so the
  // caller must pass those of one coin.
  mapUserStakingInfos(all: UserDelegation[], coinType: CoinType = CoinType.XRP): Properties[] {
    const delegations = all.filter(({ excludeFromStakedTotal }) => !excludeFromStakedTotal);
    // Taken before rows without an amount are dropped: an address with nothing but zero amounts
    // still gets a record, with both lists empty.
    const addresses = [...new Set(delegations.map(({ address }) => address))];
    return addresses.map(address => {
      const rows = delegations.filter(row => row.address === address && hasAmount(row));
      const describe = ({ amount, validatorAddress, validatorName }: UserDelegation) => ({
        amount,
        validatorAddress,
        validatorName,
      });
      // Rows with a status other than CONFIRMED or UNBONDING appear in neither list, so a deposit
      // that is only known locally isn't reported as staked. An empty or zero expiration becomes
      // null.
      return {
        ...factsOf(coinType),
        stakeAccount: address,
        stakingDetail: {
          delegations: rows.filter(({ status }) => status === StakingStatus.CONFIRMED).map(describe),
          unbondings: rows
            .filter(({ status }) => status === StakingStatus.UNBONDING)
            .map(row => ({ ...describe(row), expiration: row.expiration || null })),
        },
      };
    });
  },
};

/** For staked Bitcoin, one record per Ethereum address that holds LBTC. */
export const BtcEventPropertiesMapper = {
  // Rows are sorted into the three groups by payload type, not by status, and unlike for XRP,
  // those with a zero amount stay in.
  mapUserStakingInfos(all: UserDelegation[]): Properties[] {
    const delegations = all.filter(({ excludeFromStakedTotal }) => !excludeFromStakedTotal);
    const certSymbol = TokenUtils.getSymbolByCoinType(CoinType.ETH_LBTC);
    // Without a known LBTC amount the row counts as '0', which keeps the sum below a number.
    const certAmountOf = ({ extra }: UserDelegation) => extra?.lbtcAmount ?? '0';
    // The leading 0 gives an address without deposits the sum '0', and toFixed keeps small amounts
    // out of exponent notation.
    const sum = (amounts: string[]) => BigNumber.sum(0, ...amounts).toFixed();
    const describe = (row: UserDelegation) => ({
      amount: row.amount,
      certAmount: certAmountOf(row),
      certSymbol,
      validatorAddress: row.validatorAddress,
      validatorName: row.validatorName,
    });
    return [...new Set(delegations.map(({ address }) => address))].map(address => {
      const rowsOf = (kind: LombardDelegationPayloadType) =>
        delegations.filter(row => row.address === address && row.payloadType === kind);
      // Deposits are merged into one bonding entry, while the other two groups keep one entry per
      // row. Two deposits of 0.1 and 0.25 give a bonding amount of '0.35'.
      const pending = rowsOf(LombardDelegationPayloadType.Deposit);
      return {
        ...factsOf(CoinType.BTC86),
        stakeAccount: address,
        stakingDetail: {
          bonding: {
            amount: sum(pending.map(({ amount }) => amount)),
            certAmount: sum(pending.map(certAmountOf)),
            certSymbol,
            expiration: null,
          },
          delegations: rowsOf(LombardDelegationPayloadType.LbtcBalance).map(describe),
          unbondings: rowsOf(LombardDelegationPayloadType.Unstake).map(row => ({
            ...describe(row),
            expiration: null,
          })),
        },
      };
    });
  },
};

export const EventPropertiesMapper = {
  // Addresses are gathered from all validators, but name, locked days and stake support come from
  // the first one alone, so the order of the list matters. An empty list gives no addresses, the
  // fallback name, 0 days and false.
  mapValidatorInfo({ coinType, validators, maxEstAPY }: CoinStakingInfo): Properties {
    const [first] = validators;
    return {
      ...factsOf(coinType),
      address: validators.flatMap(({ address }) => address),
      name: first?.name ?? 'Unknown Validator',
      estAPY: maxEstAPY ?? '0',
      lockedDays: first?.lockedDays ?? 0,
      supportStake: !!first?.supportStake,
    };
  },

  // Missing delegations give an empty list of records. A coin that is neither BTC86, XRP, an XRP
  // token nor an EVM token throws, even if it has no rows, so callers must pick the coins first.
  mapUserStakingInfos({ coinType, delegations = [] }: DelegationListOutput): Properties[] {
    if (coinType === CoinType.BTC86) return BtcEventPropertiesMapper.mapUserStakingInfos(delegations);
    if (coinType === CoinType.XRP || isXrpToken(coinType) || isEvmToken(coinType)) {
      return XrpEventPropertiesMapper.mapUserStakingInfos(delegations, coinType);
    }
    throw new Error(`EventPropertiesMapper.mapUserStakingInfos: Unsupported coinType ${coinType}`);
  },
};

/**
 * The whitelist is set before the tracker is handed out, so no caller gets one without it.
 */
export const getStakeEventTracker = lazy(() => {
  const tracker = new MrvLogServiceTracker(ServiceName.STAKE);
  tracker.setEventWhitelist(Object.values(StakeEvent));
  return tracker;
});
