import { existsSync, readFileSync } from 'node:fs';

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const ofFirebase = Object.keys(dependencies).filter((name) =>
  name.startsWith('@capacitor-firebase/'),
);

/**
 * Firebase ends an app that was built with it but without the deployment's keys, so then it stays out.
 * Only Android's push service, on which code of our own stands, waits for them patiently.
 * @param {string} keys
 * @param {string} [patient]
 */
function pluginsFor(keys, patient) {
  const isIn = (/** @type {string} */ name) =>
    existsSync(keys) || name === patient || !ofFirebase.includes(name);
  return Object.keys(dependencies).filter(isIn);
}

/** @type {import('@capacitor/cli').CapacitorConfig} */
const config = {
  appId: 'com.morvane.teams',
  appName: 'Tavrin',
  webDir: 'dist/web',
  // While somebody works on the app, a phone may load it from their machine.
  server: { url: process.env.SERVER },
  // The bridge would write down what it carries, the session among it.
  loggingBehavior: 'none',
  android: {
    // The oldest that can read what Vite builds.
    minWebViewVersion: 111,
    includePlugins: pluginsFor('android/app/google-services.json', '@capacitor-firebase/messaging'),
  },
  ios: { includePlugins: pluginsFor('ios/App/App/GoogleService-Info.plist') },
  plugins: {
    // Start-up takes the launch picture away when the first page stands.
    SplashScreen: { launchAutoHide: false },
    // The pages reach below the phone's bars, as index.html says as well.
    SystemBars: { initialViewportFitValueHint: 'cover' },
    LocalNotifications: { smallIcon: 'ic_app_logo' },
    // The app itself shows what arrives while it is in front.
    FirebaseMessaging: { presentationOptions: [] },
  },
  experimental: {
    ios: {
      spm: {
        // Xcode would take their folders' names for those of other packages.
        packageOptions: Object.fromEntries(ofFirebase.map((name) => [name, { symlink: true }])),
      },
    },
  },
};

// The name under which Capacitor's tool finds the settings of an ES module.
export { config as 'module.exports' };
