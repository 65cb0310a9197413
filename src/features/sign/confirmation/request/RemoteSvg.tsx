/*
 * Draws the SVG at a URI as a square.
 */
import { SvgUri } from 'react-native-svg';

export const RemoteSvg = ({ uri, size }: { uri: string; size: number }) => (
  <SvgUri uri={uri} width={size} height={size} />
);
