import { useDispatch } from 'react-redux';
import { flowActions } from '@/state/flow';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';

const TERMS = 'local://bridge-xyz-terms-of-use';

/** What the bank ramp is. Its terms open here, everything else outside. */
export function BridgeXyzInfoContainer() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <MarkdownText
      markdownText={t('bridgeXyz_entranceModal_desMarkdown')}
      onLinkPress={url => {
        if (url !== TERMS) return true;
        dispatch(flowActions.bridgeXyzTermsOfUseModalShown());
        return false;
      }}
    />
  );
}
