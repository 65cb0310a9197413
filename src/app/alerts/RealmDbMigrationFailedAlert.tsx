/*
 * Opens an alert whenever the store holds a new card migration error.
 */
import { useEffect, useState } from 'react';
import { useRealmCardMigrationError } from '@/state/flow';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** Shows each error once that prevented the start-up from migrating a card's record. */
export function RealmDbMigrationFailedAlert() {
  const { t } = useTranslation();
  const error = useRealmCardMigrationError();
  const [isVisible, setIsVisible] = useState(false);
  // Closing changes only the local state and leaves the error in the store. The effect runs again
  // only for a different error, so a closed alert stays closed.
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
