package org.brelvio.settings

import android.content.Context
import android.content.Intent
import android.net.ConnectivityManager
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

    AsyncFunction<Boolean>("isPowerSaveMode") {
      context.getSystemService(PowerManager::class.java).isPowerSaveMode
    }

    AsyncFunction<Boolean>("hasNetwork") {
      context.getSystemService(ConnectivityManager::class.java).activeNetwork != null
    }

    AsyncFunction<Boolean>("takeCropperFailure") {
      CropperFailure.take()
    }

    AsyncFunction<Unit>("openNotificationsSettings") {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) {
        open(
          Intent(Settings.ACTION_APP_NOTIFICATION_SETTINGS)
            .putExtra(Settings.EXTRA_APP_PACKAGE, context.packageName)
        )
      } else {
        open(Intent(Settings.ACTION_APPLICATION_DETAILS_SETTINGS, Uri.fromParts("package", context.packageName, null)))
      }
    }

    AsyncFunction<Unit>("openPowerSettings") {
      open(Intent(Settings.ACTION_BATTERY_SAVER_SETTINGS))
    }
  }

  private fun open(page: Intent) {
    context.startActivity(page.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
  }
}
