Pod::Spec.new do |s|
  s.name           = 'Backup'
  s.version        = '1.0.0'
  s.summary        = 'Leaves files out of the backup'
  s.author         = 'Halvora'
  s.homepage       = 'https://halvora.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.swift'
end
