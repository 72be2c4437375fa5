package expo.modules.sentonce

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * When a connection breaks before the answer is there, Android's HTTP client sends the request again by itself. The server
 * may have done it already, and a withdrawal would be made twice. It never repeats a body that can be sent only once.
 */
class SentOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application) =
        OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory { createClient() })
    })

  private fun createClient() = OkHttpClientProvider.createClientBuilder()
    .addInterceptor { chain ->
      val request = chain.request()
      val body = request.body
      chain.proceed(
        if (body == null) request else request.newBuilder().method(request.method, SentOnce(body)).build()
      )
    }
    .build()
}

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
