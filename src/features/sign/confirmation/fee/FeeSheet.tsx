/*
 * Puts a fee editor in a modal with the shared fee title, where a press on the backdrop calls
 * onClose. The wrapper around the children may shrink, so a tall editor gives way when there is
 * less room.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A fee editor above the confirmation. Its button stays visible above the keyboard. */
export function FeeSheet({ visible, onClose, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <ModalView
      visible={visible}
      onBackdropPress={onClose}
      bottomSafeAreaColor={colors.surface}
      label={t('evmFee_title')}
    >
      <View style={{ flexShrink: 1 }}>{children}</View>
    </ModalView>
  );
}
