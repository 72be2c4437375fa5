package expo.modules.wechat

import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.openapi.IWXAPI
import expo.modules.kotlin.Promise

/** The way to WeChat, shared by the module that asks and the activity that gets the answer. */
internal object WeChat {
  var api: IWXAPI? = null
  private var waiting: Promise? = null

  /** WeChat doesn't tell of those who leave it without an answer: the next request ends theirs. */
  fun ask(request: BaseReq, promise: Promise) {
    answer(BaseResp.ErrCode.ERR_USER_CANCEL)
    waiting = promise
    if (api?.sendReq(request) != true) answer(BaseResp.ErrCode.ERR_SENT_FAILED)
  }

  fun answer(errCode: Int, vararg details: Pair<String, String?>) {
    val asked = waiting
    waiting = null
    asked?.resolve(mapOf<String, Any?>("errCode" to errCode, *details))
  }
}
