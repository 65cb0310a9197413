/*
 * Loads a customer's deposits and payouts for two screens that share one history page. Each task
 * asks the service, unwraps the reply with requireData and maps the records. Turning them into
 * rows is left to functions that are defined outside the components, so they keep their identity
 * between renders. The payouts need the bank accounts first and also remember the last list they
 * received.
 */
import { useRef } from 'react';
import {
  type BridgeXyzLiquidationAddressActivity,
  BridgeXyzLiquidationAddressActivityMapper,
  BridgeXyzVirtualAccountActivityMapper,
  DisplayActivityValidator,
} from '@/services/bankRamp/activities';
import { requireData } from '@/services/bankRamp/apiReplies';
import { getBridgeXyzApi } from '@/services/bankRamp/bridgeXyzApi';
import { useGetExternalAccountsUseCase } from '@/services/bankRamp/loads';
import { selectExternalAccounts, selectVirtualAccounts, useCurrentCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useTask } from '@/utils/hooks/useTask';
import { ActivityHistoryPage } from './ActivityHistoryPage';
import { UiBridgeXyzActivityItemMapper } from './activityItems';

/** All deposits. */
export function BridgeXyzVirtualAccountHistoryScreen() {
  const customerId = useCurrentCustomerId();
  const task = useTask(async () => {
    const reply = await getBridgeXyzApi().getCustomerVirtualAccountActivities(customerId);
    // A reply without data counts as no deposits, unlike for payouts, where the earlier list is
    // kept.
    const { data = [] } = requireData('useGetVirtualAccountActivityHistoryUseCase', reply);
    // Read from the store after the reply has arrived. A value from a hook would be the one from
    // the render in which the task was started.
    const accounts = selectVirtualAccounts(getStore().getState());
    return BridgeXyzVirtualAccountActivityMapper.mapVirtualAccountActivities(data, accounts);
  });
  return (
    <ActivityHistoryPage
      titleKey="bridgeXyz_profile_onramp_history"
      task={task}
      toRows={UiBridgeXyzActivityItemMapper.mapBridgeVirtualAccountActivities}
    />
  );
}

/**
 * Payouts that aren't meant for display are filtered out before the rows are made.
 */
const toPayoutRows = (activities: readonly BridgeXyzLiquidationAddressActivity[]) =>
  UiBridgeXyzActivityItemMapper.fromLiquidationAddressActivities(
    DisplayActivityValidator.filterLiquidationAddressActivities(activities),
  );

/** All payouts. */
export function BridgeXyzLiquidationAddressHistoryScreen() {
  const { t } = useTranslation();
  const customerId = useCurrentCustomerId();
  // Only the fetch function is taken here; the task checks the store to decide whether it is
  // needed.
  const { fetch: loadBankAccounts } = useGetExternalAccountsUseCase(customerId);
  // A ref and not state: the task returns the list, so changing it needs no render of its own.
  const known = useRef<BridgeXyzLiquidationAddressActivity[]>([]);
  const task = useTask(async () => {
    // The rows show the bank account's name.
    if (!selectExternalAccounts(getStore().getState()).length) await loadBankAccounts();
    // Requested only after the bank accounts, if those were missing. If loading them rejects, the
    // task ends before this call.
    const reply = await getBridgeXyzApi().getLiquidationAddressActivity(customerId);
    const { activity } = requireData('useGetLiquidationAddressActivityUseCase', reply);
    // If the reply contains no list, keep the current rows.
    if (activity) known.current = BridgeXyzLiquidationAddressActivityMapper.mapActivitiesFromApi(activity);
    // If even the first reply has no list, this is the initial empty array, so the history counts
    // as loaded and empty.
    return known.current;
  });
  return (
    <ActivityHistoryPage titleKey="bridgeXyz_profile_offramp_history_title" task={task} toRows={toPayoutRows}>
      <Text
        variant="support"
        color="text3"
        style={{ paddingHorizontal: edge.text, paddingVertical: space.xs }}
      >
        {t('bridgeXyz_history_offrampDescription')}
      </Text>
    </ActivityHistoryPage>
  );
}
