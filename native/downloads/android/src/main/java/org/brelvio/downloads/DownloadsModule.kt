package org.brelvio.downloads

import android.app.DownloadManager
import android.content.ActivityNotFoundException
import android.content.ContentValues
import android.content.Context
import android.content.Intent
import android.media.MediaScannerConnection
import android.net.Uri
import android.os.Build
import android.os.Environment
import android.os.ParcelFileDescriptor
import android.os.SystemClock
import android.provider.MediaStore
import android.provider.MediaStore.MediaColumns
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.io.IOException
import java.io.InputStream
import java.util.UUID
import kotlin.coroutines.resume
import kotlin.coroutines.suspendCoroutine
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.delay
import kotlinx.coroutines.withContext

private const val PDF = "application/pdf"
private const val STALL_LIMIT_MS = 60_000

/** Saves PDF files in the Downloads folder and shows them; src/platform/downloads.ts is its one caller. */
class DownloadsModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val manager: DownloadManager
    get() = context.getSystemService(DownloadManager::class.java)

  override fun definition() = ModuleDefinition {
    Name("BrelvioDownloads")

    // The file arrives in the app's own folder first, so that a failed download leaves an older one alone.
    AsyncFunction("download") Coroutine { link: String, name: String, description: String ->
      withContext(Dispatchers.IO) {
        val id = manager.enqueue(
          DownloadManager.Request(Uri.parse(link))
            .setTitle(name)
            .setDescription(description)
            .setMimeType(PDF)
            .setNotificationVisibility(DownloadManager.Request.VISIBILITY_VISIBLE)
            .setDestinationInExternalFilesDir(context, Environment.DIRECTORY_DOWNLOADS, "${UUID.randomUUID()}.pdf")
        )
        try {
          awaitCompletion(id)
          ParcelFileDescriptor.AutoCloseInputStream(manager.openDownloadedFile(id)).use { content ->
            if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) saveInMediaStore(content, name) else saveAsFile(content, name)
          }.toString()
        } finally {
          manager.remove(id)
        }
      }
    }

    // Answers false when no app shows PDF files, or the one that does may not be started.
    AsyncFunction("view") { address: String ->
      try {
        start(Intent(Intent.ACTION_VIEW).setDataAndType(Uri.parse(address), PDF))
        true
      } catch (noViewer: ActivityNotFoundException) {
        false
      } catch (refused: SecurityException) {
        false
      }
    }

    AsyncFunction("share") { address: String, title: String, subject: String ->
      val send = Intent(Intent.ACTION_SEND)
        .setType(PDF)
        .putExtra(Intent.EXTRA_STREAM, Uri.parse(address))
        .putExtra(Intent.EXTRA_SUBJECT, subject)
        .addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION)
      start(Intent.createChooser(send, title))
    }
  }

  private fun start(intent: Intent) {
    context.startActivity(intent.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK or Intent.FLAG_GRANT_READ_URI_PERMISSION))
  }

  /** The system would wait for days for a network or a server, so a pause or a stall counts as a failure. */
  private suspend fun awaitCompletion(id: Long) {
    var received = -1L
    var lastProgress = 0L
    while (true) {
      val (status, bytes) = manager.query(DownloadManager.Query().setFilterById(id)).use { row ->
        if (!row.moveToFirst()) throw IOException("The download was cancelled")
        Pair(
          row.getInt(row.getColumnIndexOrThrow(DownloadManager.COLUMN_STATUS)),
          row.getLong(row.getColumnIndexOrThrow(DownloadManager.COLUMN_BYTES_DOWNLOADED_SO_FAR))
        )
      }
      if (status == DownloadManager.STATUS_SUCCESSFUL) return
      if (bytes != received) {
        received = bytes
        lastProgress = SystemClock.elapsedRealtime()
      }
      val hasStalled = SystemClock.elapsedRealtime() - lastProgress > STALL_LIMIT_MS
      if (hasStalled || status == DownloadManager.STATUS_FAILED || status == DownloadManager.STATUS_PAUSED) {
        throw IOException("The download ended with status $status")
      }
      delay(200)
    }
  }

  /** From Android 10 on. The store shows the app only its own files; beside another's, it numbers the new one. */
  private fun saveInMediaStore(content: InputStream, name: String): Uri {
    val store = context.contentResolver
    val folder = MediaStore.Downloads.EXTERNAL_CONTENT_URI
    fun details(shownName: String, isPending: Boolean) = ContentValues().apply {
      put(MediaColumns.DISPLAY_NAME, shownName)
      put(MediaColumns.MIME_TYPE, PDF)
      put(MediaColumns.IS_PENDING, if (isPending) 1 else 0)
    }

    val file = store.insert(folder, details("${UUID.randomUUID()}.pdf", true)) ?: throw IOException("No Downloads folder")
    try {
      (store.openOutputStream(file) ?: throw IOException("The file can't be written")).use { content.copyTo(it) }
    } catch (failure: IOException) {
      store.delete(file, null, null)
      throw failure
    }
    store.delete(folder, "${MediaColumns.DISPLAY_NAME} = ?", arrayOf(name))
    store.update(file, details(name, false), null, null)
    return file
  }

  /** Up to Android 9, with the storage permission. The media scanner gives an address that other apps may read. */
  private suspend fun saveAsFile(content: InputStream, name: String): Uri {
    val folder = Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOWNLOADS).apply { mkdirs() }
    val file = File(folder, name)
    val draft = File.createTempFile(".report", null, folder)
    try {
      draft.outputStream().use { content.copyTo(it) }
      if (!draft.renameTo(file)) throw IOException("The file can't be written")
    } finally {
      draft.delete()
    }
    val address = suspendCoroutine<Uri?> { scan ->
      MediaScannerConnection.scanFile(context, arrayOf(file.path), arrayOf(PDF)) { _, uri -> scan.resume(uri) }
    }
    return address ?: throw IOException("The file can't be registered")
  }
}
