/*
 * Fetches route ids when the button is pressed and lists them as buttons. The parent holds the
 * chosen id and passes it back as `routeId`, which gets the tick.
 */
import { View } from 'react-native';
import { fetchRoutes } from '@/services/swap/quoteRequests';
import type { ExchangeQuoteInput } from '@/services/swap/quotes';
import { TextButton } from '@/ui/button/TextButton';
import { Text } from '@/ui/text/Text';
import { useTask } from '@/utils/hooks/useTask';

interface Props {
  input?: ExchangeQuoteInput;
  routeId?: string;
  /**
   * Gets undefined when the id that is already chosen is pressed again, which lifts the choice.
   */
  setRouteId: (routeId: string | undefined) => void;
}

/** For developers: fetches the prices of one specific route. */
export function GetRouteTestContainer({ input, routeId, setRouteId }: Props) {
  // Without an input the task gives undefined and sends no request.
  const { data, error, fetch } = useTask(() => (input ? fetchRoutes(input) : undefined));
  return (
    <View>
      <TextButton text="Get routes" onClicked={() => void fetch()} />
      {error && <Text variant="support">{error.message}</Text>}
      {data?.map(id => (
        <TextButton
          key={id}
          text={id === routeId ? `${id} ✓` : id}
          onClicked={() => setRouteId(id === routeId ? undefined : id)}
        />
      ))}
    </View>
  );
}
