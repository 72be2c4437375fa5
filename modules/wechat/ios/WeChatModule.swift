import ExpoModulesCore

public class WeChatModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WeChat")

    AsyncFunction("register") { (appId: String, universalLink: String) in
      WeChatBridge.registerApp(appId, universalLink: universalLink)
    }.runOnQueue(.main)

    AsyncFunction("isInstalled") { () -> Bool in
      return WeChatBridge.isInstalled()
    }.runOnQueue(.main)

    AsyncFunction("signIn") { (state: String, promise: Promise) in
      WeChatBridge.authorize(state) { promise.resolve($0) }
    }.runOnQueue(.main)

    AsyncFunction("pay") { (order: [String: String], promise: Promise) in
      WeChatBridge.pay(order) { promise.resolve($0) }
    }.runOnQueue(.main)

    AsyncFunction("shareText") { (text: String, promise: Promise) in
      WeChatBridge.shareText(text) { promise.resolve($0) }
    }.runOnQueue(.main)

    AsyncFunction("sharePicture") { (uri: URL, promise: Promise) in
      let picture = try Data(contentsOf: uri)
      WeChatBridge.sharePicture(picture) { promise.resolve($0) }
    }.runOnQueue(.main)
  }
}

public class WeChatDelegate: ExpoAppDelegateSubscriber {
  public func application(_ app: UIApplication, open url: URL, options: [UIApplication.OpenURLOptionsKey: Any] = [:]) -> Bool {
    return WeChatBridge.openLink(url)
  }

  public func application(_ application: UIApplication, continue userActivity: NSUserActivity, restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void) -> Bool {
    return WeChatBridge.openUniversalLink(userActivity)
  }
}
