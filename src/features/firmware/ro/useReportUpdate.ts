import { CommonActions } from '@react-navigation/native';
import type {
  FirmwareUpdateReport,
  FirmwareUpdateRouteParams,
} from 'card/firmware/firmwareUpdateRouteParams';
import { useRootNavigation } from '@/features/navigation/hooks';

type Waiting = Pick<FirmwareUpdateRouteParams, 'cardId' | 'setupRoList' | 'changeRoPwdCheckCard'>;

/** Gives the function that tells the page below, which waits for it, that the card is updated. */
export function useReportUpdate({ cardId, setupRoList, changeRoPwdCheckCard }: Waiting): () => void {
  const navigation = useRootNavigation();
  return () => {
    if (!cardId) return;
    const report: FirmwareUpdateReport = { cardId, timestamp: Date.now() };
    const tell = (source: string | undefined, params: object) => {
      if (source) navigation.dispatch({ ...CommonActions.setParams(params), source });
    };
    tell(setupRoList?.listRouteKey, { firmwareUpdateCompleted: report });
    tell(changeRoPwdCheckCard?.checkCardRouteKey, { firmwareUpdated: report });
  };
}
