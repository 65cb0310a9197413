/*
 * Withdraws an amount from a position in the vault. The position arrives with the route, but is
 * looked up again in the stored delegations, so that the limit follows the current balance. The
 * amount typed goes through getMinReceived twice: for the preview, and again on confirmation,
 * where the result is handed to the road as the least amount to accept. The page returns to the
 * list only after a successful run.
 */
import { GauntletDirection } from '@/chains/ethereum/gauntlet';
import { equalIgnoreCase } from '@/coins/lists';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { useRouteParams } from '@/features/navigation/hooks';
import { ClosedForm } from '@/features/send/SendErrorBoundary';
import { useStakingRun } from '@/features/staking/useStakingRun';
import { getSymbol } from '@/services/coins/coinLookup';
import { getPositionBrandName, ProviderName } from '@/services/staking/providers';
import { showPositions } from '@/services/staking/sentPositions';
import { useCurrentUserDelegations, useSpecifiedStakingInfo } from '@/services/staking/stakingHooks';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import type { GauntletUnstake } from '../routes';
import { PreviewItemId } from '../shared/PreviewItems';
import { usePartnerNavigation } from '../usePartnerNavigation';
import { GauntletEnterAmountView } from './GauntletEnterAmountView';
import { getMinReceived } from './gauntletOffer';

export function GauntletUnstakeEnterAmountScreen() {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const { coinType, delegation: chosen } = useRouteParams('UNSTAKING_ENTER_AMOUNT') as GauntletUnstake;
  const { address, validatorAddress, validatorIconUrl } = chosen;
  // The query below is already narrowed to one coin and one address, so status and validator are
  // enough to find the row again. Case is ignored because the same Ethereum address can be written
  // in different cases.
  const isSame = (row: UserDelegation) =>
    row.status === chosen.status && equalIgnoreCase(row.validatorAddress, validatorAddress);
  // What is in the vault grows while the page is open.
  const known = useCurrentUserDelegations({ coinTypes: [coinType], addresses: [address] });
  // Falls back to the position from the route if the list has no match, so the form keeps a limit
  // in that case too.
  const delegation = showPositions(known).listed.find(isSame) ?? chosen;
  const holder = useOneAddressByFilter({ coinType, address });
  const offer = useSpecifiedStakingInfo(coinType);
  useShownCoins(coinType);
  const infoRef = useCommonModalRef();
  const { run, element, isBusy } = useStakingRun(coinType, { partner: ProviderName.Gauntlet });
  // Must come after all the hooks, since React needs the same hooks in the same order on each
  // render. Everything below can rely on a holder.
  if (!holder) return <ClosedForm />;

  const withdraw = async (amount: string) => {
    // Computed from the same offer and amount as the preview. For 100 with a ratio of 0.995 the
    // least amount is 99.5; without a usable ratio it is undefined.
    const leastAmount = getMinReceived(coinType, offer, amount);
    const held = { position: delegation, holder, positions: [delegation], leastAmount };
    // A falsy outcome leaves the page open with the amount still in place.
    if (await run((road, prepare) => road.unstake(held, amount, prepare)))
      navigation.popTo('STAKING_MANAGEMENT_V2', { coinType });
  };
  return (
    <GauntletEnterAmountView
      title={t('sk_gauntlet_title_withdraw')}
      coinType={coinType}
      holder={holder}
      direction={GauntletDirection.Withdraw}
      limit={{ amount: delegation.amount, title: t('sk_gauntlet_des_inVault') }}
      actionTitle={t('sk_gauntlet_des_withdrawStep')}
      previewOf={amount => {
        // Undefined for an empty or zero amount as well as for a missing ratio. The preview then
        // shows the sign for an unknown amount rather than a zero.
        const least = getMinReceived(coinType, offer, amount);
        return [
          {
            id: PreviewItemId.Provider,
            title: t('sk_preview_provider'),
            content: getPositionBrandName(chosen),
            iconUrl: validatorIconUrl,
          },
          {
            id: PreviewItemId.MinReceivedAmount,
            title: t('sk_gauntlet_title_minReceivedAmount'),
            content: least ? `${toShownAmount(least)} ${getSymbol(coinType)}` : UNKNOWN_AMOUNT,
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
