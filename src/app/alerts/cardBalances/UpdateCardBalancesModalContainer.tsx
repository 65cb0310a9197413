import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { getCardService } from 'card/registry';
import { selectUpdateCardBalancesRequestCounter } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useDidUpdateEffect } from '@/utils/hooks/lifecycle';
import { useLoadBalancesForUpdatingCardBalances } from './useLoadBalancesForUpdatingCardBalances';

/** Writes the balances onto the current card whenever somebody asks for it. */
export function UpdateCardBalancesModalContainer() {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { setLoading } = useRootLoadingView();
  const executeRef = useExecuteBleCardCommandsRef();
  const loadBalances = useLoadBalancesForUpdatingCardBalances();
  const requestCounter = useTypedSelector(selectUpdateCardBalancesRequestCounter);

  const update = async () => {
    setLoading(true);
    try {
      const { balances, areStale } = await loadBalances();
      setLoading(false);
      if (!balances) return showToast(t('settings_toast_cardBalances_unknown'));
      await executeRef.current(() => getCardService().updateBalance(balances), {
        disconnectBleCardWhenDone: true,
      });
      showToast(t(areStale ? 'settings_toast_cardBalances_stale' : 'settings_toast_updateCardBalances'));
    } catch (error) {
      console.warn('UpdateCardBalancesModalViewsContainer updateCardBalances effect error=', error);
    } finally {
      setLoading(false);
    }
  };
  useDidUpdateEffect(() => void update(), [requestCounter]);

  return <BleCardConnectionContainer executeRef={executeRef} />;
}
