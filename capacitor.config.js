import { existsSync, readFileSync } from 'node:fs';

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));

/** Firebase ends an app that was built with it but without its keys, so then it stays out. */
function pluginsFor(keys) {
  return Object.keys(dependencies).filter(
    (name) => existsSync(keys) || !name.startsWith('@capacitor-firebase/'),
  );
}

/** @type {import('@capacitor/cli').CapacitorConfig} */
const config = {
  appId: 'com.morvane.teams',
  appName: 'Tavrin',
  webDir: 'dist/web',
  // The bridge would write down what it carries, the session among it.
  loggingBehavior: 'none',
  android: {
    includePlugins: pluginsFor('android/app/google-services.json'),
    adjustMarginsForEdgeToEdge: 'auto',
  },
  ios: { includePlugins: pluginsFor('ios/App/App/GoogleService-Info.plist') },
  plugins: {
    // Start-up takes the launch picture away when the first page stands.
    SplashScreen: { launchAutoHide: false },
    StatusBar: { style: 'DEFAULT' },
    LocalNotifications: { smallIcon: 'ic_app_logo' },
    // The app itself shows what arrives while it is in front.
    FirebaseMessaging: { presentationOptions: [] },
  },
};

// The name under which Capacitor's tool finds the settings of an ES module.
export { config as 'module.exports' };
