/** A PDF with one JPEG filling each A4 page. Sizes of images are in pixels. */
export function pdfOfImages(images: Buffer[], width: number, height: number): Buffer {
  const firstPage = 3;
  // Each image takes three objects in a row: its page, the page's contents and the image itself.
  // Objects 1 and 2 are the catalog and the page tree, so the pages of three images are objects 3,
  // 6 and 9.
  const pageNumbers = images.map((_, index) => firstPage + index * 3);
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${images.length} /Kids [${pageNumbers.map(number => `${number} 0 R`).join(' ')}] >>`,
    ...images.flatMap((image, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${pageNumbers[index] + 1} 0 R /Resources << /XObject << /Image ${pageNumbers[index] + 2} 0 R >> >> >>`,
      stream('', Buffer.from('595 0 0 842 0 0 cm /Image Do')),
      stream(
        `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode`,
        image,
      ),
    ]),
  ];

  const parts = [Buffer.from('%PDF-1.4\n')];
  let length = parts[0].length;
  // An object's number is its place in the array plus one, so the order above must fit the
  // references written into it. Offsets count bytes, not characters.
  const offsets = objects.map((object, index) => {
    const offset = length;
    const part = Buffer.concat([Buffer.from(`${index + 1} 0 obj\n`), Buffer.from(object), Buffer.from('\nendobj\n')]);
    parts.push(part);
    length += part.length;
    // A reader finds entries by counting, so each must be exactly 20 bytes long, the space before
    // the line break included.
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  // One more than the objects, for the entry numbered 0 that opens the table.
  const size = objects.length + 1;
  // By now `length` covers all parts, which makes it the offset where the table begins.
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${length}\n%%EOF\n`;
  return Buffer.concat([...parts, Buffer.from(end)]);
}

function stream(entries: string, content: Buffer) {
  return Buffer.concat([
    Buffer.from(`<< ${entries} /Length ${content.length} >>\nstream\n`),
    content,
    Buffer.from('\nendstream'),
  ]);
}
