#import "WeChatBridge.h"

// As a framework the SDK keeps its headers under its name.
#if __has_include(<WechatOpenSDK/WXApi.h>)
#import <WechatOpenSDK/WXApi.h>
#else
#import "WXApi.h"
#endif

@interface WeChatBridge () <WXApiDelegate>
@end

@implementation WeChatBridge {
  WeChatAnswer _waiting;
}

+ (instancetype)shared
{
  static WeChatBridge *shared;
  static dispatch_once_t once;
  dispatch_once(&once, ^{ shared = [self new]; });
  return shared;
}

+ (void)registerApp:(NSString *)appId universalLink:(NSString *)universalLink
{
  [WXApi registerApp:appId universalLink:universalLink];
}

+ (BOOL)isInstalled
{
  return [WXApi isWXAppInstalled];
}

+ (void)authorize:(NSString *)state answer:(WeChatAnswer)answer
{
  SendAuthReq *request = [SendAuthReq new];
  request.scope = @"snsapi_userinfo";
  request.state = state;
  [self.shared ask:request answer:answer];
}

+ (void)pay:(NSDictionary<NSString *, NSString *> *)order answer:(WeChatAnswer)answer
{
  PayReq *request = [PayReq new];
  request.partnerId = order[@"partnerId"];
  request.prepayId = order[@"prepayId"];
  request.nonceStr = order[@"nonceStr"];
  request.timeStamp = (UInt32)order[@"timeStamp"].longLongValue;
  request.package = order[@"package"];
  request.sign = order[@"sign"];
  [self.shared ask:request answer:answer];
}

+ (void)shareText:(NSString *)text answer:(WeChatAnswer)answer
{
  SendMessageToWXReq *request = [SendMessageToWXReq new];
  request.bText = YES;
  request.text = text;
  request.scene = WXSceneSession;
  [self.shared ask:request answer:answer];
}

+ (void)sharePicture:(NSData *)picture answer:(WeChatAnswer)answer
{
  WXImageObject *image = [WXImageObject object];
  image.imageData = picture;
  WXMediaMessage *message = [WXMediaMessage message];
  message.mediaObject = image;
  SendMessageToWXReq *request = [SendMessageToWXReq new];
  request.bText = NO;
  request.message = message;
  request.scene = WXSceneSession;
  [self.shared ask:request answer:answer];
}

+ (BOOL)openLink:(NSURL *)link
{
  return [WXApi handleOpenURL:link delegate:self.shared];
}

+ (BOOL)openUniversalLink:(NSUserActivity *)activity
{
  return [WXApi handleOpenUniversalLink:activity delegate:self.shared];
}

/** WeChat doesn't tell of those who leave it without an answer: the next request ends theirs. */
- (void)ask:(BaseReq *)request answer:(WeChatAnswer)answer
{
  [self answer:@{ @"errCode" : @(WXErrCodeUserCancel) }];
  _waiting = answer;
  [WXApi sendReq:request completion:^(BOOL isSent) {
    if (!isSent) [self answer:@{ @"errCode" : @(WXErrCodeSentFail) }];
  }];
}

- (void)answer:(NSDictionary<NSString *, id> *)answer
{
  WeChatAnswer asked = _waiting;
  _waiting = nil;
  if (asked) asked(answer);
}

- (void)onReq:(BaseReq *)request
{
}

- (void)onResp:(BaseResp *)response
{
  NSMutableDictionary<NSString *, id> *answer = [@{ @"errCode" : @(response.errCode) } mutableCopy];
  if ([response isKindOfClass:SendAuthResp.class]) {
    answer[@"code"] = ((SendAuthResp *)response).code;
    answer[@"state"] = ((SendAuthResp *)response).state;
  }
  [self answer:answer];
}

@end
