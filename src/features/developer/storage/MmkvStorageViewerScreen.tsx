/*
 * Lists the stored entries of one data type, to be searched, edited or deleted. The selected type
 * is the screen's own state: it goes to useLoadMmkvData, which returns the entries with the
 * functions to change them. StorageViewer receives these and calls renderItem with the search text
 * and the function that selects an entry.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BaseButton } from '@/ui/button/BaseButton';
import { IconButton } from '@/ui/button/IconButton';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { textOf } from './items';
import { DATA_TYPES, type DataType, useLoadMmkvData } from './loaders';
import { SpanText, StorageViewer } from './StorageViewer';

/** Views the synchronous storage, whose values have types. */
export function MmkvStorageViewerScreen() {
  const styles = useStyles();
  // MMKV doesn't report the type a value was stored with, so the user has to choose how to read
  // the entries.
  const [dataType, setDataType] = useState<DataType>('string');
  const { data, deleteKey, update } = useLoadMmkvData(dataType);
  return (
    <StorageViewer
      data={data}
      onUpdate={update}
      renderItem={({ key, value }, searchText, select) => (
        <Touchable accessible={false} onPress={select} style={styles.item}>
          <View style={styles.head}>
            <View style={styles.key}>
              <SpanText text={key} searchText={searchText} />
            </View>
            <IconButton icon="trash-2" label={`Delete ${key}`} onPress={() => deleteKey(key)} />
          </View>
          <Text variant="support" color="text3">{`typeof value: ${typeof value}`}</Text>
          <Text variant="support" color="text2" numberOfLines={1}>
            {textOf(value)}
          </Text>
        </Touchable>
      )}
    >
      <DataTypeButtons dataType={dataType} onChange={setDataType} />
    </StorageViewer>
  );
}

/**
 * Keeps no state: the screen passes the selected type, shown as the solid button, and a tap
 * reports the new one through onChange.
 */
function DataTypeButtons({
  dataType,
  onChange,
}: {
  dataType: DataType;
  onChange: (dataType: DataType) => void;
}) {
  const styles = useStyles();
  return (
    <View style={styles.types}>
      {DATA_TYPES.map(type => (
        <BaseButton
          key={type}
          type={type === dataType ? 'solid' : 'outline'}
          onColor={type === dataType ? 'onPrimary' : 'text1'}
          text={type}
          size="medium"
          style={styles.type}
          onClicked={() => onChange(type)}
        />
      ))}
    </View>
  );
}

/**
 * In `key`, flex with minWidth 0 lets a long key shrink, so that the delete button stays inside
 * the row.
 */
const useStyles = makeStyles(() => ({
  item: { paddingHorizontal: edge.text, paddingVertical: space.s },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  key: { flex: 1, minWidth: 0 },
  types: { flexDirection: 'row', gap: space.xs, paddingHorizontal: edge.card, paddingTop: space.xs },
  type: { flex: 1 },
}));
