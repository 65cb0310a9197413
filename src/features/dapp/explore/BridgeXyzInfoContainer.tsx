/*
 * Shows the translated Markdown introduction of the bank ramp, with link presses going to the
 * handler that useTermsLink returns.
 */
import { useTermsLink } from '@/features/bankRamp/shared/termsLink';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';

/** Introduces the bank ramp. */
export function BridgeXyzInfoContainer() {
  const { t } = useTranslation();
  return (
    <MarkdownText markdownText={t('bridgeXyz_entranceModal_desMarkdown')} onLinkPress={useTermsLink()} />
  );
}
