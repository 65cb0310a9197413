/*
 * Draws one alert for each entry of a table, which supplies the selector, the hiding action, the
 * texts and perhaps a remedy.
 */
import { useDispatch } from 'react-redux';
import { useTypedSelector } from '@/state/hooks';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { type FlagAlert, flagAlerts } from './flagAlerts.table';

export function FlagAlerts() {
  return Object.entries<FlagAlert>(flagAlerts).map(([name, alert]) => <OneAlert key={name} {...alert} />);
}

/**
 * A component for each entry, so that each has its own subscription to the store.
 */
function OneAlert({ selectIsVisible, hide, message, close, remedy }: FlagAlert) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useTypedSelector(selectIsVisible);
  const dismiss = () => void dispatch(hide());
  if (!remedy) {
    return (
      <Alert
        isVisible={isVisible}
        message={t(message)}
        centerButtonText={t(close)}
        onCenterButtonClicked={dismiss}
      />
    );
  }
  return (
    <Alert
      isVisible={isVisible}
      message={t(message)}
      leftButtonText={t(close)}
      onLeftButtonClicked={dismiss}
      rightButtonText={t(remedy.button)}
      onRightButtonClicked={() => {
        // With `keepsAlert`, the flag stays set while the remedy runs, and the alert remains until
        // the flag is cleared.
        if (!remedy.keepsAlert) dismiss();
        remedy.run();
      }}
    />
  );
}
