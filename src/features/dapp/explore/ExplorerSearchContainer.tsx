/*
 * Shows a browser address field on the explore page that acts as a button. Focusing it measures
 * where the field stands, tracks the event and opens the search screen with that height, while the
 * keyboard stays hidden.
 */
import { useRef } from 'react';
import { type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrowserUrlInput } from '@/features/dapp/browser/search/BrowserUrlInput';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { trackEnteredViewEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { edge } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';

/** Looks like a search field, but opens the search screen. */
export function ExplorerSearchContainer({ navigation }: { navigation?: RootNavigationProp }) {
  const { top } = useSafeAreaInsets();
  const input = useRef<TextInput>(null);
  // The wrapper exists to be measured. Without collapsable={false}, Android may flatten it away,
  // leaving no native view to measure.
  const box = useRef<View>(null);
  const open = () => {
    // Focus is given up first, so that the next press focuses the field again and onFocus fires
    // again.
    input.current?.blur();
    // The position arrives in a callback, so tracking and navigation wait for it. With y = 100 and
    // a top inset of 47, fromHeight is 53.
    box.current?.measureInWindow((_x, y) => {
      trackEnteredViewEvent({
        eventName: EnteredEventName.EXPLORE_SEARCH_ENTER_BROWSER_SEARCH,
        currentRouteName: RouteName.EXPLORE,
        toRouteName: RouteName.BROWSER_SEARCH,
      });
      navigation?.navigate(RouteName.BROWSER_SEARCH, { fromHeight: y - top });
    });
  };
  return (
    <View ref={box} collapsable={false} style={{ flexDirection: 'row', paddingHorizontal: edge.card }}>
      <BrowserUrlInput ref={input} testID="explore_search" showSoftInputOnFocus={false} onFocus={open} />
    </View>
  );
}
