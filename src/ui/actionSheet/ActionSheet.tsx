import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Sheet } from '@/ui/modal/Sheet';
import { ActionItem, type ActionSheetItem } from './ActionItem';

interface Props {
  title: string;
  /** If another sheet with the same name opens next, the sheet stays open and only its content changes. */
  name?: string;
  isModalVisible: boolean;
  actions: readonly ActionSheetItem[];
  dismiss: () => void;
  onActionClicked: (key: string) => void;
}

/** A sheet with a few large options. */
export function ActionSheet({ title, name, isModalVisible, actions, dismiss, onActionClicked }: Props) {
  const { height } = useWindowDimensions();
  return (
    <Sheet
      visible={isModalVisible}
      name={name}
      closesOnBackKey={false}
      title={title}
      onClose={dismiss}
      style={{ maxHeight: height * 0.85 }}
    >
      <ScrollView
        style={styles.scroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.items}
      >
        {actions.map(action => (
          <ActionItem key={action.key} action={action} onClicked={onActionClicked} />
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  items: { gap: 16, padding: 16 },
});
