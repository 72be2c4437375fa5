import ExpoModulesCore

public class PingModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Ping")

    // The queue of the modules mustn't wait for the echo.
    AsyncFunction("ping") { (host: String, patience: Double) -> Double? in
      let time = askForEcho(host, patience)
      return time < 0 ? nil : time
    }.runOnQueue(.global())
  }
}
