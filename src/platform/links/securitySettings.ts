import { Linking, Platform } from 'react-native';

/** Opens the page of the phone where a sensor is set up. A browser has none. */
export async function openSecuritySettings(): Promise<void> {
  try {
    if (Platform.OS === 'android') await Linking.sendIntent('android.settings.SECURITY_SETTINGS');
    else if (Platform.OS === 'ios') await Linking.openSettings();
  } catch (error) {
    console.warn('openSecuritySettings >>> ', error);
  }
}
