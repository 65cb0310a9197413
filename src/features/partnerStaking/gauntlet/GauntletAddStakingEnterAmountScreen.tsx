/*
 * Lets the user deposit into the Gauntlet vault for the coin and address given by the route. The
 * offer supplies the open vault, the minimum and the rate, and the shared form collects the
 * amount. A confirmed amount goes to the staking run, whose element is drawn inside the form's
 * view. The form closes only after a run that succeeds.
 */
import { GauntletDirection } from '@/chains/ethereum/gauntlet';
import { useRouteParams } from '@/features/navigation/hooks';
import { ClosedForm } from '@/features/send/SendErrorBoundary';
import { useStakedCoin } from '@/features/staking/useStakedCoin';
import { useStakingRun } from '@/features/staking/useStakingRun';
import { ProviderName } from '@/services/staking/providers';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownApy } from '@/ui/numbers/shownApy';
import type { GauntletStake } from '../routes';
import { PreviewItemId } from '../shared/PreviewItems';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { GauntletEnterAmountView } from './GauntletEnterAmountView';
import { getGauntletMinStakeAmount, getGauntletProvider, selectOpenValidators } from './gauntletOffer';

export function GauntletAddStakingEnterAmountScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  // The cast narrows the route's parameters to the Gauntlet variant, so this screen may only be
  // opened with those.
  const { coinType, addressEntity } = useRouteParams('ADD_STAKING_ENTER_AMOUNT') as GauntletStake;
  const { address } = addressEntity;
  const holder = useOneAddressByFilter({ coinType, address });
  const { offer, isClosed, positions = [] } = useStakedCoin(coinType, ProviderName.Gauntlet);
  // Undefined while there is no open vault, which closes the form below. The explaining text needs
  // isClosed as well.
  const [validator] = selectOpenValidators(offer);
  const { name, iconUrl, apy } = getGauntletProvider(offer);
  const { run, element, isBusy } = useStakingRun(coinType, { partner: ProviderName.Gauntlet });
  // Has to stay below all hooks, since React needs the same hooks at every render, with or without
  // a holder.
  if (!holder) return <ClosedForm />;

  // Does nothing until both the offer and an open vault are known. The positions go along with the
  // order.
  const deposit = async (amount: string) => {
    if (!offer || !validator) return;
    const order = { coinType, holder, amount, validator, offer, positions };
    // On a falsy result the user stays on the form and the typed amount is kept, so the next step
    // or another try can start from there.
    if (await run((road, prepare) => road.stake(order, prepare)))
      navigation.popTo('STAKING_MANAGEMENT_V2', { coinType });
  };
  return (
    <GauntletEnterAmountView
      title={t('sk_1_title_addStake_btc')}
      coinType={coinType}
      holder={holder}
      direction={GauntletDirection.Deposit}
      limit={{ amount: holder.balance, title: t('sk_1_des_balance') }}
      minAmount={getGauntletMinStakeAmount(offer)?.amount}
      actionTitle={t('sk_addStake_des_stakeStep')}
      previewOf={() => [
        { id: PreviewItemId.Provider, title: t('sk_preview_provider'), content: name, iconUrl },
        {
          id: PreviewItemId.EstimatedApy,
          title: t('sk_apy'),
          content: t('cmm_percent', { value: toShownApy(apy) }),
        },
      ]}
      isBusy={isBusy}
      isClosed={!validator}
      closedText={isClosed ? t('sk_gauntlet_error_closed') : undefined}
      canTopUp
      onPressConfirm={amount => void deposit(amount)}
    >
      {element}
    </GauntletEnterAmountView>
  );
}
