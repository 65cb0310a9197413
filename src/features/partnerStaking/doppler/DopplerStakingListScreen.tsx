/*
 * Lists the positions in one vault and starts what the user can do with them. Sent payments and
 * the partner's positions are joined into one list, which also supplies the reward total. A
 * position's button leads to the late-payment hook or to the withdrawal tab of the vault page.
 * Adding a stake goes through the intro and the firmware check to the choice of an address. The
 * dialogs are mounted beside the list and opened through refs or state.
 */
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { isXrpToken } from '@/coins/coinType';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { isLate, totalRewardOf } from '@/features/staking/positions';
import { useLatePayments } from '@/features/staking/useLatePayments';
import { useStakedCoin } from '@/features/staking/useStakedCoin';
import {
  useXrpTrustSetControllerRef,
  XrpTokenTrustSetModalContainer,
} from '@/features/trustLine/XrpTokenTrustSetModal';
import { getSymbol } from '@/services/coins/coinLookup';
import { DopplerVaultTab } from '@/services/doppler/dopplerClient';
import { ProviderName } from '@/services/staking/providers';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardTypeMapper } from '@/utils/cardId';
import { isLateAction } from '../shared/latePayment';
import { useShowStakingIntroModalRef } from '../shared/StakingIntroModalContainer';
import { StakingListView } from '../shared/StakingListView';
import { StakeTrackingService, useStakeManagerTracking } from '../stakeTracking';
import { usePartnerCoinType, usePartnerNavigation } from '../usePartnerNavigation';
import { DopplerIntroModal } from './DopplerIntroModal';
import { DopplerStakingListItem } from './DopplerStakingListItem';

/** Older cards can't sign the memos that the partner needs. False if the version is unknown. */
function useNeedsDopplerFirmwareUpdate(): boolean {
  // Without a current card, the fallback leaves `seVersion` undefined, and the next line answers
  // false.
  const { cardId = '', seVersion } = useCurrentCard() ?? {};
  // The comparison with undefined lets a version of 0 count as known. Software wallets leave here
  // too, as they have no card firmware to update.
  if (!cardId || seVersion === undefined || CardTypeMapper.isHotWallet(cardId)) return false;
  return !new CardVersionSupport(CardTypeMapper.mapFromCardId(cardId), seVersion).isSupportXrpMemoTx();
}

/** The positions in one of the partner's vaults. Deposits and withdrawals are made on its own page. */
export function DopplerStakingListScreen() {
  const { t } = useTranslation();
  const coinType = usePartnerCoinType();
  const { positions, sent, total, loading, error, refetch } = useStakedCoin(coinType, ProviderName.Doppler);
  const navigation = usePartnerNavigation();
  const track = useStakeManagerTracking(StakeTrackingService.getValidatorInfo(coinType));
  const introRef = useShowStakingIntroModalRef();
  const late = useLatePayments(refetch);
  const trustSetRef = useXrpTrustSetControllerRef();
  const needsFirmwareUpdate = useNeedsDopplerFirmwareUpdate();
  // Whether the alert is visible, not whether the firmware is old. An old card can still look at
  // its positions, and the alert appears only once the user goes on to add a stake.
  const [isFirmwareOld, setIsFirmwareOld] = useState(false);
  // Sent payments come first. The list stays undefined until the positions have arrived, even if
  // some payments are known, and this holds back the balance and the reward as well. Once loaded,
  // an empty list is a real result.
  const shown = positions && [...sent, ...positions];
  const symbol = getSymbol(coinType);

  // Withdrawing and claiming both end here, as each is done on the same tab of the partner's page.
  // The position's holder becomes the address selected there.
  const openVault = (defaultAddress: AddressEntity) =>
    navigation.navigate('DOPPLER', { coinType, defaultAddress, tab: DopplerVaultTab.Withdraw });

  return (
    <>
      <StakingListView
        overview={{
          title: t('sk_stakingListScreen_title', { symbol }),
          coinType,
          balance: shown && total,
          accumulateReward: shown && totalRewardOf(shown),
          disabledAddStake: loading || !!error,
          isOtherFirst: shown?.some(isLate),
          btnText: t('sk_1_title_addStake'),
        }}
        empty={{ title: t('sk_doppler_empty_title'), description: t('sk_doppler_empty_des', { symbol }) }}
        items={shown}
        keyOf={({ id, address, status, amount, expiration }) =>
          id ?? [address, status, amount, expiration].join(' ')
        }
        isExpandedByDefault={() => true}
        renderItem={(position, isExpanded, toggle) => (
          <DopplerStakingListItem
            position={position}
            isExpanded={isExpanded}
            onToggle={toggle}
            onPressAction={async action => {
              // Has to come first: a late action belongs to a payment that was sent, and must not
              // open the vault. After this line, only 'unstake' and 'claim' remain.
              if (isLateAction(action)) return void late.act(action, position);
              const { holder } = position;
              // A claim is tracked and goes straight to the vault. A withdrawal of an XRP token
              // first waits for the trust line check on the holder, and stops if that isn't
              // passed. The check's controller is only mounted for XRP tokens, so the coin has to
              // be tested before the ref: for other coins, the missing controller would end every
              // withdrawal.
              if (action === 'claim') track(ActionEventName.STAKE_MANAGER_CLAIM);
              else if (isXrpToken(coinType) && !(await trustSetRef.current?.canReceiveOrShow(holder))) return;
              openVault(holder);
            }}
          />
        )}
        isLoading={loading}
        error={error}
        onRefresh={refetch}
        onPressHelp={() => {
          // Help opens the same intro as adding a stake, but without a next step.
          track(ActionEventName.STAKE_MANAGER_STAKE_INFO);
          introRef.current?.();
        }}
        onPressAddStake={() => {
          track(ActionEventName.STAKE_MANAGER_STAKE_ACTION);
          // The next step is handed to the intro as a callback, so the firmware is checked there
          // and not when the button is pressed.
          introRef.current?.(() => {
            if (needsFirmwareUpdate) setIsFirmwareOld(true);
            else navigation.navigate('STAKING_SELECT_ADDRESS', { coinType });
          }, true);
        }}
      />
      {late.element}
      <DopplerIntroModal showModalRef={introRef} coinType={coinType} />
      <FirmwareUpdateRequiredAlert visible={isFirmwareOld} onDismissed={() => setIsFirmwareOld(false)} />
      {isXrpToken(coinType) && (
        <XrpTokenTrustSetModalContainer
          controllerRef={trustSetRef}
          coinType={coinType}
          serviceType={ServiceType.Doppler}
        />
      )}
    </>
  );
}
