/*
 * Lists options as a radio group in a sheet and reports the one that is pressed. It stores no
 * choice: the parent owns `selectedValue` and `visible`, and updates them in the callbacks.
 */
import { View } from 'react-native';
import { Row } from '@/ui/list/Row';
import { space } from '@/ui/theme/scale';
import { Sheet } from './Sheet';

export interface SortOption<Value> {
  title: string;
  subtitle?: string;
  /**
   * Must be unique as a string too, because `String(value)` is the key of the row. The chosen row
   * is found with `===`.
   */
  value: Value;
}

interface Props<Value> {
  title: string;
  visible: boolean;
  onClose: () => void;
  items: readonly SortOption<Value>[];
  selectedValue: Value;
  onSelect: (value: Value) => void;
}

export function SortOptionSheet<Value>({
  title,
  visible,
  onClose,
  items,
  selectedValue,
  onSelect,
}: Props<Value>) {
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <View role="radiogroup" style={{ paddingBottom: space.m }}>
        {items.map(({ title: option, subtitle, value }) => (
          <Row
            key={String(value)}
            title={option}
            detail={subtitle}
            isChosen={value === selectedValue}
            onPress={() => {
              // Closes the sheet before it reports the value, even if the option was already
              // chosen.
              onClose();
              onSelect(value);
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}
