package com.quendalion.webpagedata

import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import android.webkit.WebViewDatabase
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebPageDataModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebPageData")

    AsyncFunction("erase") { promise: Promise ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      WebStorage.getInstance().deleteAllData()
      // Only Android 7 keeps any.
      WebViewDatabase.getInstance(context).clearFormData()
      // All web views share one cache, but only a view can empty it.
      val view = WebView(context)
      view.clearCache(true)
      view.destroy()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies {
        cookies.flush()
        promise.resolve()
      }
    }.runOnQueue(Queues.MAIN)
  }
}
