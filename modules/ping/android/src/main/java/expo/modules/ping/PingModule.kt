package expo.modules.ping

import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.net.InetAddress
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

class PingModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Ping")

    AsyncFunction("ping") Coroutine { host: String, patience: Int ->
      // The queue of the modules mustn't wait for the echo.
      withContext(Dispatchers.IO) {
        val address = InetAddress.getByName(host)
        val start = System.nanoTime()
        // Android asks for an echo, and only where none comes for a connection.
        if (address.isReachable(patience)) (System.nanoTime() - start) / 1e6 else null
      }
    }
  }
}
