/*
 * Shows a fee editor in a modal sheet whose content is never higher than the room between the safe
 * areas and the keyboard.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsKeyboardOpen } from '@/ui/hooks/useIsKeyboardOpen';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A fee editor over the confirmation. It keeps its button in view above the keyboard. */
export function FeeSheet({ visible, onClose, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const keyboard = useIsKeyboardOpen();
  // With a height of 800, insets of 50 and 30 and a keyboard of 300, the content gets 420 less the
  // margin. Without this limit, a long editor could push its button out of view.
  return (
    <ModalView
      visible={visible}
      onBackdropPress={onClose}
      bottomSafeAreaColor={colors.surface}
      label={t('evmFee_title')}
    >
      <View style={{ maxHeight: height - top - bottom - keyboard.height - space.l }}>{children}</View>
    </ModalView>
  );
}
