/**
 * From Android 15 on, a text is drawn by the outlines of its letters, but React Native measures it by their advances:
 * where a letter reaches out of its box, the last word falls on a second line that nobody sees. React Native 0.88 draws
 * as it measures, and this can go.
 */
const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const STYLE = 'TextAsMeasured';

module.exports = config =>
  withAndroidStyles(config, changed => {
    const { resources } = changed.modResults;
    resources.style = [
      ...(resources.style ?? []).filter(({ $ }) => $.name !== STYLE),
      {
        $: { name: STYLE, parent: 'Widget.AppCompat.TextView' },
        item: [{ $: { name: 'android:useBoundsForWidth', 'tools:targetApi': '35' }, _: 'false' }],
      },
    ];
    resources.$ = { ...resources.$, 'xmlns:tools': 'http://schemas.android.com/tools' };
    changed.modResults = AndroidConfig.Styles.assignStylesValue(changed.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:textViewStyle',
      value: `@style/${STYLE}`,
    });
    return changed;
  });
