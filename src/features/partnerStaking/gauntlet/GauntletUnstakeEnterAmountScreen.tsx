import { GauntletDirection } from '@/chains/ethereum/gauntlet';
import { isPreparation } from '@/chains/wallet/stakingRoad';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { useRouteParams } from '@/features/navigation/hooks';
import { ClosedForm } from '@/features/send/SendErrorBoundary';
import { useStakingRun } from '@/features/staking/useStakingRun';
import { getSymbol } from '@/services/coins/coinLookup';
import { getProviderBrandName, ProviderName } from '@/services/staking/providers';
import { useSpecifiedStakingInfo } from '@/services/staking/stakingHooks';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { ObjectUtils } from '@/utils/objects';
import type { GauntletUnstake } from '../routes';
import { PreviewItemId } from '../shared/PreviewItems';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { GauntletEnterAmountView } from './GauntletEnterAmountView';
import { getMinReceived } from './gauntletOffer';
import { mapLocalPendingRedeem } from './gauntletPositions';

export function GauntletUnstakeEnterAmountScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const { coinType, delegation } = useRouteParams('UNSTAKING_ENTER_AMOUNT') as GauntletUnstake;
  const { address, amount: staked, validatorName, validatorProtocol, validatorIconUrl } = delegation;
  const holder = useOneAddressByFilter({ coinType, address });
  const offer = useSpecifiedStakingInfo(coinType);
  const infoRef = useCommonModalRef();
  const { run, element, isBusy } = useStakingRun(coinType, {
    partner: ProviderName.Gauntlet,
    onSent(txId, step) {
      if (isPreparation(step)) return;
      const amount = ObjectUtils.checkNotNil(step.amount, 'GauntletUnstake >>> no amount');
      const cardId = requireCurrentCardId(getStore().getState(), 'GauntletUnstake');
      const pending = mapLocalPendingRedeem({ txId, amount, position: delegation });
      getDelegationRepository().saveDelegation(cardId, pending);
    },
  });
  if (!holder) return <ClosedForm />;

  const withdraw = async (amount: string) => {
    const leastAmount = getMinReceived(coinType, offer, amount);
    const held = { position: delegation, holder, positions: [delegation], leastAmount };
    if (await run((road, prepare) => road.unstake(held, amount, prepare)))
      navigation.popTo('STAKING_MANAGEMENT_V2', { coinType });
  };
  return (
    <GauntletEnterAmountView
      title={t('sk_gauntlet_title_withdraw')}
      coinType={coinType}
      holder={holder}
      direction={GauntletDirection.Withdraw}
      limit={{ amount: staked, title: t('sk_gauntlet_des_inVault') }}
      actionTitle={t('sk_gauntlet_des_withdrawStep')}
      previewOf={amount => {
        const least = getMinReceived(coinType, offer, amount);
        return [
          {
            id: PreviewItemId.Provider,
            title: t('sk_preview_provider'),
            content: getProviderBrandName({ name: validatorName, protocol: validatorProtocol }),
            iconUrl: validatorIconUrl,
          },
          {
            id: PreviewItemId.MinReceivedAmount,
            title: t('sk_gauntlet_title_minReceivedAmount'),
            content: `${toShownAmount(least)} ${getSymbol(coinType)}`,
            hasInfo: true,
          },
        ];
      }}
      isBusy={isBusy}
      onPressInfo={() =>
        infoRef.current?.showModal({
          title: t('sk_gauntlet_title_minReceivedAmount'),
          content: t('sk_gauntlet_con_des_minReceivedAmount'),
        })
      }
      onPressConfirm={amount => void withdraw(amount)}
    >
      {element}
      <CommonModal modalRef={infoRef} />
    </GauntletEnterAmountView>
  );
}
