/*
 * Drives the form from the partner's data to the payment. Each press of the button does one thing:
 * it asks for the signature that is still needed or, once none is, sends the Bitcoin. `confirm`
 * picks between the two by `step`, catches their failures and then reloads the partner's data,
 * which decides the next step. The amount and its request come from `useBtcStakeAmount`, and the
 * LBTC that the user can expect are worked out here from fee and ratio.
 */
import { useRef, useState } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { useAddressName } from '@/features/recipient/contactCoins';
import { RequestFigures } from '@/features/sign/confirmation/RequestFigures';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { insist } from '@/services/http/unanswered';
import { SATOSHI_DECIMALS } from '@/services/lombard/lbtcContract';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { expectLbtc, LombardDelegationPayloadType, startLombardRow } from '@/services/lombard/lombardSources';
import { ProviderName } from '@/services/staking/providers';
import type { SentRow } from '@/services/staking/sentPositions';
import { useCheckIsRecoveredCoinType } from '@/services/wallets/walletHooks';
import { useRouteShownEffect } from '@/state/route';
import { detailItem } from '@/ui/detail/detailItem';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { toToldError } from '@/ui/errors/toldError';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { RouteName } from '@/utils/routeName.table';
import { DAY } from '@/utils/time';
import type { LombardStake } from '../routes';
import { StakeStepId } from '../shared/StakeFlowSteps';
import { usePartnerNavigation } from '../usePartnerNavigation';
import {
  trackAddStakeApprovedEvent,
  trackAddStakeConfirmationViewedEvent,
  trackAddStakeDoneEvent,
} from './addStakeTracking';
import { useBtcStakeAmount } from './useBtcStakeAmount';
import { useLombardAddStakeInfoUseCase } from './useLombardAddStakeInfoUseCase';
import { useLombardSigning } from './useLombardSigning';

/** Bitcoin payments can take long to appear. During this time, the user isn't asked to pay again. */
const PENDING_FOR_MS = DAY;

