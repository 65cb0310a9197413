import { ScrollView, View } from 'react-native';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import ModalView from '@/ui/modal/ModalView';
import { face } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { ActionItem, type ActionSheetItem } from './ActionItem';

interface Props {
  title: string;
  isModalVisible: boolean;
  actions: readonly ActionSheetItem[];
  dismiss: () => void;
  onActionClicked: (key: string) => void;
}

/** A few large choices in a sheet. */
export function ActionSheet({ title, isModalVisible, actions, dismiss, onActionClicked }: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  return (
    <ModalView
      visible={isModalVisible}
      onBackdropPress={dismiss}
      closesOnBackKey={false}
      bottomSafeAreaColor={colors.surface}
      label={title}
    >
      <View style={styles.panel}>
        <BackHeader
          title={title}
          titleStyle={styles.title}
          style={styles.header}
          backBtnType={HeaderBtnType.close}
          onBackPressed={dismiss}
        />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.items}>
          {actions.map(action => (
            <ActionItem key={action.key} action={action} onClicked={onActionClicked} />
          ))}
        </ScrollView>
      </View>
    </ModalView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  panel: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingTop: 8,
    paddingBottom: 16,
  },
  header: { height: 48, backgroundColor: colors.transparent },
  title: { ...face.medium, fontSize: 20, lineHeight: 28 },
  items: { gap: 16, padding: 16 },
}));
