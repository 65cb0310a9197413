/**
 * The animation library loads these with `require`, which doesn't exist in these tests; without them nothing is
 * animated.
 */
export { default as createReactDOMStyle } from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle';
export {
  createTextShadowValue,
  createTransformValue,
} from 'react-native-web/dist/exports/StyleSheet/preprocess';
