Pod::Spec.new do |s|
  s.name           = 'CallAudio'
  s.version        = '1.0.0'
  s.summary        = 'Lets a call and a video be heard together'
  s.author         = 'Halvora'
  s.homepage       = 'https://halvora.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  # In the version that react-native-webrtc asks for.
  s.dependency 'JitsiWebRTC'
  s.source_files = '**/*.swift'
end
