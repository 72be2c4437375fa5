Pod::Spec.new do |s|
  s.name = 'WeChat'
  s.version = '1.0.0'
  s.summary = 'Sign-in, payment and sharing with WeChat'
  s.author = 'Lumaris'
  s.homepage = 'https://www.lumaris.example'
  s.license = { :type => 'Proprietary' }
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { :git => '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  # The one that also links for the simulator.
  s.dependency 'WechatOpenSDK-XCFramework', '~> 2.0'
  s.source_files = '**/*.{h,m,swift}'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
