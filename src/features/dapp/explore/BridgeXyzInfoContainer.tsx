import { useTermsLink } from '@/features/bankRamp/shared/termsLink';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';

/** What the bank ramp is. */
export function BridgeXyzInfoContainer() {
  const { t } = useTranslation();
  return (
    <MarkdownText markdownText={t('bridgeXyz_entranceModal_desMarkdown')} onLinkPress={useTermsLink()} />
  );
}
