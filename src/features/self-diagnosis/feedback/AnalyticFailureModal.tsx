/*
 * Offers to send the feedback again after a failure. The alert opens with a delay and keeps its
 * own visibility, because the caller's flag only starts the timer.
 */
import { useEffect, useState } from 'react';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** Waits until the loading overlay has closed. */
const SHOW_AFTER_MS = 500;

interface Props {
  isModalVisible: boolean;
  onRetry: () => void;
}

export function AnalyticFailureModal({ isModalVisible, onRetry }: Props) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    // A flag that turns false cancels a waiting timer, but doesn't close an open alert. Both
    // buttons therefore call `hide` themselves.
    if (!isModalVisible) return;
    const timer = setTimeout(() => setIsVisible(true), SHOW_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isModalVisible]);
  const hide = () => setIsVisible(false);
  return (
    <Alert
      isVisible={isVisible}
      title={t('ana_X_con_title_feedbackFailed')}
      message={t('ana_X_con_des_feedbackFailed')}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={hide}
      rightButtonText={t('cmm_tryAgain')}
      onRightButtonClicked={() => {
        hide();
        onRetry();
      }}
    />
  );
}
