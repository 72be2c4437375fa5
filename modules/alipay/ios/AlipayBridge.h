#import <Foundation/Foundation.h>

NS_ASSUME_NONNULL_BEGIN

/** Alipay's SDK, which Swift can't import. */
@interface AlipayBridge : NSObject

+ (void)pay:(NSString *)order scheme:(NSString *)scheme answer:(void (^)(NSDictionary<NSString *, NSString *> *answer))answer;

/** Takes the Alipay app's answer out of the link by which it comes back. */
+ (void)receive:(NSURL *)link;

@end

NS_ASSUME_NONNULL_END
