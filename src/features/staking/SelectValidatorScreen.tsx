/*
 * Lists the validators of a coin that accept stakes, and finishes the staking of the address from
 * the route with the one pressed. The pressed validator and the positions of that address go to
 * the chain's own finish step through the staking run, whose element is rendered beside the list.
 * The page goes back only if the run reports success.
 */
import { equalIgnoreCase } from '@/coins/lists';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { useRouteParams } from '@/features/navigation/hooks';
import { useRouteShownEffect } from '@/state/route';
import { usePageNavigation } from '@/ui/hooks/usePageNavigation';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { edge } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { trackSelectValidatorViewEvent } from './stakingTracking';
import { useStakedCoin } from './useStakedCoin';
import { useStakingRun } from './useStakingRun';
import { ValidatorItem } from './ValidatorItem';

/** Selects the validator that an address votes for with its staked coins. */
export function SelectValidatorScreen() {
  const { t } = useTranslation();
  const navigation = usePageNavigation();
  const { coinType, address } = useRouteParams('STAKING_SELECT_VALIDATOR');
  useRouteShownEffect(RouteName.STAKING_SELECT_VALIDATOR, fromRouteName =>
    trackSelectValidatorViewEvent(coinType, fromRouteName),
  );
  const { validators, isClosed, positions, loading, error, refetch } = useStakedCoin(coinType);
  const { run, element } = useStakingRun(coinType);
  // Addresses are compared without regard to case. While the positions are still undefined, the
  // list is empty.
  const own = positions?.filter(position => equalIgnoreCase(position.address, address)) ?? [];
  // An unfinished position wins over an earlier one in another state; without any unfinished one,
  // the first of the address is used.
  const position = own.find(({ status }) => status === StakingStatus.NOTFINISH) ?? own[0];
  // The list gets this only once the positions are there and either a validator is open or the
  // coin is closed. Until then its data is undefined, so an empty result isn't mistaken for a coin
  // without validators.
  const open = validators.filter(({ supportStake }) => supportStake);
  return (
    <>
      <ListPage
        titleKey="staking_validator_title"
        task={{
          data: positions && (open.length || isClosed) ? open : undefined,
          loading,
          error,
          fetch: refetch,
        }}
        rowRenderer={({ item }) => (
          <ValidatorItem
            validator={item}
            inset={edge.text}
            onPress={async () => {
              // Without a position at this address there is nothing to finish, so a press has no
              // effect.
              if (!position) return;
              const held = { position, holder: position.holder, positions: own };
              if (await run(road => road.finish?.(held, item))) navigation.goBack();
            }}
          />
        )}
        empty={
          <EmptyState
            icon="users"
            title={t('staking_alert_nominators_title')}
            description={t('staking_validator_none')}
          />
        }
      />
      {element}
    </>
  );
}
