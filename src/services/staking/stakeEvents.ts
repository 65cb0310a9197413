/** What the maker's log service hears of offers and positions with partners. */
import { BlockchainInfo } from '@/coins/blockchainInfo';
import { getMainCoin, isEvmToken, isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { StakeEvent } from '@/services/tracking/eventNames.table';
import { MrvLogServiceTracker, ServiceName } from '@/services/tracking/logServiceTracker';
import { readDecimal } from '@/utils/amounts';
import { lazy } from '@/utils/singleton';
import type { DelegationListOutput } from './dataSources';
import type { CoinStakingInfo } from './stakingInfo';

type Properties = Record<string, unknown>;

function factsOf(coinType: CoinType): Properties {
  const { name, symbol } = BlockchainInfo.getCoin(getMainCoin(coinType));
  if (!TokenUtils.hasTokenAddress(coinType)) return { network: name, symbol };
  return {
    network: name,
    symbol: TokenUtils.getSymbolByCoinType(coinType),
    contractAddress: TokenUtils.getTokenAddress(coinType),
  };
}

const hasAmount = ({ amount }: UserDelegation): boolean => !!readDecimal(amount)?.gt(0);

/** Positions of the XRP Ledger and of EVM tokens, one record for each address. */
export const XrpEventPropertiesMapper = {
  mapUserStakingInfos(delegations: UserDelegation[], coinType: CoinType = CoinType.XRP): Properties[] {
    const addresses = [...new Set(delegations.map(({ address }) => address))];
    return addresses.map(address => {
      const rows = delegations.filter(row => row.address === address && hasAmount(row));
      const describe = ({ amount, validatorAddress, validatorName }: UserDelegation) => ({
        amount,
        validatorAddress,
        validatorName,
      });
      return {
        ...factsOf(coinType),
        stakeAccount: address,
        stakingDetail: {
          delegations: rows.filter(({ status }) => status === StakingStatus.CONFIRMED).map(describe),
          unbondings: rows
            .filter(({ status }) => status === StakingStatus.UNBONDING)
            .map(row => ({ ...describe(row), expiration: row.expiration ?? null })),
        },
      };
    });
  },
};

export const EventPropertiesMapper = {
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

  mapUserStakingInfos({ coinType, delegations = [] }: DelegationListOutput): Properties[] {
    if (coinType === CoinType.XRP || isXrpToken(coinType) || isEvmToken(coinType)) {
      return XrpEventPropertiesMapper.mapUserStakingInfos(delegations, coinType);
    }
    throw new Error(`EventPropertiesMapper.mapUserStakingInfos: Unsupported coinType ${coinType}`);
  },
};

export const getStakeEventTracker = lazy(() => {
  const tracker = new MrvLogServiceTracker(ServiceName.STAKE);
  tracker.setEventWhitelist(Object.values(StakeEvent));
  return tracker;
});
