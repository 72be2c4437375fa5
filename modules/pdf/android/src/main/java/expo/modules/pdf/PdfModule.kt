package expo.modules.pdf

import android.graphics.Bitmap
import android.graphics.Color
import android.graphics.pdf.PdfRenderer
import android.net.Uri
import android.os.ParcelFileDescriptor
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

class PdfModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Pdf")

    AsyncFunction("readPages") { uri: Uri ->
      openPdf(uri) { pdf ->
        List(pdf.pageCount) { index -> pdf.openPage(index).use { it.width.toDouble() / it.height } }
      }
    }

    AsyncFunction("drawPage") { uri: Uri, index: Int, width: Int ->
      openPdf(uri) { pdf ->
        pdf.openPage(index).use { page ->
          val picture = Bitmap.createBitmap(width, width * page.height / page.width, Bitmap.Config.ARGB_8888)
          picture.eraseColor(Color.WHITE)
          page.render(picture, null, null, PdfRenderer.Page.RENDER_MODE_FOR_DISPLAY)
          val file = File.createTempFile("page", ".jpg", appContext.cacheDirectory)
          file.outputStream().use { picture.compress(Bitmap.CompressFormat.JPEG, 90, it) }
          picture.recycle()
          Uri.fromFile(file).toString()
        }
      }
    }
  }
}

private fun <Result> openPdf(uri: Uri, take: (PdfRenderer) -> Result): Result =
  ParcelFileDescriptor.open(File(uri.path!!), ParcelFileDescriptor.MODE_READ_ONLY).use { file ->
    PdfRenderer(file).use(take)
  }
