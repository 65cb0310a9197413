/** The animation library reads these through `require`, which a test has not: without them nothing moves. */
export { default as createReactDOMStyle } from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle';
export {
  createTextShadowValue,
  createTransformValue,
} from 'react-native-web/dist/exports/StyleSheet/preprocess';
