/*
 * Turns a staking action into the transactions it needs and has them signed and sent one after
 * another. `run` loops over `runStep`, which asks the caller's `next` for a step on the coin's
 * staking road, wraps it with `toRequest` and hands it to `signAndSend`. When a preparation was
 * sent, `run` asks `next` again, until another kind of step was sent or nothing was. A failure
 * ends the loop and shows either the alert inside `element` or a toast.
 */
import { useCallback, useMemo, useState } from 'react';
import { getStakingRoad } from '@/chains/stakingRoads';
import { useWallet } from '@/chains/useWallet';
import { StakeAction } from '@/chains/wallet/stakeAction';
import {
  isPreparation,
  type PrepareCall,
  type StakingRoad,
  type StakingStep,
} from '@/chains/wallet/stakingRoad';
import type { CoinType } from '@/coins/coinType.table';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { type PreparedRequest, useSignAndSend } from '@/features/sign/useSignAndSend';
import { GqlErrors } from '@/services/backend/gqlErrors';
import { getSymbol } from '@/services/coins/coinLookup';
import { insist, isUnanswered } from '@/services/http/unanswered';
import { ProviderName } from '@/services/staking/providers';
import { fetchStakingCallData } from '@/services/staking/stakingCallData';
import { detailItem } from '@/ui/detail/detailItem';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { useShowToast } from '@/ui/toast/useShowToast';
import { foreignReason } from '@/utils/foreignText';
import {
  trackClaimRewardDoneEvent,
  trackNewStakingDoneEvent,
  trackTransactionFailed,
  trackUnstakingDoneEvent,
} from './stakingTracking';

/**
 * Called anew for every transaction, so it must look at the present state and not repeat a
 * preparation that is already done. Undefined means that there is nothing to sign.
 */
type NextStep = (
  road: StakingRoad,
  prepare: PrepareCall,
) => StakingStep | undefined | Promise<StakingStep | undefined>;

/** For the tracking events after sending. */
interface Purpose {
  validator: string;
  amount: string;
}

/**
 * An action without an entry sends no event. `Approving` has none, so an approval followed by
 * `Staking` is counted once, although both steps get the same purpose.
 */
const DONE_EVENTS: Partial<Record<StakeAction, typeof trackNewStakingDoneEvent>> = {
  [StakeAction.Staking]: trackNewStakingDoneEvent,
  [StakeAction.Frozen]: trackNewStakingDoneEvent,
  [StakeAction.Bound]: trackNewStakingDoneEvent,
  [StakeAction.Undelegating]: trackUnstakingDoneEvent,
  [StakeAction.Withdrawing]: trackClaimRewardDoneEvent,
};

/** Signs and sends the steps of a staking action. `element` must be rendered on the page. */
export function useStakingRun(coinType: CoinType, { partner }: { partner?: ProviderName } = {}) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const wallet = useWallet(coinType);
  const { signAndSend, isBusy, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType: ServiceType.Earn },
  });
  const [refusal, setRefusal] = useState<GqlErrors>();
  // `more` is spread last, so its fields win over the ones before it.
  const prepare: PrepareCall = useCallback(
    (from, action, amount, more) => fetchStakingCallData({ coinType, from, action, amount, ...more }),
    [coinType],
  );

  const toRequest = useCallback(
    (step: StakingStep, purpose?: Purpose): PreparedRequest => {
      const { rawData, action, leastAmount } = step;
      const options: PreparedRequest['options'] = {
        topContentElement: leastAmount && (
          <RequestFigures
            items={[
              detailItem(
                'sk_gauntlet_title_minReceivedAmount',
                `${toShownAmount(leastAmount)} ${getSymbol(coinType)}`,
              ),
            ]}
          />
        ),
        defaultTrackingData: { serviceType: ServiceType.Earn, action: wallet?.getServiceAction(action) },
        stakedCoinType: isPreparation(step) ? undefined : coinType,
        completeCTA: isPreparation(step) ? t('btn_next') : undefined,
        onTxSent() {
          if (purpose) DONE_EVENTS[action]?.({ coinType, ...purpose });
        },
        onDataSigningError: error => trackTransactionFailed(coinType, step, error, !!purpose),
        onTxUnsent: error => trackTransactionFailed(coinType, step, error, !!purpose),
      };
      // The next transaction is only valid once this one is in a block.
      return {
        rawData: isPreparation(step) ? { ...rawData, waitForTransactionConfirmed: true } : rawData,
        options,
      };
    },
    [coinType, wallet, t],
  );
  // Takes one step from preparing to sending. It never rejects: failures are shown here, and the
  // caller just gets undefined.
  const runStep = useCallback(
    async (next: NextStep, purpose: Purpose | undefined, failureKey: TextKey) => {
      // The step is made inside the callback, but it is needed after sending. This object carries
      // it out.
      const shown: { step?: StakingStep } = {};
      try {
        const sent = await signAndSend(async () => {
          shown.step = await insist(async () => next(getStakingRoad(coinType, partner), prepare));
          return shown.step && toRequest(shown.step, purpose);
        });
        return sent && shown.step;
      } catch (error) {
        // Only a Gauntlet error that is a real answer opens the alert. A timeout there, or any
        // error without that partner, becomes a toast with the caller's text.
        console.warn('useStakingRun >>> error=', error);
        // Why a vault refuses an order takes longer to read than a toast stays.
        if (partner === ProviderName.Gauntlet && error instanceof GqlErrors && !isUnanswered(error))
          setRefusal(error);
        else showToast(t(failureKey));
        return undefined;
      }
    },
    [coinType, partner, prepare, showToast, t, signAndSend, toRequest],
  );
  /**
   * Runs a step with everything that must be signed before it. Resolves to the last step that was sent, or to
   * undefined if it wasn't.
   */
  const run = useCallback(
    async (next: NextStep, purpose?: Purpose): Promise<StakingStep | undefined> => {
      // The first failure may say that nothing was sent. Later ones use the general text, because
      // a preparation has gone out by then.
      let sent = await runStep(next, purpose, 'staking_error_prepare');
      // For example, `Approving` is sent and counts as a preparation, so `next` runs again and
      // gives `Staking`, which is returned. If the user stops at that second step, the result is
      // undefined even though the approval was sent.
      while (sent && isPreparation(sent)) sent = await runStep(next, purpose, 'general_error');
      return sent;
    },
    [runStep],
  );
  return useMemo(
    () => ({
      run,
      element: (
        <>
          {element}
          <ErrorAlert error={refusal} message={refusal && foreignReason(refusal.message)} />
        </>
      ),
      isBusy,
    }),
    [run, element, isBusy, refusal],
  );
}
