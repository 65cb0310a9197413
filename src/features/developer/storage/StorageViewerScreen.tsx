/*
 * Connects the asynchronous storage to the viewer: entries are loaded on mount, and an edit goes
 * through `update`, which writes it and then reloads them all. Only keys are highlighted, so a row
 * that was found by its value shows no mark.
 */
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useLoadAsyncStorageData } from './loaders';
import { SpanText, StorageViewer } from './StorageViewer';

/** Views the asynchronous storage, which only contains strings. */
export function StorageViewerScreen() {
  const { data, loadData, update } = useLoadAsyncStorageData();
  // `void` keeps the promise from being returned to the effect, where React would expect a cleanup
  // function. After a failed load the list stays as it was.
  useMountEffect(() => void loadData().catch(error => console.warn('StorageViewerScreen >>>', error)));
  return (
    <StorageViewer
      data={data}
      onUpdate={(...change) =>
        update(...change).catch(error => console.warn('StorageViewerScreen >>>', error))
      }
      renderItem={({ key, value }, searchText, select) => (
        <Touchable onPress={select} style={{ paddingHorizontal: edge.text, paddingVertical: space.s }}>
          <SpanText text={key} searchText={searchText} />
          <Text variant="support" color="text3" numberOfLines={1}>
            {value || 'null'}
          </Text>
        </Touchable>
      )}
    />
  );
}
