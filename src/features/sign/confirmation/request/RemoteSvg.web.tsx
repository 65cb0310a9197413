import { Image } from 'react-native';

/** As a picture, a drawing can't run its scripts. */
export const RemoteSvg = ({ uri, size }: { uri: string; size: number }) => (
  <Image source={{ uri }} style={{ width: size, height: size }} />
);
