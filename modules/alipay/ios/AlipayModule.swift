import ExpoModulesCore

public class AlipayModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Alipay")

    AsyncFunction("pay") { (order: String, scheme: String, _: Bool, promise: Promise) in
      AlipayBridge.pay(order, scheme: scheme) { promise.resolve($0) }
    }.runOnQueue(.main)
  }
}

public class AlipayDelegate: ExpoAppDelegateSubscriber {
  public func application(_ app: UIApplication, open url: URL, options: [UIApplication.OpenURLOptionsKey: Any] = [:]) -> Bool {
    guard url.host == "safepay" else { return false }
    AlipayBridge.receive(url)
    return true
  }
}
