/** In place of `expo-image`, which only loads where a phone's modules are. */
export const Image = () => null;
