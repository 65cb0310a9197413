/*
 * Shows an explanation of custom networks in a sheet with one button to confirm. It holds no state
 * of its own: the parent passes the visibility in, and the backdrop, the close control of the
 * sheet and the button all send the same request to hide it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Explains networks, and why their nodes must be trustworthy. */
export function CustomEvmFaqModal({ visible, setVisible, style }: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  const { t } = useTranslation();
  // Only reports false to the parent. The sheet stays open until the parent passes `visible` as
  // false.
  const close = () => setVisible(false);
  // Serves as the label of the modal and as the visible heading, so the two can't differ.
  const title = t('addNetwork_title_faq');
  return (
    <ModalView
      visible={visible}
      onBackdropPress={close}
      bottomSafeAreaColor={colors.surface}
      label={title}
      style={style}
    >
      <SheetPanel title={title} onClose={close}>
        <View style={styles.body}>
          <Text>{t('addNetwork_des_faq')}</Text>
          <ContainedButton
            shape="rectangle"
            height={height.button}
            textKey="cmm_gotIt"
            onClicked={close}
            style={styles.button}
          />
        </View>
      </SheetPanel>
    </ModalView>
  );
}

const useStyles = makeStyles(() => ({
  body: { gap: space.l, padding: edge.card, paddingTop: space.xs },
  button: { alignSelf: 'stretch' },
}));
