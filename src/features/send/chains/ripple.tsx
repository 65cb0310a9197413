import { useTranslation } from '@/ui/i18n/useTranslation';
import { WalletSendContainer } from '../WalletSendContainer';

/** XRP has a numeric tag instead of a memo. Exchanges use it to assign deposits. */
export function XrpSendContainer() {
  const { t } = useTranslation();
  const memoConfig = {
    inputTitle: t('Tag (Optional)'),
    inputPlaceholder: t('cmm_enterTag'),
    isNumericMemoOnly: true,
  };
  return <WalletSendContainer memoConfig={memoConfig} />;
}
