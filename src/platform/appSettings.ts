import type { AndroidSettings, IOSSettings, NativeSettingsPlugin } from 'capacitor-native-settings';
import { nativePlugin } from './nativePlugin';

export async function openAppSettings(): Promise<void> {
  await nativePlugin<NativeSettingsPlugin>('NativeSettings')?.open({
    optionAndroid: 'application_details' as AndroidSettings.ApplicationDetails,
    optionIOS: 'app' as IOSSettings.App,
  });
}
