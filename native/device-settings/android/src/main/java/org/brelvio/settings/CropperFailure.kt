package org.brelvio.settings

import java.util.concurrent.atomic.AtomicBoolean

/** Whether the cropper could not read a picture. MainActivity notes it, and the app takes the note once. */
object CropperFailure {
  private val isNoted = AtomicBoolean()

  fun note() = isNoted.set(true)

  fun take(): Boolean = isNoted.getAndSet(false)
}
