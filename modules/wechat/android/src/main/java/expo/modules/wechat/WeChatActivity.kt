package expo.modules.wechat

import android.app.Activity
import android.os.Bundle
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.openapi.IWXAPIEventHandler

/** WeChat opens it to bring its answer. It is never seen. */
class WeChatActivity : Activity(), IWXAPIEventHandler {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    WeChat.api?.handleIntent(intent, this)
    finish()
  }

  override fun onReq(request: BaseReq?) {}

  override fun onResp(answer: BaseResp?) {
    when (answer) {
      null -> {}
      is SendAuth.Resp -> WeChat.answer(answer.errCode, "code" to answer.code, "state" to answer.state)
      else -> WeChat.answer(answer.errCode)
    }
  }
}
