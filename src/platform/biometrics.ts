import { Capacitor } from '@capacitor/core';

interface Biometrics {
  /** The kinds of biometrics that are set up. `undefined` if the device supports none. */
  enrolledTypes(): Promise<readonly string[] | undefined>;
  authenticate(reason: string): Promise<boolean>;
}

export function createBiometrics(): Biometrics {
  return Capacitor.isNativePlatform() ? nativeBiometrics : browserBiometrics;
}

const plugin = () => import('@aparajita/capacitor-biometric-auth');

const nativeBiometrics: Biometrics = {
  async enrolledTypes() {
    const { BiometricAuth, BiometryType } = await plugin();
    const { isAvailable, biometryTypes, deviceIsSecure } = await BiometricAuth.checkBiometry();
    if (isAvailable) return biometryTypes.map((type) => BiometryType[type]);
    return biometryTypes.length > 0 || deviceIsSecure ? [] : undefined;
  },
  async authenticate(reason) {
    const { BiometricAuth } = await plugin();
    return BiometricAuth.authenticate({ reason }).then(
      () => true,
      () => false,
    );
  },
};

/**
 * Browsers verify the user's face, finger or PIN when they create a passkey. The passkey itself is
 * never used, and the next one replaces it.
 */
const browserBiometrics: Biometrics = {
  async enrolledTypes() {
    const keys = globalThis.PublicKeyCredential;
    return (await keys?.isUserVerifyingPlatformAuthenticatorAvailable()) ? ['device'] : undefined;
  },
  async authenticate(reason) {
    const request = navigator.credentials.create({
      publicKey: {
        challenge: crypto.getRandomValues(new Uint8Array(32)),
        rp: { name: document.title },
        user: { id: new Uint8Array([1]), name: reason, displayName: reason },
        pubKeyCredParams: [-7, -257].map((alg) => ({ type: 'public-key', alg })),
        authenticatorSelection: {
          authenticatorAttachment: 'platform',
          userVerification: 'required',
          residentKey: 'discouraged',
        },
      },
    });
    return request.then(Boolean, () => false);
  },
};
