import type { AndroidSettings, IOSSettings, NativeSettingsPlugin } from 'capacitor-native-settings';
import { nativePlugin } from './nativePlugin';

/**
 * Opens the app's page in the phone's settings, where users can grant a permission that they have
 * denied.
 */
export async function openAppSettings(): Promise<void> {
  await nativePlugin<NativeSettingsPlugin>('NativeSettings')?.open({
    optionAndroid: 'application_details' as AndroidSettings.ApplicationDetails,
    optionIOS: 'app' as IOSSettings.App,
  });
}
