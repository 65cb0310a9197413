/*
 * Turns a request counter in the flow state into one run of update: load the balances, write them
 * to the card, tell the user with a toast. The loading hook decides which card and which balances
 * are meant, and this component only passes them on. The connection container rendered at the end
 * shares executeRef with update, so the commands go through it.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { getCardService } from 'card/registry';
import { useEffect } from 'react';
import { selectUpdateCardBalancesRequestCounter } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useLoadBalancesForUpdatingCardBalances } from './useLoadBalancesForUpdatingCardBalances';

/** Writes the balances to the current card on request. */
export function UpdateCardBalancesModalContainer() {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { whileLoading } = useRootLoadingView();
  const executeRef = useExecuteBleCardCommandsRef();
  const loadBalances = useLoadBalancesForUpdatingCardBalances();
  const requestCounter = useTypedSelector(selectUpdateCardBalancesRequestCounter);

  const update = async () => {
    try {
      // The overlay covers the loading only. The card's ID comes with the balances, so they are
      // written to the card they were read for, even if another one has become current meanwhile.
      const { cardId, balances, areStale } = await whileLoading(loadBalances());
      // Undefined means that a balance is unknown, and the card is left untouched. An empty list
      // passes this check and is written.
      if (!balances) return showToast(t('settings_toast_cardBalances_unknown'));
      await executeRef.current(() => getCardService().updateBalance(balances), {
        cardId,
        disconnectBleCardWhenDone: true,
      });
      showToast(t(areStale ? 'settings_toast_cardBalances_stale' : 'settings_toast_updateCardBalances'));
    } catch (error) {
      console.warn('UpdateCardBalancesModalViewsContainer updateCardBalances effect error=', error);
    }
  };
  // Also when somebody has asked before this was here: it comes behind the first screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each request
  useEffect(() => {
    // Zero means that nobody has asked yet. A counter, unlike a flag, tells two requests in a row
    // apart: going from 1 to 2 runs the update again.
    if (requestCounter) void update();
  }, [requestCounter]);

  return <BleCardConnectionContainer executeRef={executeRef} />;
}
