import Capacitor
import UIKit
import UserNotifications

class AppDelegate: NSObject, UIApplicationDelegate, UNUserNotificationCenterDelegate {
    private var firstTap: UNNotificationResponse?

    func application(
        _ application: UIApplication,
        didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]?
    ) -> Bool {
        UNUserNotificationCenter.current().delegate = self
        let appeared = #selector(passFirstTap)
        NotificationCenter.default.addObserver(self, selector: appeared, name: .capacitorViewDidAppear, object: nil)
        return true
    }

    // Stores the tap that launches the app until Capacitor's bridge is ready. The bridge receives
    // all later taps itself.
    func userNotificationCenter(
        _ center: UNUserNotificationCenter,
        didReceive response: UNNotificationResponse,
        withCompletionHandler completionHandler: @escaping () -> Void
    ) {
        firstTap = response
        completionHandler()
    }

    @objc private func passFirstTap() {
        guard let response = firstTap else { return }
        firstTap = nil
        let center = UNUserNotificationCenter.current()
        center.delegate?.userNotificationCenter?(center, didReceive: response, withCompletionHandler: {})
    }

    func application(
        _ application: UIApplication,
        didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data
    ) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    // Shows data-only messages while the app is in the background. iOS itself shows all others.
    func application(
        _ application: UIApplication,
        didReceiveRemoteNotification userInfo: [AnyHashable: Any],
        fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
    ) {
        let isDataOnly = (userInfo["aps"] as? [String: Any])?["alert"] == nil
        if isDataOnly && application.applicationState == .active {
            let received = Notification.Name("didReceiveRemoteNotification")
            NotificationCenter.default.post(name: received, object: nil, userInfo: userInfo)
        } else if isDataOnly {
            show(userInfo)
        }
        completionHandler(.newData)
    }

    private func show(_ message: [AnyHashable: Any]) {
        let content = UNMutableNotificationContent()
        content.title = message["title"] as? String ?? ""
        content.body = message["body"] as? String ?? ""
        content.sound = .default
        // Use the same structure as the app's local notifications, so that taps are handled in the same way.
        if let payload = try? JSONSerialization.data(withJSONObject: message) {
            content.userInfo = ["cap_extra": ["payload": String(decoding: payload, as: UTF8.self)]]
        }
        let request = UNNotificationRequest(identifier: UUID().uuidString, content: content, trigger: nil)
        UNUserNotificationCenter.current().add(request)
    }
}
