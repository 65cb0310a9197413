import { useTranslation } from '@/ui/i18n/useTranslation';
import { WalletSendContainer } from '../WalletSendContainer';

/** A number in place of the memo tells an exchange whose deposit it is. */
export function XrpSendContainer() {
  const { t } = useTranslation();
  const memoConfig = {
    inputTitle: t('Tag (Optional)'),
    inputPlaceholder: t('cmm_enterTag'),
    isNumericMemoOnly: true,
  };
  return <WalletSendContainer memoConfig={memoConfig} />;
}
