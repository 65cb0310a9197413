/*
 * Draws the sheet around the form for a custom network, with a header above it and the FAQ as a
 * second modal next to it. It holds no state: the caller owns the visibility of both modals, and
 * the props that the sheet doesn't use itself go on to the form.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { AddCustomEvmView, type AddCustomEvmViewProps } from './AddCustomEvmView';
import { CustomEvmFaqModal } from './CustomEvmFaqModal';
import { ModalHeader } from './ModalHeader';

interface Props extends AddCustomEvmViewProps {
  isVisible: boolean;
  hideModal: () => void;
  isFaqModalVisibe: boolean;
  setIsFqaModalVisible: (visible: boolean) => void;
  /**
   * Only chooses the title. The form goes by `customEvm` instead, so the two have to agree, or a
   * sheet titled for editing would add a network.
   */
  isEditMode: boolean;
}

/** The sheet with the form for a custom network. */
export function AddCustomEvmModal({
  isVisible,
  hideModal,
  isFaqModalVisibe,
  setIsFqaModalVisible,
  isEditMode,
  ...form
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The panel's preferred height. Its `flexShrink` lets it become smaller where there is less
  // room.
  const height = useModalViewHeight({ figmaModalHeight: 808 });
  const title = t(isEditMode ? 'editNetwork_title' : 'addNetwork_title');
  return (
    <>
      <ModalView
        visible={isVisible}
        onBackdropPress={hideModal}
        bottomSafeAreaColor={styles.panel.backgroundColor}
        label={title}
      >
        <View style={[styles.panel, { height }]}>
          <ModalHeader
            title={title}
            onPressClose={hideModal}
            onPressRightBtn={() => setIsFqaModalVisible(true)}
          />
          <AddCustomEvmView {...form} />
        </View>
      </ModalView>
      <CustomEvmFaqModal visible={isFaqModalVisibe} setVisible={setIsFqaModalVisible} />
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  panel: {
    flexShrink: 1,
    backgroundColor: colors.surface,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: space.xs,
  },
}));
