import { Pressable } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpIconSvg2 } from './HelpIconSvg2';

/** The right button of a header whose screen can explain itself. */
export function HelpButton({ onPress }: { onPress?: () => void }) {
  const { t } = useTranslation();
  return (
    <Pressable role="button" aria-label={t('cmm_help')} hitSlop={24} onPress={onPress}>
      <HelpIconSvg2 size={24} />
    </Pressable>
  );
}
