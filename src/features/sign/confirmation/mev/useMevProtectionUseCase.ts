import { ethersProviderFactoryByUrl } from '@/chains/ethereum/provider';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { FeatureKey, useFeatureString } from '@/state/remoteConfig';
import { useEnableMevProtection } from '@/state/wallet';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { timeout } from '@/utils/timeout';

/** The states of the shield in the confirmation's header. */
export enum MEVButtonUiStatus {
  Hidden = 'hidden',
  Visible = 'visible',
  Loading = 'loading',
}

/** Who decides whether transactions are sent through the protected node. */
export enum MEVProtectionBehavior {
  UserSwitch = 'userSwitch',
  ForceEnabled = 'forceEnabled',
  ForceDisabled = 'forceDisabled',
}

const TIMEOUT_MS = 5000;

/** Rejects if the node doesn't report its network in time. */
async function validateMevUrl(url: string): Promise<true> {
  const provider = ethersProviderFactoryByUrl(url);
  const failure = new Error('the node gave no answer in time');
  await timeout(provider.getNetwork(), TIMEOUT_MS, failure).finally(() => provider.destroy());
  return true;
}

/** The node that protects transactions from front-running, if it responds, and the state of the shield. */
export function useMevProtectionUseCase(coinType?: CoinType) {
  const behavior = useFeatureString(
    FeatureKey.FeaturesTxMEVProtectionBehavior,
    MEVProtectionBehavior.UserSwitch,
  );
  const isSwitchedOn = useEnableMevProtection();
  const url =
    coinType && behavior !== MEVProtectionBehavior.ForceDisabled
      ? CoinUtils.getTxMEVRpcUrlByCoinType(coinType)
      : undefined;
  // Whoever confirms doesn't wait for this. An answer that comes before the signature still counts.
  const { data: isReachable, loading } = useAnswer(() => (url ? validateMevUrl(url) : undefined), [url], {
    toError(error) {
      console.log('useMevUseCase >>> validateMevUrl >>> error = ', error);
      return error;
    },
  });

  const waiting = loading ? MEVButtonUiStatus.Loading : MEVButtonUiStatus.Hidden;
  const status = isReachable ? MEVButtonUiStatus.Visible : waiting;
  const isOn =
    behavior === MEVProtectionBehavior.ForceEnabled ||
    (behavior === MEVProtectionBehavior.UserSwitch && isSwitchedOn);
  return {
    mevBtnUiStatus: url && behavior === MEVProtectionBehavior.UserSwitch ? status : MEVButtonUiStatus.Hidden,
    mevUrl: isOn && isReachable ? url : undefined,
  };
}
