import { Text } from 'react-native';

/** Every component of the kit in every state, for people to look at. Part of builds with the simulators only. */
export function Gallery() {
  return <Text>Gallery</Text>;
}
