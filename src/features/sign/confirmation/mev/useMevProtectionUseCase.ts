import { useEffect, useState } from 'react';
import { ethersProviderFactoryByUrl } from '@/chains/ethereum/provider';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { FeatureKey, useFeatureString } from '@/state/remoteConfig';
import { useEnableMevProtection } from '@/state/wallet';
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
async function validateMevUrl(url: string): Promise<void> {
  const provider = ethersProviderFactoryByUrl(url);
  const failure = new Error('the node gave no answer in time');
  await timeout(provider.getNetwork(), TIMEOUT_MS, failure).finally(() => provider.destroy());
}

/** The node that protects transactions from front-running, if it responds, and the state of the shield. */
export function useMevProtectionUseCase(coinType?: CoinType) {
  const behavior = useFeatureString(
    FeatureKey.FeaturesTxMEVProtectionBehavior,
    MEVProtectionBehavior.UserSwitch,
  );
  const isSwitchedOn = useEnableMevProtection();
  const [mevBtnUiStatus, setStatus] = useState(MEVButtonUiStatus.Hidden);
  const [validatedUrl, setValidatedUrl] = useState<string>();

  useEffect(() => {
    if (!coinType) return;
    setValidatedUrl(undefined);
    const url = CoinUtils.getTxMEVRpcUrlByCoinType(coinType);
    if (behavior === MEVProtectionBehavior.ForceDisabled || !url) {
      setStatus(MEVButtonUiStatus.Hidden);
      return;
    }
    const isUserSwitch = behavior === MEVProtectionBehavior.UserSwitch;
    if (isUserSwitch) setStatus(MEVButtonUiStatus.Loading);
    let isCurrent = true;
    validateMevUrl(url).then(
      () => {
        if (!isCurrent) return;
        if (isUserSwitch) setStatus(MEVButtonUiStatus.Visible);
        setValidatedUrl(url);
      },
      error => {
        console.log('useMevUseCase >>> validateMevUrl >>> error = ', error);
        if (isCurrent) setStatus(MEVButtonUiStatus.Hidden);
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [coinType, behavior]);

  const isOn =
    behavior === MEVProtectionBehavior.ForceEnabled ||
    (behavior === MEVProtectionBehavior.UserSwitch && isSwitchedOn);
  return { mevBtnUiStatus, mevUrl: isOn ? validatedUrl : undefined };
}