/** Everything that the form for a Bitcoin stake shows, and what its buttons do. */
export function useBtcStakeForm(route: LombardStake) {
  const navigation = usePartnerNavigation();
  const { btcAddressEntity, ethAddressEntity } = route;
  const partner = useLombardAddStakeInfoUseCase({ ethAddress: ethAddressEntity.address });
  const { data, exchangeRatio, loading, error, refresh } = partner;
  const ethLabel = useAddressName(CoinType.ETH, ethAddressEntity.address);
  // Shared by the search for the maximum and by `confirm`, so one alert shows the errors of both.
  const [failure, setFailure] = useState<Error>();
  const [isBusy, setIsBusy] = useState(false);
  // A ref changes at once, while `isBusy` only changes with the next render. Two quick presses
  // would both still see `isBusy` as false, and could start two payments.
  const isRunning = useRef(false);
  const hasLbtc = useCheckIsRecoveredCoinType();
  const signing = useLombardSigning(ServiceAction.NEW_STAKING);
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.BTC86,
    defaultTrackingData: { serviceType: ServiceType.Earn, action: ServiceAction.NEW_STAKING },
    canModifyTxFee: false,
    stakedCoinType: CoinType.BTC86,
  });
  useRouteShownEffect(RouteName.ADD_STAKING_ENTER_AMOUNT, fromRouteName =>
    trackAddStakeConfirmationViewedEvent(route, fromRouteName),
  );

  const stake = useBtcStakeAmount({ btcAddressEntity, partner, onError: setFailure, isBusy });
  const { amount, toRawData } = stake;
  // Until the data have loaded this is Authorizing, but `confirm` does nothing without data.
  const step =
    data && !data.shouldSignNetworkFee && !data.shouldSignDestination
      ? StakeStepId.Staking
      : StakeStepId.Authorizing;
  // An amount that can't be read leaves `expected` without a value, and so does a missing ratio.
  // The payment is still possible then, and its confirmation shows an unknown amount.
  const entered = readDecimal(amount);
  const expected = data && exchangeRatio && entered && expectLbtc(entered, data.mintingFee, exchangeRatio);

  const pay = async () => {
    // The page may have been open for long, and the partner takes addresses out of use. Then the user signs again first.
    const depositAddress = await insist(() =>
      getLombardClient().getDepositBtcAddress(ethAddressEntity.address),
    );
    // Ends without paying or an error. The refresh in `confirm` then loads the current address, or
    // brings back the step for signing if there is none.
    if (!depositAddress || depositAddress !== data?.depositBtcAddress) return;
    // The spread comes first, so that the fields below it win. The row travels with the request
    // and keeps the expected LBTC unrounded, whereas the confirmation shows them with the decimals
    // of a satoshi.
    const position: SentRow = {
      ...startLombardRow(getLombardClient(), ethAddressEntity.address),
      amount,
      status: StakingStatus.LOCAL_PENDING,
      payloadType: LombardDelegationPayloadType.BtcSending,
      localPendingLifetimeMs: PENDING_FOR_MS,
      extra: { lbtcAmount: expected?.toFixed() },
    };
    // `toRawData` gets the entered amount itself, so a fee that was stored for it is used as well.
    const sent = await signAndSend({ ...toRawData(amount), position } as RawData, {
      topContentElement: (
        <RequestFigures
          items={[
            detailItem(
              'launchpadSubscription_label_expectValue',
              expected ? `${toShownAmount(expected.toFixed(SATOSHI_DECIMALS))} LBTC` : UNKNOWN_AMOUNT,
            ),
            detailItem('swap_confirm_arrives', ethAddressEntity.address, {
              isAddress: true,
              label: ethLabel,
            }),
            detailItem('sk_title_serviceProvider', ProviderName.Lombard),
          ]}
        />
      ),
      // Also if the answer gets lost: LBTC come hours later.
      onDataSigned() {
        // Not awaited, so that adding the coin can't hold up the sending. Skipped if the wallet
        // has LBTC already.
        if (!hasLbtc(CoinType.ETH_LBTC)) void callAddCoins([CoinType.ETH_LBTC], {}, { isQuiet: true });
      },
      onTxSent: txId => trackAddStakeDoneEvent(route, txId),
    });
    // A refused or closed confirmation leaves the user on the form with the amount intact.
    if (sent) navigation.popTo('STAKING_MANAGEMENT_V2', { coinType: CoinType.BTC86 });
  };

  // The fee comes first: `shouldSignDestination` is only set when no fee signature is needed.
  // `authoriseFee` also creates a missing deposit address, so one signature can be enough for
  // both.
  const authorise = async ({ shouldSignNetworkFee, mintingFee }: NonNullable<typeof data>) => {
    const isSigned = shouldSignNetworkFee
      ? await signing.authoriseFee(ethAddressEntity, mintingFee, amount)
      : await signing.confirmDestination(ethAddressEntity);
    // A refusal isn't an error, and isn't tracked as an approval.
    if (isSigned) trackAddStakeApprovedEvent(route);
  };

  const confirm = async () => {
    // Checks the ref before anything is awaited, so a second press ends here while the first one
    // still runs.
    if (!data || isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      if (step === StakeStepId.Authorizing) await authorise(data);
      else await pay();
    } catch (cause) {
      // Names the stage that failed in the error report. It uses `step` and `data` from the render
      // in which the button was pressed, so a later refresh can't change the name.
      const caller =
        step === StakeStepId.Staking
          ? 'showBtcTransferTxModal'
          : data.shouldSignNetworkFee
            ? 'showSignNetworkFeeTxModal'
            : 'showSignDestinationTxModal';
      SentryWrapper.reportError(cause, { domain: SentryDomain.BtcStake, caller, tags: { method: caller } });
      setFailure(toToldError(cause));
    } finally {
      // Also after a failure: the partner may have taken a signature whose answer was lost.
      await refresh();
      // Released only after the refresh, so that no press starts while the flags from before the
      // signature are being replaced.
      isRunning.current = false;
      setIsBusy(false);
    }
  };

  const apy = readDecimal(partner.apy);
  // The rate is a fraction of the amount. For example, 0.00012345 BTC at 0.01 give 0.0000012345,
  // which is cut to 0.00000123, so the shown yield is never rounded up.
  const yearly = apy && entered?.times(apy).decimalPlaces(SATOSHI_DECIMALS, BigNumber.ROUND_DOWN);

  return {
    /** Undefined until the partner's data have loaded. */
    data,
    loadError: error,
    refresh,
    stake,
    isBusy: isBusy || loading,
    step,
    confirm,
    /** In LBTC. */
    expected,
    apy,
    yearly,
    /** Belongs somewhere in the page. */
    element: (
      <>
        <ErrorAlert error={failure} />
        {signing.element}
        {element}
      </>
    ),
  };
}
