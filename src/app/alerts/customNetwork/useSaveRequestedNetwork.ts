/*
 * Takes a request through a fixed order: parse it, check its node, store it, track it, then report
 * success. An error at one step skips those after it and ends in the same refusal toast, so
 * nothing is stored before the checks have passed. The returned promise resolves after a refusal
 * as well; a caller learns of success through onSaved.
 */
import { getCustomEvmCoinTypeByChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { parseNetworkRequest } from '@/coins/customEvm';
import { CustomEvmActionType, trackAddOrEditCustomEvmEvent } from '@/services/coins/customEvmEvents';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { checkChainOfNode } from '@/services/coins/nodeCheck';
import type { CustomNetworkInput } from '@/state/flow';
import { useCurrentRoute } from '@/state/route';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { delay } from '@/utils/delay';

/** Wait until the sheet has closed before showing anything else. */
const SHEET_LEAVES_MS = 300;

/** Stores a network that a web page has requested, if its data is valid and its node serves that chain. */
export function useSaveRequestedNetwork(onSaved: (coinType: CoinType) => void) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { whileLoading } = useRootLoadingView();
  const currentRouteName = useCurrentRoute()?.routeName;

  return async (request: CustomNetworkInput): Promise<void> => {
    try {
      // Invalid data throws here, before the overlay appears and before the node is contacted.
      const customEvm = parseNetworkRequest(request);
      // Both run at the same time: a node that answers in 50 ms still takes 300 ms in all, one
      // that needs 2 s takes just that.
      await whileLoading(Promise.all([checkChainOfNode(customEvm), delay(SHEET_LEAVES_MS)]));
      getCustomEvmService().createOrUpdate(customEvm);
      trackAddOrEditCustomEvmEvent({
        customEvm,
        currentRouteName,
        actionType: CustomEvmActionType.CHAINLIST_ADD,
      });
      showToast(t('cmm_add_success'));
      // Comes after storing, and uses the chain ID from the parsed network rather than the page's
      // own text.
      onSaved(getCustomEvmCoinTypeByChainId(customEvm.chainId));
    } catch (error) {
      console.warn('useSaveRequestedNetwork >>> refused', error);
      showToast(t('addNetwork_error_refused'));
    }
  };
}
