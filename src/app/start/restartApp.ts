const MESSAGE_KEY = 'messageAfterRestart';

/**
 * Loads the app again at its first page, so that nothing in memory survives.
 * @param message explains the restart to the user on the welcome page
 */
export function restartApp(message = ''): void {
  try {
    sessionStorage.setItem(MESSAGE_KEY, message);
  } catch {
    // The user blocks site data. The app can restart without the message.
  }
  location.replace('/');
}

/** Returns the message of the page that has restarted the app, once. */
export function takeRestartMessage(): string {
  try {
    const message = sessionStorage.getItem(MESSAGE_KEY) ?? '';
    sessionStorage.removeItem(MESSAGE_KEY);
    return message;
  } catch {
    return '';
  }
}
