import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useTheme } from '@/ui/theme/useTheme';
import { ActionItem, type ActionSheetItem } from './ActionItem';

interface Props {
  title: string;
  /** Sheets that follow each other under one name are one, which changes. */
  name?: string;
  isModalVisible: boolean;
  actions: readonly ActionSheetItem[];
  dismiss: () => void;
  onActionClicked: (key: string) => void;
}

/** A few large choices in a sheet. */
export function ActionSheet({ title, name, isModalVisible, actions, dismiss, onActionClicked }: Props) {
  const { height } = useWindowDimensions();
  const { colors } = useTheme();
  return (
    <ModalView
      name={name}
      visible={isModalVisible}
      onBackdropPress={dismiss}
      closesOnBackKey={false}
      bottomSafeAreaColor={colors.surface}
      label={title}
    >
      <SheetPanel title={title} onClose={dismiss} style={{ maxHeight: height * 0.85 }}>
        <ScrollView
          style={styles.scroll}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.items}
        >
          {actions.map(action => (
            <ActionItem key={action.key} action={action} onClicked={onActionClicked} />
          ))}
        </ScrollView>
      </SheetPanel>
    </ModalView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  items: { gap: 16, padding: 16 },
});
