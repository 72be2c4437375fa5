#import "AlipayBridge.h"
#import <AlipaySDK/AlipaySDK.h>

@implementation AlipayBridge

+ (void)pay:(NSString *)order scheme:(NSString *)scheme answer:(void (^)(NSDictionary<NSString *, NSString *> *))answer
{
  [AlipaySDK.defaultService payOrder:order fromScheme:scheme callback:^(NSDictionary *result) {
    answer(@{
      @"resultStatus" : [NSString stringWithFormat:@"%@", result[@"resultStatus"] ?: @""],
      @"result" : [NSString stringWithFormat:@"%@", result[@"result"] ?: @""],
    });
  }];
}

+ (void)receive:(NSURL *)link
{
  [AlipaySDK.defaultService processOrderWithPaymentResult:link standbyCallback:nil];
}

@end
