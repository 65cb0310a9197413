/*
 * Draws an ordinary `Row` with an icon, a muted title and a button. It holds no state: the button
 * only calls `onTryAgain`, and rendering the row again is up to the caller.
 */
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { Row } from './Row';

/** Shown instead of a row that failed to render. */
export function FailedRow({ onTryAgain }: { onTryAgain: () => void }) {
  const { t } = useTranslation();
  return (
    <Row
      icon={<Icon name="circle-alert" size={20} color="text3" />}
      title={
        <Text variant="support" color="text3">
          {t('row_title_failed')}
        </Text>
      }
      buttons={<TextButton textKey="btn_tryAgain" onClicked={onTryAgain} />}
    />
  );
}
