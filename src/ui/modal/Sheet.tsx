import type { ComponentProps, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';
import ModalView from './ModalView';
import { SheetPanel } from './SheetPanel';

interface Props
  extends Pick<ComponentProps<typeof ModalView>, 'visible' | 'name' | 'label' | 'closesOnBackKey'>,
    Pick<ComponentProps<typeof SheetPanel>, 'testIds'> {
  title: string;
  onClose: () => void;
  /** Nobody loses by a slip what has been entered or begun: neither the backdrop nor a pull closes it. */
  closesByButtonAlone?: boolean;
  /** Of the panel. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sheet as most of them are: with a title, and a button that closes it. */
export function Sheet({ title, onClose, closesByButtonAlone, style, testIds, children, ...modal }: Props) {
  const { colors } = useTheme();
  return (
    <ModalView
      label={title}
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
