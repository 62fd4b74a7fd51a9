Pod::Spec.new do |s|
  s.name           = 'SharePlay'
  s.version        = '1.0.0'
  s.summary        = 'Plays one video in step on the phones of a call'
  s.author         = 'Halvora'
  s.homepage       = 'https://halvora.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.frameworks = 'GroupActivities'
  s.source_files = '**/*.swift'
end
