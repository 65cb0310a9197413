import { useEffect, useState } from 'react';
import { useRealmCardMigrationError } from '@/state/flow';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** Tells once of each error that kept the start-up from moving the record of a card. */
export function RealmDbMigrationFailedAlert() {
  const { t } = useTranslation();
  const error = useRealmCardMigrationError();
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    if (error) setIsVisible(true);
  }, [error]);
  return (
    <Alert
      isVisible={isVisible}
      title={t('fe_2_title_notice')}
      message={t('walletManagement_migrationError')}
      centerButtonText={t('btn_confirm_str')}
      onCenterButtonClicked={() => setIsVisible(false)}
    />
  );
}
