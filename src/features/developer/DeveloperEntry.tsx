/*
 * Shows the app's version as an inconspicuous line that leads to the developer tools after enough
 * taps.
 */
import { useRootNavigation } from '@/features/navigation/hooks';
import { deviceFacts } from '@/platform/device';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { RouteName } from '@/utils/routeName.table';
import { useAddCountToTriggerAction } from './useAddCountToTriggerAction';

/**
 * Used for both the counter and the label, so the number in the text is the one that works.
 */
const TAPS = 5;

/** The version at the bottom of the settings. Several quick taps open the developer tools. */
export function DeveloperEntry() {
  const navigation = useRootNavigation();
  // Each press only counts; the navigation runs from the callback once the count is reached.
  const tap = useAddCountToTriggerAction(() => navigation.navigate(RouteName.TEST_OPTIONS), TAPS);
  return (
    <Touchable
      onPress={tap}
      testID="developer_entry"
      style={{ alignItems: 'center', paddingVertical: space.m, marginTop: space.m }}
    >
      <Text variant="support" color="text3">
        {`Test build ${deviceFacts.appVersion} · tap ${TAPS} times for the tools`}
      </Text>
    </Touchable>
  );
}
