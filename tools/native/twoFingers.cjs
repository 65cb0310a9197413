/**
 * Android's own scroll view can throw when one of two fingers leaves it, and React Native only catches that while the
 * view isn't scrolling yet. React Native 0.87 catches both, and this can go.
 */
const { withMainActivity } = require('expo/config-plugins');

const CATCH = `
  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      if (error.message?.contains("pointerIndex") != true) throw error
      false
    }
}
`;

module.exports = config =>
  withMainActivity(config, changed => {
    const { contents, language } = changed.modResults;
    if (language !== 'kt') throw new Error('twoFingers >>> the template has another activity now');
    // In place of the brace that ends the class.
    changed.modResults.contents = contents.replace(/\}\s*$/, CATCH);
    return changed;
  });
