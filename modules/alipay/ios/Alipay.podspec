Pod::Spec.new do |s|
  s.name = 'Alipay'
  s.version = '1.0.0'
  s.summary = 'Hands orders to the Alipay app'
  s.author = 'Lumaris'
  s.homepage = 'https://www.lumaris.example'
  s.license = { :type => 'Proprietary' }
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { :git => '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  # plugins/simulator.js undoes what this version does to builds for simulators.
  s.dependency 'AlipaySDK-iOS', '15.8.30'
  s.source_files = '**/*.{h,m,swift}'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
