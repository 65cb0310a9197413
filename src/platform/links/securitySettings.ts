import { Linking, Platform } from 'react-native';

/** Opens the phone's settings for biometric sensors. Browsers have none. */
export async function openSecuritySettings(): Promise<void> {
  try {
    if (Platform.OS === 'android') await Linking.sendIntent('android.settings.SECURITY_SETTINGS');
    else if (Platform.OS === 'ios') await Linking.openSettings();
  } catch (error) {
    console.warn('openSecuritySettings >>> ', error);
  }
}

/** Opens the phone's settings for its location. Only Android needs it to search for cards. */
export async function openLocationSettings(): Promise<void> {
  try {
    await Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
  } catch (error) {
    console.warn('openLocationSettings >>> ', error);
  }
}
