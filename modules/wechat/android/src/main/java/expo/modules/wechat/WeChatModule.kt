package expo.modules.wechat

import android.graphics.BitmapFactory
import android.net.Uri
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.modelmsg.WXImageObject
import com.tencent.mm.opensdk.modelmsg.WXMediaMessage
import com.tencent.mm.opensdk.modelmsg.WXTextObject
import com.tencent.mm.opensdk.modelpay.PayReq
import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WeChatModule : Module() {
  private var appId = ""

  override fun definition() = ModuleDefinition {
    Name("WeChat")

    AsyncFunction("register") { id: String, _: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val api = WXAPIFactory.createWXAPI(context, id, true)
      api.registerApp(id)
      appId = id
      WeChat.api = api
    }

    AsyncFunction("isInstalled") {
      return@AsyncFunction WeChat.api?.isWXAppInstalled() ?: false
    }

    AsyncFunction("signIn") { state: String, promise: Promise ->
      val request = SendAuth.Req()
      request.scope = "snsapi_userinfo"
      request.state = state
      WeChat.ask(request, promise)
    }

    AsyncFunction("pay") { order: Map<String, String>, promise: Promise ->
      val request = PayReq()
      request.appId = appId
      request.partnerId = order["partnerId"]
      request.prepayId = order["prepayId"]
      request.nonceStr = order["nonceStr"]
      request.timeStamp = order["timeStamp"]
      request.packageValue = order["package"]
      request.sign = order["sign"]
      WeChat.ask(request, promise)
    }

    AsyncFunction("shareText") { text: String, promise: Promise ->
      val message = WXMediaMessage(WXTextObject(text))
      message.description = text.take(1024)
      share(message, promise)
    }

    AsyncFunction("sharePicture") { uri: String, promise: Promise ->
      share(WXMediaMessage(WXImageObject(BitmapFactory.decodeFile(Uri.parse(uri).path))), promise)
    }
  }

  private fun share(message: WXMediaMessage, promise: Promise) {
    val request = SendMessageToWX.Req()
    request.message = message
    request.scene = SendMessageToWX.Req.WXSceneSession
    WeChat.ask(request, promise)
  }
}
