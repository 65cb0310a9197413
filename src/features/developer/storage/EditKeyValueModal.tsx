/*
 * Shows one stored pair in a sheet, where the value can be edited as text, and key and value can
 * be copied or logged. The parent's pair decides whether the sheet is open. EditPage holds the
 * draft, which reaches onUpdate through Save, after which the sheet asks the parent to close it.
 */
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { TextField } from '@/ui/input/TextField';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { type StoredItem, textOf } from './items';

interface Props {
  /**
   * Closing means that the parent clears this in onClose, as the modal has no open state of its
   * own.
   */
  keyValuePair?: StoredItem;
  /**
   * Gets the edited text whatever the type of the stored value, so converting it back is up to the
   * receiver.
   */
  onUpdate: (key: string, text: string) => unknown;
  onClose: () => void;
}

/** Open while there is a pair to edit. */
export function EditKeyValueModal({ keyValuePair, onUpdate, onClose }: Props) {
  const { height } = useWindowDimensions();
  return (
    <ModalView label="Edit" visible={!!keyValuePair} onBackdropPress={onClose} bottomSafeAreaDisabled>
      <SheetPanel title="Edit" onClose={onClose} style={{ height: height * 0.9 }}>
        {keyValuePair && (
          <EditPage
            key={keyValuePair.key}
            pair={keyValuePair}
            onSave={text => {
              // Not awaited: onClose follows at once, even if an asynchronous update is still
              // running.
              void onUpdate(keyValuePair.key, text);
              onClose();
            }}
          />
        )}
      </SheetPanel>
    </ModalView>
  );
}

function EditPage({ pair, onSave }: { pair: StoredItem; onSave: (text: string) => void }) {
  const styles = useStyles();
  // Calculated on mount only. The modal uses the stored key as React key, so another pair starts
  // with a new draft. Otherwise the old draft could be saved under the new key.
  const [text, setText] = useState(() => textOf(pair.value));
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <TitleWithButtons
        title="key"
        onCopy={() => void setStringAsync(pair.key)}
        onPrint={() => console.log(pair.key)}
      />
      <Text selectable>{pair.key}</Text>
      <TitleWithButtons
        title="value"
        onCopy={() => void setStringAsync(text)}
        onPrint={() => console.log(pair.value)}
        onSave={() => onSave(text)}
      />
      <TextField
        value={text}
        onChangeText={setText}
        multiline
        numberOfLines={10}
        textAlignVertical="top"
        autoCapitalize="none"
        autoCorrect={false}
        testID="storage_value"
      />
    </ScrollView>
  );
}

interface TitleProps {
  title: string;
  onCopy: () => void;
  onPrint: () => void;
  /**
   * Left out for the key, which can't be edited; the row then has no Save button.
   */
  onSave?: () => void;
}

function TitleWithButtons({ title, onCopy, onPrint, onSave }: TitleProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text variant="bodyStrong" style={styles.title}>
        {title}
      </Text>
      <TextButton text="Copy" onClicked={onCopy} />
      <TextButton text="Print" onClicked={onPrint} />
      {onSave && <TextButton text="Save" onClicked={onSave} />}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  page: { gap: space.xs, paddingHorizontal: edge.text, paddingBottom: space.l },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
}));
