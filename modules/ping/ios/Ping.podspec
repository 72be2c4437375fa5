Pod::Spec.new do |s|
  s.name = 'Ping'
  s.version = '1.0.0'
  s.summary = 'Measures how long a host takes to answer'
  s.author = 'Lumaris'
  s.homepage = 'https://www.lumaris.example'
  s.license = { :type => 'Proprietary' }
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { :git => '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.{h,c,swift}'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
