package com.halvora.alarmlimits

import android.app.AlarmManager
import android.content.Context
import android.os.Build
import android.os.PowerManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The phone's side of `src/platform/alarmLimits`. */
class AlarmLimitsModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val power: PowerManager
    get() = context.getSystemService(Context.POWER_SERVICE) as PowerManager

  override fun definition() = ModuleDefinition {
    Name("AlarmLimits")

    Function("areExactAlarmsAllowed") {
      val alarms = context.getSystemService(Context.ALARM_SERVICE) as AlarmManager
      Build.VERSION.SDK_INT < Build.VERSION_CODES.S || alarms.canScheduleExactAlarms()
    }

    Function("isBatteryOptimized") {
      !power.isIgnoringBatteryOptimizations(context.packageName)
    }

    Function("isInLowPowerMode") {
      power.isPowerSaveMode
    }
  }
}
