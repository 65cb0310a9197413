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
      const balances = await loadBalances();
      setLoading(false);
      await executeRef.current(() => getCardService().updateBalance(balances), {
        disconnectBleCardWhenDone: true,
      });
      showToast(t('settings_toast_updateCardBalances'));
    } catch (error) {
      console.warn('UpdateCardBalancesModalViewsContainer updateCardBalances effect error=', error);
    } finally {
      setLoading(false);
    }
  };
  useDidUpdateEffect(() => void update(), [requestCounter]);

  return <BleCardConnectionContainer executeRef={executeRef} />;
}
