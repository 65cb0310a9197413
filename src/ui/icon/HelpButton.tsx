/*
 * Shows the help icon as a button with a translated label, and does nothing on a press if no
 * handler is passed.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Touchable } from '@/ui/touchable/Touchable';
import { HelpIconSvg2 } from './HelpIconSvg2';

export function HelpButton({ onPress }: { onPress?: () => void }) {
  const { t } = useTranslation();
  return (
    <Touchable aria-label={t('cmm_help')} hitSlop={24} onPress={() => onPress?.()}>
      <HelpIconSvg2 size={24} />
    </Touchable>
  );
}
