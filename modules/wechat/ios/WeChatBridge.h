#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

typedef void (^WeChatAnswer)(NSDictionary<NSString *, id> *answer);

/** WeChat's SDK, which Swift can't import. */
@interface WeChatBridge : NSObject

+ (void)registerApp:(NSString *)appId universalLink:(NSString *)universalLink;
+ (BOOL)isInstalled;
+ (void)authorize:(NSString *)state answer:(WeChatAnswer)answer;
+ (void)pay:(NSDictionary<NSString *, NSString *> *)order answer:(WeChatAnswer)answer;
+ (void)shareText:(NSString *)text answer:(WeChatAnswer)answer;
+ (void)sharePicture:(NSData *)picture answer:(WeChatAnswer)answer;

/** Take WeChat's answer out of what it comes back by. They tell whether there was one. */
+ (BOOL)openLink:(NSURL *)link;
+ (BOOL)openUniversalLink:(NSUserActivity *)activity;

@end

NS_ASSUME_NONNULL_END
