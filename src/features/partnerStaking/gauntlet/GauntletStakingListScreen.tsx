/*
 * Shows the vault positions of one chain and sends each action on a row down one of three paths.
 * useStakedCoin supplies the positions known to the backend and those sent from here; both are
 * joined into one list, and every entry gets its status from the current minute. pressAction then
 * sorts a pressed action: late payments go to useLatePayments, refunds go through a question and a
 * staking run, and a withdrawal opens the page for the amount. The elements returned by these
 * hooks must stay in the rendered tree next to the list, as the hooks have no other place to draw
 * their part.
 */
import type { HeldPosition } from '@/chains/wallet/stakingRoad';
import { getMainCoin } from '@/coins/coinType';
import { totalRewardOf, type UserStakingDelegation } from '@/features/staking/positions';
import { getEarnProductTypeName } from '@/features/staking/productTypes';
import { type LateAction, useLatePayments } from '@/features/staking/useLatePayments';
import { useStakedCoin } from '@/features/staking/useStakedCoin';
import { useStakingRun } from '@/features/staking/useStakingRun';
import { getCoinName, getSymbol } from '@/services/coins/coinLookup';
import { EarnProductType } from '@/services/staking/partners';
import { ProviderName } from '@/services/staking/providers';
import { forgetSent } from '@/services/staking/sentMoney';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { useAsk } from '@/ui/alert/useAsk';
import { useMinute } from '@/ui/hooks/useMinute';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownApy } from '@/ui/numbers/shownApy';
import { isLateAction } from '../shared/latePayment';
import { useShowStakingIntroModalRef } from '../shared/StakingIntroModalContainer';
import { StakingListView } from '../shared/StakingListView';
import { StakeTrackingService, useStakeManagerTracking } from '../stakeTracking';
import { usePartnerCoinType, usePartnerNavigation } from '../usePartnerNavigation';
import { GauntletIntroModal } from './GauntletIntroModal';
import { type GauntletAction, GauntletStakingListItem } from './GauntletStakingListItem';
import { getGauntletProvider, selectOpenValidators } from './gauntletOffer';
import { toUiStatus, UiGauntletStakingItemStatus } from './gauntletPositions';

/**
 * What remains after withdrawals and late payments are the actions that take an order back. As
 * REFUND_TEXTS is a Record over this type, a new action of this sort doesn't compile until it has
 * its three texts.
 */
type GauntletRefundKind = Exclude<GauntletAction, 'withdraw' | LateAction>;

const REFUND_TEXTS: Readonly<Record<GauntletRefundKind, Record<'title' | 'message' | 'confirm', TextKey>>> = {
  reclaimDeposit: {
    title: 'sk_gauntlet_title_reclaimDeposit',
    message: 'sk_gauntlet_des_reclaimDeposit',
    confirm: 'sk_gauntlet_btn_reclaimDeposit',
  },
  cancelWithdraw: {
    title: 'sk_gauntlet_title_cancelWithdraw',
    message: 'sk_gauntlet_des_cancelWithdraw',
    confirm: 'sk_gauntlet_btn_cancelWithdraw',
  },
};

const { DepositExpired, RedeemExpired, NotSeen } = UiGauntletStakingItemStatus;
/**
 * One position in any of these states is enough to set isOtherFirst in the overview, which puts
 * something else ahead of adding stake.
 */
const NEEDS_SOMETHING = [DepositExpired, RedeemExpired, NotSeen];

