/*
 * Lists the Bitcoin positions that belong to the wallet's Ethereum addresses, and connects them
 * with their actions. Stored delegations are read by a hook and mapped to items per address, while
 * fetchStakingList brings them up to date, on request and repeatedly while the screen is in sight.
 * The rows report an action by name, and useBtcStakingActions supplies the handler for it. The way
 * to a new stake leads through the intro and then to the choice of an address.
 */
import { useMemo, useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { LOCKED_DAYS } from '@/services/lombard/lombardSources';
import { sumStaked } from '@/services/staking/stakeAssets';
import { useCurrentUserDelegations } from '@/services/staking/stakingHooks';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { useMinute } from '@/ui/hooks/useMinute';
import { HOLDINGS_PAUSE_MS, useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import {
  StakingIntroModalContainer,
  useShowStakingIntroModalRef,
} from '../shared/StakingIntroModalContainer';
import { StakingListView } from '../shared/StakingListView';
import { getAddressLabel } from '../shared/selectedAddress';
import { StakeTrackingService, useStakeManagerTracking } from '../stakeTracking';
import { useGetStakingListUseCase } from '../useGetStakingListUseCase';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { BtcStakingListItem } from './BtcStakingListItem';
import { UiBtcStakingItemStatus as Status, UiBtcStakingListItemMapper } from './btcPositions';
import { getLombardFaqItems, LOMBARD_PROVIDER_INFO, useLombardMinStakeAmount } from './lombardInfo';
import { useBtcStakingActions } from './useBtcStakingActions';

/**
 * One shared array instead of a new one per render. The memo below depends on the identity of the
 * addresses, so a fresh `[]` would make it recompute every time.
 */
const NO_ADDRESSES: readonly AddressEntity[] = [];

const useAddresses = (coinType: CoinType) =>
  useOneWalletByFilter({ coinType, includeAllAddresses: false })?.addresses ?? NO_ADDRESSES;

/** The positions of all visible Ethereum addresses. */
function useUiBtcStakingListInfo() {
  const ethAddresses = useAddresses(CoinType.ETH);
  const btcAddresses = useAddresses(CoinType.BTC86);
  const addresses = ethAddresses.map(({ address }) => address);
  // The coin is Bitcoin but the addresses are Ethereum ones, because these positions are stored
  // under the address that gets the LBTC. A search by Bitcoin address wouldn't find them that way.
  const delegations = useCurrentUserDelegations({ coinTypes: [CoinType.BTC86], addresses });
  const now = useMinute();
  // The current minute is among the dependencies, so items are mapped again as time passes, even
  // without new data.
  return useMemo(() => {
    // Mapped address by address, as each item needs the label of its owner. Two addresses with two
    // and one items give a flat list of three, in the order of the addresses. Case is ignored,
    // since the same address can be stored with or without checksum capitals.
    const uiItems = ethAddresses.flatMap(entity =>
      UiBtcStakingListItemMapper.mapFromSingleAddressDelegations(
        delegations.filter(({ address }) => equalIgnoreCase(address, entity.address)),
        { now, evmAddressLabel: getAddressLabel(entity), btcAddresses },
      ),
    );
    // The total is summed from the delegations themselves and doesn't depend on how they were
    // mapped to items.
    return { uiItems, totalBalance: sumStaked(delegations), ethAddresses, btcAddresses };
  }, [ethAddresses, btcAddresses, delegations, now]);
}

/**
 * Used twice: one such item sets isOtherFirst in the overview, and these rows start out expanded.
 * Refused is included although it offers no action, so its reason can be read at once.
 */
const NEEDS_SOMETHING = [
  Status.LocalExpired,
  Status.Refused,
  Status.Reauthorized,
  Status.ManualClaim,
  Status.UnstakeNotSeen,
];

/** The Bitcoin positions with the partner, with their actions. */
export function BtcStakingListScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const { uiItems, totalBalance, ethAddresses, btcAddresses } = useUiBtcStakingListInfo();
  const { fetchStakingList, isLoading, error } = useGetStakingListUseCase(CoinType.BTC86);
  useShownCoins(CoinType.BTC86, CoinType.ETH_LBTC);
  // Becomes true after the first successful fetch and stays so while the screen is mounted. Until
  // then an empty list is passed on as undefined: no rows may just mean that nobody has answered
  // yet, and "no positions" would be premature. Stored items are shown without waiting for it.
  const [isTold, setIsTold] = useState(false);
  const showIntroRef = useShowStakingIntroModalRef();
  const minAmount = useLombardMinStakeAmount();
  const track = useStakeManagerTracking(StakeTrackingService.getValidatorInfo(CoinType.BTC86));
  // A falsy result leaves isTold as it was, so a failed first fetch isn't taken for an empty list.
  const refresh = async () => {
    if (await fetchStakingList()) setIsTold(true);
  };
  useRepeatInSight(refresh, 'positions', { pauseMs: HOLDINGS_PAUSE_MS });

  // Shared by the intro and the actions, so both ways lead to the same page with the same
  // parameters.
  const openStake = () => navigation.navigate('STAKING_SELECT_ADDRESS', { coinType: CoinType.BTC86 });
  // The handlers get both functions: fetchStakingList alone leaves isTold untouched, while refresh
  // also records that an answer came.
  const { actions, element } = useBtcStakingActions({
    ethAddresses,
    btcAddresses,
    fetchStakingList,
    refresh,
    openStake,
    track,
  });

  return (
    <>
      <StakingListView
        overview={{
          title: t('sk_btcStakingList_title'),
          coinType: CoinType.BTC86,
          balance: totalBalance,
          disabledAddStake: false,
          isOtherFirst: uiItems.some(({ status }) => NEEDS_SOMETHING.includes(status)),
          btnText: t('sk_btc_title_addStake'),
        }}
        empty={{ title: t('sk_btc_empty_title'), description: t('sk_btc_empty_des') }}
        items={uiItems.length || isTold ? uiItems : undefined}
        keyOf={({ id }) => id}
        renderItem={(item, isExpanded, toggle) => (
          <BtcStakingListItem
            item={item}
            isExpanded={isExpanded}
            onToggle={toggle}
            onPressAction={action => actions[action](item)}
          />
        )}
        isExpandedByDefault={({ status }) => NEEDS_SOMETHING.includes(status)}
        isLoading={isLoading}
        error={error}
        onRefresh={refresh}
        onPressHelp={() => {
          track(ActionEventName.STAKE_MANAGER_STAKE_INFO);
          showIntroRef.current?.();
        }}
        onPressAddStake={() => {
          track(ActionEventName.STAKE_MANAGER_ADDSTAKE);
          // With a callback the intro can lead on to the new stake. The help button passes none
          // and just shows it.
          showIntroRef.current?.(openStake, true);
        }}
      />
      <StakingIntroModalContainer
        coinType={CoinType.BTC86}
        showModalRef={showIntroRef}
        titleKey="sk_title_btcStaking"
        description={t('sk_lombard_Intro_des', { days: LOCKED_DAYS })}
        providerInfo={LOMBARD_PROVIDER_INFO}
        minAmount={minAmount}
        waitingTime={t('sk_des_btcWithdrawTime', { days: LOCKED_DAYS })}
        faqItems={getLombardFaqItems()}
      />
      {element}
    </>
  );
}
