/*
 * Lets other code ask, through a ref, whether custom networks may be replaced. The component puts
 * a function into the ref it is given; `callShowAlert` calls it with the chain IDs, and it stores
 * the networks' names for the message before it opens the inner alert. Agreement comes back
 * through that call's `onConfirmed`, but refusal through the `onCanceled` prop, so a caller that
 * waits for an answer has to listen to both.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import {
  callShowAlert as callDoNotShowAgainAlert,
  DoNotShowAgainAlert,
  useShowAlertRef,
} from '@/ui/alert/DoNotShowAgainAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

const USER_HAS_CHECKED = 'CUSTOM_EVM_MIGRATION_USER_HAS_CHECKED';

type ShowEvmMigrationAlert = (onConfirmed: () => void, chainIds: readonly number[]) => void;

export const useShowEvmMigrationAlertRef = () => useVoidableRef<ShowEvmMigrationAlert>();

/** Asks before custom networks are replaced by the official ones. */
export function callShowAlert(
  ref: RefObject<ShowEvmMigrationAlert | undefined>,
  ...[onConfirmed, chainIds]: Parameters<ShowEvmMigrationAlert>
): void {
  if (!ref.current) throw new Error('callShowAlert: ref.current not found.');
  ref.current(onConfirmed, chainIds);
}

export function CustomEvmMigrationRequiredAlert({
  showAlertRef,
  onCanceled,
}: {
  showAlertRef: RefObject<ShowEvmMigrationAlert | undefined>;
  onCanceled?: () => void;
}) {
  const { t } = useTranslation();
  const alertRef = useShowAlertRef();
  const [networkName, setNetworkName] = useState('');
  // Has no dependency list: the ref gets the function of the latest render, before the screen is
  // painted.
  useLayoutEffect(() => {
    showAlertRef.current = (onConfirmed, chainIds) => {
      if (!chainIds.length) throw new Error('CustomEvmMigrationRequiredAlert: chainIds should not be empty.');
      // Two chains read as "name / name". For an ID that isn't in the table, `join` writes an
      // empty string.
      setNetworkName(chainIds.map(chainId => EVM_CHAIN_MAP[chainId]?.name).join(' / '));
      callDoNotShowAgainAlert(alertRef, { onConfirmed });
    };
  });
  return (
    <DoNotShowAgainAlert
      storageKey={USER_HAS_CHECKED}
      showAlertRef={alertRef}
      message={t('manageWallet_alert_replaceCustomEvm', { networkName })}
      leftButtonText={t('btn_cancel')}
      rightButtonText={t('cmm_gotIt')}
      onLeftButtonClicked={onCanceled}
      onAndroidHardwareBackPressed={onCanceled}
    />
  );
}
