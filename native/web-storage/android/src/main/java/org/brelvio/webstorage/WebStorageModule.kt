package org.brelvio.webstorage

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** All web views of an app share one storage. The library's `incognito` drops its cookies, but not the rest. */
class WebStorageModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("BrelvioWebStorage")

    // The web view's classes want the main thread.
    AsyncFunction<Unit>("clear") {
      WebStorage.getInstance().deleteAllData()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies { cookies.flush() }
    }.runOnQueue(Queues.MAIN)
  }
}
