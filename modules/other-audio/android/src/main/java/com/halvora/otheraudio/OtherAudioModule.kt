package com.halvora.otheraudio

import android.content.Context
import android.media.AudioManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Android's side of `src/platform/otherAudio`. */
class OtherAudioModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("QRNAudioModule")

    AsyncFunction("isMusicPlaying") {
      (context.getSystemService(Context.AUDIO_SERVICE) as AudioManager).isMusicActive
    }
  }
}
