package org.brelvio.settings

import android.app.AlarmManager
import android.app.NotificationManager
import android.content.Context
import android.content.Intent
import android.net.Uri
import android.os.Build
import android.os.PowerManager
import android.provider.Settings
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What only the system can answer or open; src/platform/systemSettings.ts is its one caller. */
class SettingsModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("BrelvioSettings")

    AsyncFunction<Boolean>("areNotificationsEnabled") {
      context.getSystemService(NotificationManager::class.java).areNotificationsEnabled()
    }

    AsyncFunction<Boolean>("canScheduleExactAlarms") {
      Build.VERSION.SDK_INT < Build.VERSION_CODES.S ||
        context.getSystemService(AlarmManager::class.java).canScheduleExactAlarms()
    }

    AsyncFunction<Boolean>("isPowerSaveMode") {
      context.getSystemService(PowerManager::class.java).isPowerSaveMode
    }

    AsyncFunction<Unit>("openNotificationsSettings") {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) {
        open(
          Intent(Settings.ACTION_APP_NOTIFICATION_SETTINGS)
            .putExtra(Settings.EXTRA_APP_PACKAGE, context.packageName)
        )
      } else {
        open(aboutThisApp(Settings.ACTION_APPLICATION_DETAILS_SETTINGS))
      }
    }

    AsyncFunction<Unit>("openScheduleExactAlarmSettings") {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) {
        open(aboutThisApp(Settings.ACTION_REQUEST_SCHEDULE_EXACT_ALARM))
      } else {
        open(aboutThisApp(Settings.ACTION_APPLICATION_DETAILS_SETTINGS))
      }
    }

    AsyncFunction<Unit>("openPowerSettings") {
      open(Intent(Settings.ACTION_BATTERY_SAVER_SETTINGS))
    }
  }

  private fun aboutThisApp(action: String) = Intent(action, Uri.fromParts("package", context.packageName, null))

  private fun open(page: Intent) {
    context.startActivity(page.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
  }
}
