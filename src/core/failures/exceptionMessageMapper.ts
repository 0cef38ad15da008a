import { type AppException, AppExceptionType } from './appException';
import { RemoteException, RemoteExceptionKind } from './remoteException';

type Key =
  | 'noInternetException'
  | 'canNotConnectToHost'
  | 'tokenExpired'
  | 'timeoutException'
  | 'unknownException';

const keys = new Map<RemoteExceptionKind, Key>([
  [RemoteExceptionKind.noInternet, 'noInternetException'],
  [RemoteExceptionKind.network, 'canNotConnectToHost'],
  [RemoteExceptionKind.refreshTokenFailed, 'tokenExpired'],
  [RemoteExceptionKind.timeout, 'timeoutException'],
]);

/** What users read to support when there is nothing better to say. */
const codes = new Map<RemoteExceptionKind | AppExceptionType, string>([
  [AppExceptionType.uncaught, 'UE-00'],
  [RemoteExceptionKind.badCertificate, 'UE-01'],
  [RemoteExceptionKind.serverDefined, 'UE-02'],
  [RemoteExceptionKind.serverUndefined, 'UE-03'],
  [RemoteExceptionKind.cancellation, 'UE-04'],
  [RemoteExceptionKind.unknown, 'UE-05'],
  [RemoteExceptionKind.decodeError, 'UE-06'],
  [AppExceptionType.parse, 'UE-10'],
  [AppExceptionType.remoteConfig, 'UE-100'],
]);

/** Chooses the text that a user sees for a failure. The messages lie above, so they are handed in. */
export class ExceptionMessageMapper {
  constructor(private readonly text: (key: Key, ...values: string[]) => string) {}

  map(exception: AppException): string {
    const reason = exception instanceof RemoteException ? exception.kind : exception.type;
    const said = exception instanceof RemoteException && exception.generalServerMessage;
    if (said) return said;
    const key = keys.get(reason as RemoteExceptionKind);
    return key ? this.text(key) : this.text('unknownException', codes.get(reason) ?? 'UE-00');
  }
}
