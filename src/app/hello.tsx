/*
 * Renders one fixed greeting in a native text element, without props.
 */
import { Text } from 'react-native';
export function Hello() {
  return <Text>Hello</Text>;
}
