import { existsSync, readFileSync } from 'node:fs';

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const firebasePlugins = Object.keys(dependencies).filter((name) =>
  name.startsWith('@capacitor-firebase/'),
);

/**
 * Returns the plugins to include in a native build. Without the deployment's keys, Firebase plugins
 * crash the app, so they are left out. The exception is Android's messaging plugin, which doesn't
 * crash, and which `PushService` extends.
 * @param {string} keysFile
 * @param {string} [alwaysIncluded]
 */
function pluginsFor(keysFile, alwaysIncluded) {
  const isIncluded = (/** @type {string} */ name) =>
    existsSync(keysFile) || name === alwaysIncluded || !firebasePlugins.includes(name);
  return Object.keys(dependencies).filter(isIncluded);
}

/** @type {import('@capacitor/cli').CapacitorConfig} */
const config = {
  appId: 'com.morvane.teams',
  appName: 'Tavrin',
  webDir: 'dist/web',
  // During development, a phone can load the app from the developer's machine.
  server: { url: process.env.SERVER },
  // Capacitor would log all data that passes its bridge, including the session token.
  loggingBehavior: 'none',
  android: {
    // The oldest WebView that runs the output of Vite.
    minWebViewVersion: 111,
    includePlugins: pluginsFor('android/app/google-services.json', '@capacitor-firebase/messaging'),
  },
  ios: { includePlugins: pluginsFor('ios/App/App/GoogleService-Info.plist') },
  plugins: {
    // The app hides the splash screen when its first page is ready.
    SplashScreen: { launchAutoHide: false },
    // Pages extend behind the system bars, as `viewport-fit` in index.html says.
    SystemBars: { initialViewportFitValueHint: 'cover' },
    LocalNotifications: { smallIcon: 'ic_app_logo' },
    // While the app is in the foreground, it shows push messages itself.
    FirebaseMessaging: { presentationOptions: [] },
  },
  experimental: {
    ios: {
      spm: {
        // Xcode identifies local packages by the names of their folders, such as `messaging`, which
        // clash with those of other packages.
        packageOptions: Object.fromEntries(
          firebasePlugins.map((name) => [name, { symlink: true }]),
        ),
      },
    },
  },
};

// Capacitor's CLI loads this ES module with `require`, which returns the export named `module.exports`.
export { config as 'module.exports' };
