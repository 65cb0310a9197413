import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';
import ModalView from './ModalView';
import { SheetPanel } from './SheetPanel';

interface Props
  extends Pick<ComponentProps<typeof ModalView>, 'visible' | 'name' | 'message' | 'closesOnBackKey'>,
    Pick<ComponentProps<typeof SheetPanel>, 'testIds'> {
  title: string;
  /** The name for screen readers, if the title isn't shown. */
  label?: string;
  onClose: () => void;
  /** Disables closing by the backdrop or a swipe, so that no input is lost by accident. */
  closesByButtonAlone?: boolean;
  /** The style of the panel. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The standard sheet, with a title and a close button. */
export function Sheet({
  title,
  label = title,
  onClose,
  closesByButtonAlone,
  style,
  testIds,
  children,
  ...modal
}: Props) {
  const { colors } = useTheme();
  return (
    <ModalView
      label={label}
      onBackdropPress={closesByButtonAlone ? undefined : onClose}
      onClose={onClose}
      bottomSafeAreaColor={colors.surface}
      {...modal}
    >
      <SheetPanel title={title} onClose={onClose} style={style} testIds={testIds}>
        {children}
      </SheetPanel>
    </ModalView>
  );
}
