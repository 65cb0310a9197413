import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { Sheet } from '@/ui/modal/Sheet';
import { edge, height, space } from '@/ui/theme/scale';

const LONGEST_LABEL = 20;

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  defaultLabel: string;
  onConfirm: (label: string) => void;
}

/** Lets people name an address. */
export function EditAddressModalContainer({ visible, setVisible, defaultLabel, onConfirm }: Props) {
  const { t } = useTranslation();
  const cancel = () => setVisible(false);
  const title = t('receive_title_rename');
  return (
    <Sheet visible={visible} title={title} onClose={cancel}>
      <LabelForm
        key={defaultLabel}
        defaultLabel={defaultLabel}
        onConfirm={label => {
          setVisible(false);
          onConfirm(label);
        }}
      />
    </Sheet>
  );
}

function LabelForm({ defaultLabel, onConfirm }: Pick<Props, 'defaultLabel' | 'onConfirm'>) {
  const [text, setText] = useState(defaultLabel);
  const label = text.trim();
  const confirm = () => {
    if (label) onConfirm(label);
  };
  const { t } = useTranslation();
  return (
    <View style={styles.form}>
      <TextField
        value={text}
        onChangeText={setText}
        label={t('receive_label_name')}
        maxLength={LONGEST_LABEL}
        autoFocus
        selectTextOnFocus
        returnKeyType="done"
        onSubmitEditing={confirm}
        testID="address_label"
      />
      <ContainedButton
        shape="rectangle"
        height={height.button}
        textKey="addressBook_btn_save"
        testId="save_address_label"
        disabled={!label}
        onClicked={confirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.l, paddingHorizontal: edge.card, paddingTop: space.xs, paddingBottom: space.m },
});
