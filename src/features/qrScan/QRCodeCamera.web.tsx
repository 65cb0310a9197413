/*
 * Takes the place of the camera in browsers, with the same `onScanCompleted` property. A chosen
 * picture is decoded by readPicture, and typed text is passed on as it is. If a picture has no
 * code, the message appears at the text field, where the user can go on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { OutlineButton } from '@/ui/button/OutlineButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { edge, height, space } from '@/ui/theme/scale';
import { readPicture } from './readPicture.web';

interface Props {
  onScanCompleted: (text: string) => void;
}

/** In browsers, the user can choose an image of the code or enter its text. */
export function QRCodeCamera({ onScanCompleted }: Props) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const [error, setError] = useState('');
  const choosePicture = () => {
    // A new input for each choice, never added to the page. Browsers fire no change event when the
    // same file is chosen twice in one input.
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.onchange = async () => {
      // Without a file, `found` is undefined and the same error appears as for a picture without a
      // code.
      const [file] = input.files ?? [];
      const found = file && (await readPicture(file));
      setError(found ? '' : t('scan_error_noCode'));
      if (found) onScanCompleted(found);
    };
    input.click();
  };
  return (
    <View style={styles.page}>
      <ContainedButton
        shape="rectangle"
        height={height.button}
        textKey="scan_btn_picture"
        onClicked={choosePicture}
      />
      <TextField
        value={text}
        onChangeText={setText}
        label={t('scan_label_text')}
        error={error}
        onSubmitEditing={() => text && onScanCompleted(text)}
        testID="scan_text"
      />
      <OutlineButton
        shape="rectangle"
        height={height.button}
        textKey="scan_btn_take"
        disabled={!text}
        onClicked={() => onScanCompleted(text)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: space.m, paddingHorizontal: edge.card, paddingTop: space.l },
});
