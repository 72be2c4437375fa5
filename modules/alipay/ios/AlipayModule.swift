import AlipaySDK
import ExpoModulesCore

public class AlipayModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Alipay")

    AsyncFunction("pay") { (order: String, scheme: String, _: Bool, promise: Promise) in
      AlipaySDK.defaultService().payOrder(order, fromScheme: scheme) { answer in
        promise.resolve([
          "resultStatus": "\(answer?["resultStatus"] ?? "")",
          "result": "\(answer?["result"] ?? "")",
        ])
      }
    }.runOnQueue(.main)
  }
}

/// Takes the Alipay app's answer out of the link by which it comes back.
public class AlipayDelegate: ExpoAppDelegateSubscriber {
  public func application(_ app: UIApplication, open url: URL, options: [UIApplication.OpenURLOptionsKey: Any] = [:]) -> Bool {
    guard url.host == "safepay" else { return false }
    AlipaySDK.defaultService().processOrder(withPaymentResult: url, standbyCallback: nil)
    return true
  }
}
