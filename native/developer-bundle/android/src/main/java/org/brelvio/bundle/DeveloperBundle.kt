package org.brelvio.bundle

import android.content.Context
import android.util.Base64
import android.util.Log
import java.io.File
import java.security.KeyFactory
import java.security.Signature
import java.security.spec.X509EncodedKeySpec

/** Decides at the start whether a downloaded bundle runs. signature.js describes the signed form. */
object DeveloperBundle {
  private const val MARK = "\n//"
  private const val SIGNATURE_LENGTH = 96

  /**
   * The path of a copy of the downloaded bundle if it was signed for this build; null starts the built-in one.
   * React Native reads the path again at a reload, by when a new download may have replaced the original.
   */
  fun verifiedPath(context: Context, publicKey: String, buildNumber: Int): String? {
    val file = File(context.filesDir, "android.bundle")
    if (!file.isFile) return null
    try {
      val bytes = file.readBytes()
      if (isSigned(bytes, publicKey, buildNumber)) {
        val copy = File(context.codeCacheDir, "verified.bundle")
        copy.writeBytes(bytes)
        return copy.absolutePath
      }
      Log.w("DeveloperBundle", "The downloaded bundle is not signed for this build")
    } catch (error: Throwable) {
      // Also a file too large for the memory: nothing that was downloaded may keep the app from starting.
      Log.w("DeveloperBundle", "The downloaded bundle could not be verified", error)
    }
    return null
  }

  private fun isSigned(bytes: ByteArray, publicKey: String, buildNumber: Int): Boolean {
    val trailerLength = MARK.length + SIGNATURE_LENGTH
    val bundleLength = bytes.size - trailerLength
    if (bundleLength <= 0) return false
    // The last line is not signed itself, so it must be a comment and nothing else.
    val trailer = String(bytes, bundleLength, trailerLength, Charsets.US_ASCII)
    if (!Regex(MARK + "[A-Za-z0-9+/=]+ *").matches(trailer)) return false

    val key = X509EncodedKeySpec(Base64.decode(publicKey, Base64.DEFAULT))
    val verifier = Signature.getInstance("SHA256withECDSA")
    verifier.initVerify(KeyFactory.getInstance("EC").generatePublic(key))
    verifier.update("$buildNumber\n".toByteArray())
    verifier.update(bytes, 0, bundleLength)
    return verifier.verify(Base64.decode(trailer.removePrefix(MARK).trim(), Base64.DEFAULT))
  }
}
