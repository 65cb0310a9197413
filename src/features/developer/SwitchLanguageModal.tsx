/*
 * Shows a sheet with the codes of the available languages and switches to the one that is tapped.
 * The parent owns the visibility: the backdrop, the close button and a selection all report back
 * through `setVisible`.
 */
import { ScrollView, useWindowDimensions } from 'react-native';
import { i18n } from '@/ui/i18n/i18n';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { Text } from '@/ui/text/Text';
import { height } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/** Lists all languages by their code. The selection only lasts until the next start. */
export function SwitchLanguageModal({ visible, setVisible }: Props) {
  const styles = useStyles();
  // Read through a hook so that the sheet follows a rotation or resize. A window 800 high gives a
  // sheet of 640.
  const { height: windowHeight } = useWindowDimensions();
  const close = () => setVisible(false);
  return (
    <ModalView label="選擇語言" visible={visible} onBackdropPress={close} bottomSafeAreaDisabled>
      <SheetPanel title="選擇語言" onClose={close} style={{ height: windowHeight * 0.8 }}>
        <ScrollView>
          {Object.keys(i18n.translations).map(code => (
            <Touchable
              key={code}
              style={styles.row}
              onPress={() => {
                // The sheet doesn't wait for the switch, so it closes at once.
                void i18n.switchLanguage(code);
                close();
              }}
            >
              <Text>{code}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </SheetPanel>
    </ModalView>
  );
}

/**
 * The minimum height keeps even a two-letter code easy to tap.
 */
const useStyles = makeStyles(() => ({
  row: { minHeight: height.touch, alignItems: 'center', justifyContent: 'center' },
}));