/** The positions in the vault of one chain, with their actions. */
export function GauntletStakingListScreen() {
  const { t } = useTranslation();
  const coinType = usePartnerCoinType();
  const { wallet, offer, isClosed, positions, sent, total, loading, error, refetch } = useStakedCoin(
    coinType,
    ProviderName.Gauntlet,
  );
  const { run, element } = useStakingRun(coinType, { partner: ProviderName.Gauntlet });
  const navigation = usePartnerNavigation();
  const track = useStakeManagerTracking(StakeTrackingService.getValidatorInfo(coinType));
  const introRef = useShowStakingIntroModalRef();
  const late = useLatePayments(refetch);
  const { ask, question } = useAsk();

  const symbol = getSymbol(coinType);
  const networkName = getCoinName(getMainCoin(coinType)) ?? '';
  // The status depends on this time as well as on the data: an order becomes expired once its
  // deadline passes, though its row from the backend is unchanged.
  const now = useMinute();
  // Stays undefined until the backend's positions are there, even if something was sent from here.
  // With one sent entry and two positions the list has three rows, the sent one first.
  const shown = positions && [...sent, ...positions];
  const items = shown?.map(position => ({ position, status: toUiStatus(position, now) }));
  // Only new deposits depend on an open validator. Existing positions keep their actions when
  // there is none.
  const canDeposit = selectOpenValidators(offer).length > 0;

  // Takes back an expired or unwanted order. Nothing is run unless the user agrees to the
  // question, whose texts depend on the kind; the call to the road is the same for both kinds.
  const takeBack = async (position: UserStakingDelegation, kind: GauntletRefundKind) => {
    const { title, message, confirm } = REFUND_TEXTS[kind];
    if (!(await ask({ title: t(title), message: t(message), yes: t(confirm) }))) return;
    const held: HeldPosition = { position, holder: position.holder, positions: positions ?? [] };
    // road.withdraw is optional, so a road without it yields undefined here. This `sent` is the
    // outcome of the run and hides the list of the same name above. A falsy outcome keeps the
    // record of what was sent, because forgetSent below needs a completed run.
    const sent = await run((road, prepare) => road.withdraw?.(held, prepare));
    // What was asked for stays in the vault.
    if (sent && kind === 'cancelWithdraw' && position.extra?.txId)
      forgetSent(position.extra.txId, wallet?.cardId ?? '');
  };

  // The order of the checks matters for the types: once late actions and 'withdraw' are ruled out,
  // what is left is a GauntletRefundKind, as takeBack requires. Of these paths, only the
  // withdrawal is tracked here.
  const pressAction = (position: UserStakingDelegation, action: GauntletAction) => {
    if (isLateAction(action)) return void late.act(action, position);
    if (action !== 'withdraw') return void takeBack(position, action);
    track(ActionEventName.STAKE_MANAGER_UNSTAKE);
    // The holder is left out of the route's parameters. The page for the amount looks it up again
    // by coin and address.
    const { holder: _, ...delegation } = position;
    navigation.navigate('UNSTAKING_ENTER_AMOUNT', { product: ProviderName.Gauntlet, coinType, delegation });
  };

  // Balance and reward stay undefined until the positions are known, so that no zero is shown for
  // them. Rows are keyed by id; those without one are told apart by address and status together,
  // so two of them must differ in at least one of these.
  return (
    <>
      <StakingListView
        overview={{
          title: getEarnProductTypeName(EarnProductType.ManagedYield),
          coinType,
          balance: shown && total,
          accumulateReward: shown && totalRewardOf(shown),
          disabledAddStake: !canDeposit || loading || !!error,
          isClosed,
          isOtherFirst: items?.some(({ status }) => NEEDS_SOMETHING.includes(status)),
          btnText: t('sk_addStake_des_stakeStep'),
        }}
        empty={{
          title: t('sk_gauntlet_empty_title'),
          description: isClosed
            ? t('sk_gauntlet_error_closed')
            : t('sk_gauntlet_empty_des', {
                symbol,
                network: networkName,
                apy: toShownApy(getGauntletProvider(offer).apy),
              }),
        }}
        items={items}
        keyOf={({ position: { id, address, status } }) => id ?? `${address} ${status}`}
        isExpandedByDefault={() => true}
        renderItem={({ position, status }, isExpanded, toggle) => (
          <GauntletStakingListItem
            position={position}
            status={status}
            isExpanded={isExpanded}
            onToggle={toggle}
            onPressAction={action => pressAction(position, action)}
          />
        )}
        isLoading={loading}
        error={error}
        onRefresh={refetch}
        onPressHelp={() => {
          track(ActionEventName.STAKE_MANAGER_STAKE_INFO);
          introRef.current?.();
        }}
        onPressAddStake={() => {
          track(ActionEventName.STAKE_MANAGER_ADDSTAKE);
          // The intro gets the way on to the choice of an address as a callback. The help button
          // above opens the same intro without one.
          introRef.current?.(() => navigation.navigate('STAKING_SELECT_ADDRESS', { coinType }), true);
        }}
      />
      {element}
      {late.element}
      <GauntletIntroModal showModalRef={introRef} coinType={coinType} />
      {question}
    </>
  );
}
