import ExpoModulesCore
import PDFKit

public class PdfModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Pdf")

    AsyncFunction("readPages") { (uri: URL) throws -> [Double] in
      let pdf = try openPdf(uri)
      return (0..<pdf.pageCount).compactMap { pdf.page(at: $0) }.map { page -> Double in
        let size = page.bounds(for: .cropBox).size
        return Double(page.rotation % 180 == 0 ? size.width / size.height : size.height / size.width)
      }
    }

    AsyncFunction("drawPage") { (uri: URL, index: Int, width: Double) throws -> String in
      guard let page = try openPdf(uri).page(at: index) else { throw UnreadablePdf() }
      // The page is fitted in, and no page is that long.
      let picture = page.thumbnail(of: CGSize(width: width, height: width * 4), for: .cropBox)
      let file = FileManager.default.temporaryDirectory.appendingPathComponent("\(UUID().uuidString).jpg")
      try picture.jpegData(compressionQuality: 0.9)?.write(to: file)
      return file.absoluteString
    }
  }
}

private func openPdf(_ uri: URL) throws -> PDFDocument {
  guard let pdf = PDFDocument(url: uri), !pdf.isLocked else { throw UnreadablePdf() }
  return pdf
}

private final class UnreadablePdf: Exception {
  override var reason: String { "The file is damaged or locked." }
}
