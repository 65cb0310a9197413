import { useMemo, useState } from 'react';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { mayHaveArrived, SendTxError } from '@/features/sign/sending/sendTxError';
import { readClaimedAmount } from '@/services/lombard/lbtcContract';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { ProviderName } from '@/services/staking/providers';
import { forgetSent } from '@/services/staking/sentMoney';
import { sumStaked } from '@/services/staking/stakeAssets';
import { useCurrentUserDelegations } from '@/services/staking/stakingHooks';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useAsk } from '@/ui/alert/useAsk';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { toToldError } from '@/ui/errors/toldError';
import { HOLDINGS_PAUSE_MS, useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { MINUTE } from '@/utils/time';
import {
  StakingIntroModalContainer,
  useShowStakingIntroModalRef,
} from '../shared/StakingIntroModalContainer';
import { StakingListView } from '../shared/StakingListView';
import { getAddressLabel } from '../shared/selectedAddress';
import { StakeTrackingService, useStakeManagerTracking } from '../stakeTracking';
import { useGetStakingListUseCase } from '../useGetStakingListUseCase';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { type BtcStakingAction, BtcStakingListItem } from './BtcStakingListItem';
import {
  UiBtcStakingItemStatus as Status,
  type UiBtcStakingListItem,
  UiBtcStakingListItemMapper,
} from './btcPositions';
import { getLombardFaqItems, getLombardMinStakeAmount, LOMBARD_PROVIDER_INFO } from './lombardInfo';
import { findPayment } from './lostPayment';
import { useLombardSigning } from './useLombardSigning';

const NO_ADDRESSES: readonly AddressEntity[] = [];

const useAddresses = (coinType: CoinType) =>
  useOneWalletByFilter({ coinType, includeAllAddresses: false })?.addresses ?? NO_ADDRESSES;

/** The positions of all visible Ethereum addresses. */
function useUiBtcStakingListInfo() {
  const ethAddresses = useAddresses(CoinType.ETH);
  const btcAddresses = useAddresses(CoinType.BTC86);
  const addresses = ethAddresses.map(({ address }) => address);
  const delegations = useCurrentUserDelegations({ coinTypes: [CoinType.BTC86], addresses });
  const [now, setNow] = useState(Date.now);
  useRepeatInSight(async () => setNow(Date.now()), '', { pauseMs: MINUTE });
  return useMemo(() => {
    const uiItems = ethAddresses.flatMap(entity =>
      UiBtcStakingListItemMapper.mapFromSingleAddressDelegations(
        delegations.filter(({ address }) => equalIgnoreCase(address, entity.address)),
        { now, evmAddressLabel: getAddressLabel(entity), btcAddresses },
      ),
    );
    return { uiItems, totalBalance: sumStaked(delegations), ethAddresses, btcAddresses };
  }, [ethAddresses, btcAddresses, delegations, now]);
}

const currentCard = () => requireCurrentCardId(getStore().getState(), 'BtcStaking');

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
  const { setLoading } = useRootLoadingView();
  const { uiItems, totalBalance, ethAddresses, btcAddresses } = useUiBtcStakingListInfo();
  const { fetchStakingList, isLoading, error } = useGetStakingListUseCase(CoinType.BTC86);
  useShownCoins(CoinType.BTC86, CoinType.ETH_LBTC);
  const [isTold, setIsTold] = useState(false);
  const { ask, question } = useAsk();
  const [failure, setFailure] = useState<Error>();
  const showIntroRef = useShowStakingIntroModalRef();
  const track = useStakeManagerTracking(StakeTrackingService.getValidatorInfo(CoinType.BTC86));
  const signing = useLombardSigning(ServiceAction.MINT);
  const refresh = async () => {
    if (await fetchStakingList()) setIsTold(true);
  };
  useRepeatInSight(refresh, 'positions', { pauseMs: HOLDINGS_PAUSE_MS });

  const openStake = () => navigation.navigate('STAKING_SELECT_ADDRESS', { coinType: CoinType.BTC86 });
  const forget = ({ id }: UiBtcStakingListItem) => forgetSent(id);

  /** Checks first whether the payment has arrived after all, so that the user doesn't pay twice. */
  const retry = async (item: UiBtcStakingListItem) => {
    const isUnstake = item.status === Status.UnstakeNotSeen;
    const cardId = currentCard();
    setLoading(true);
    const isAsked = await fetchStakingList();
    const found = isAsked && (await findPayment(cardId, item).catch(() => undefined));
    setLoading(false);
    if (!found) return setFailure(new Error(t('sk_btc_error_unknown')));
    if (found === 'onItsWay')
      return setFailure(new Error(t(isUnstake ? 'sk_error_notSeen' : 'sk_btc_error_onItsWay')));
    if (found === 'seen') return;
    forget(item);
    if (!isUnstake) openStake();
  };

  const ownerOf = ({ evmAddress = '' }: UiBtcStakingListItem) =>
    ethAddresses.find(({ address }) => equalIgnoreCase(address, evmAddress));

  const fetchFee = async () => {
    setLoading(true);
    try {
      return (await getLombardClient().getMintingTerms()).mintingFee;
    } finally {
      setLoading(false);
    }
  };

  const claim = async (owner: AddressEntity, { delegation }: UiBtcStakingListItem) => {
    const cardId = currentCard();
    const { payload = {}, extra } = delegation;
    // The partner may still list LBTC as unclaimed for a while, so the transaction shows whether it has arrived.
    const note = (claimTxId: string) =>
      getDelegationRepository().saveDelegation(cardId, {
        ...delegation,
        extra: { ...extra, claimTxId, claimedAt: Date.now() },
      });
    const rawPayload = String(payload.rawPayload);
    const call = getLombardClient().buildClaim(rawPayload, String(payload.signature));
    const claimed = readClaimedAmount(owner.address, rawPayload);
    const received = claimed && `${toShownAmount(claimed)} LBTC`;
    await signing.callContract(owner, call, received, {
      onTxSent: note,
      onTxSentError(error) {
        if (error instanceof SendTxError && error.txId && mayHaveArrived(error)) note(error.txId);
      },
    });
  };

  /** Signs for the address that owns the position, then shows what has changed. */
  const sign = async (item: UiBtcStakingListItem, run: (owner: AddressEntity) => Promise<unknown>) => {
    const owner = ownerOf(item);
    if (!owner) return;
    try {
      await run(owner);
    } catch (cause) {
      setFailure(toToldError(cause));
    }
    // Also after a failure: only the answer may have been lost.
    await refresh();
  };

  const openUnstake = (item: UiBtcStakingListItem) => {
    const ethAddressEntity = ownerOf(item);
    const [btcAddressEntity] = btcAddresses;
    if (!ethAddressEntity || !btcAddressEntity)
      return setFailure(new Error(t('sk_btc_error_noBitcoinAddress')));
    track(ActionEventName.STAKE_MANAGER_UNSTAKE, ethAddressEntity.address);
    navigation.navigate('UNSTAKING_ENTER_AMOUNT', {
      product: ProviderName.Lombard,
      btcAddressEntity,
      ethAddressEntity,
      remainingLbtcBalance: item.expectedLBTCAmount ?? '0',
    });
  };

  const actions: Record<BtcStakingAction, (item: UiBtcStakingListItem) => unknown> = {
    retry,
    forget,
    async claim(item) {
      track(ActionEventName.STAKE_MANAGER_MINT, item.evmAddress);
      const [title, message] = [t('sk_title_manualClaim'), t('sk_dialog_manualClaimAlert_content')];
      if (await ask({ title, message, yes: t('cmm_mint') })) await sign(item, owner => claim(owner, item));
    },
    async reauthorize(item) {
      track(ActionEventName.STAKE_MANAGER_REAPPROVE, item.evmAddress);
      const fee = await fetchFee().catch(cause => void setFailure(toToldError(cause)));
      if (!fee) return;
      const message = t('sk_dialog_reauthorizeAlert_content', {
        fee: stringToLocalForDisplay(fee),
        amount: stringToLocalForDisplay(item.btcAmount),
      });
      if (await ask({ title: t('sk_btn_reauthorize'), message, yes: t('cmm_sign') }))
        await sign(item, owner => signing.authoriseFee(owner, fee, item.btcAmount));
    },
    unstake: openUnstake,
  };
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
          showIntroRef.current?.(openStake, true);
        }}
      />
      <StakingIntroModalContainer
        coinType={CoinType.BTC86}
        showModalRef={showIntroRef}
        titleKey="sk_title_btcStaking"
        descriptionKey="sk_lombard_Intro_des"
        providerInfo={LOMBARD_PROVIDER_INFO}
        minAmount={getLombardMinStakeAmount()}
        waitingTime={t('sk_des_btcWithdrawTime')}
        faqItems={getLombardFaqItems()}
      />
      {question}
      <ErrorAlert error={failure} />
      {signing.element}
    </>
  );
}
