/*
 * Shows a sheet in which one address gets a new name, and hands the result to the caller, which
 * has to save it. The outer component closes the sheet on cancelling and confirming, while the
 * form inside keeps the draft, so typing changes nothing outside until it is confirmed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';

/**
 * Limits the text as typed, so spaces at the ends count although they are trimmed later.
 */
const LONGEST_LABEL = 20;

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  coinType: CoinType;
  defaultLabel: string;
  /**
   * Gets a trimmed text that isn't empty.
   */
  onConfirm: (label: string) => void;
}

/** Edits the name of an address. */
export function EditAddressModalContainer({ visible, setVisible, onConfirm, ...label }: Props) {
  const { t } = useTranslation();
  const cancel = () => setVisible(false);
  const title = t('receive_title_rename');
  // The form reads its default label just once, as the initial state. With the label as key, a
  // change from “Savings” to “Rent” creates a new form; without it, the old draft would stay in
  // the field.
  return (
    <Sheet visible={visible} title={title} onClose={cancel}>
      <LabelForm
        {...label}
        key={label.defaultLabel}
        onConfirm={text => {
          setVisible(false);
          onConfirm(text);
        }}
      />
    </Sheet>
  );
}

function LabelForm({ coinType, defaultLabel, onConfirm }: Omit<Props, 'visible' | 'setVisible'>) {
  const [text, setText] = useState(defaultLabel);
  // “ Rent ” becomes “Rent”, and a text of nothing but spaces becomes empty, which disables the
  // button.
  const label = text.trim();
  // The return key comes here too, past the disabled button, so an empty label has to be stopped
  // again.
  const confirm = () => {
    if (label) onConfirm(label);
  };
  const { t } = useTranslation();
  return (
    <View style={styles.form}>
      <View style={styles.name}>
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
        {/* How it reads everywhere else: the coin's name comes first. */}
        <Text variant="support" color="text3" numberOfLines={1} style={styles.preview}>
          {CoinUtils.getAddressName(coinType, label)}
        </Text>
      </View>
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

/**
 * The form already insets its content by edge.card. The preview adds the difference, so that it
 * starts at edge.text in total.
 */
const styles = StyleSheet.create({
  form: { gap: space.l, paddingHorizontal: edge.card, paddingTop: space.xs, paddingBottom: space.m },
  name: { gap: space.xs },
  preview: { paddingHorizontal: edge.text - edge.card },
});
