/*
 * Writes the finished update into the parameters of the pages whose route keys were handed over,
 * so they can react without a callback. Without a card ID nothing is sent, and a page without a
 * key is skipped.
 */
import { CommonActions } from '@react-navigation/native';
import type {
  FirmwareUpdateReport,
  FirmwareUpdateRouteParams,
} from 'card/firmware/firmwareUpdateRouteParams';
import { useRootNavigation } from '@/features/navigation/hooks';

type Waiting = Pick<FirmwareUpdateRouteParams, 'cardId' | 'setupRoList' | 'changeRoPwdCheckCard'>;

/** Returns the function that reports the update to the page that has requested it. */
export function useReportUpdate({ cardId, setupRoList, changeRoPwdCheckCard }: Waiting): () => void {
  const navigation = useRootNavigation();
  return () => {
    if (!cardId) return;
    const report: FirmwareUpdateReport = { cardId, timestamp: Date.now() };
    const tell = (source: string | undefined, params: object) => {
      // `source` directs the action to the route with that key; without it, the focused route
      // would receive the parameters.
      if (source) navigation.dispatch({ ...CommonActions.setParams(params), source });
    };
    tell(setupRoList?.listRouteKey, { firmwareUpdateCompleted: report });
    tell(changeRoPwdCheckCard?.checkCardRouteKey, { firmwareUpdated: report });
  };
}
