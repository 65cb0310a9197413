import { Image } from 'react-native';

/** Shown as an image, an SVG can't run its scripts. */
export const RemoteSvg = ({ uri, size }: { uri: string; size: number }) => (
  <Image source={{ uri }} style={{ width: size, height: size }} />
);
