/**
 * Chromium's WebM carries H.264 as a byte stream with start codes; RTMP wants lengths, and the
 * parameter sets (SPS, PPS) once, ahead of the pictures.
 */
export function avcFromByteStream(data: Uint8Array) {
  const units: Buffer[] = [];
  const bytes = Buffer.from(data.buffer, data.byteOffset, data.byteLength);
  const start = Buffer.from([0, 0, 1]);
  for (let at = bytes.indexOf(start); at >= 0; ) {
    const next = bytes.indexOf(start, at + 3);
    let end = next < 0 ? bytes.length : next;
    while (next >= 0 && bytes[end - 1] === 0) end--;
    units.push(bytes.subarray(at + 3, end));
    at = next;
  }
  const find = (type: number) => units.find((unit) => (unit.readUInt8(0) & 31) === type);
  const [sps, pps] = [find(7), find(8)];
  const size = (value: number, length: 2 | 4) => {
    const field = Buffer.alloc(length);
    field.writeUIntBE(value, 0, length);
    return field;
  };
  return {
    header:
      sps &&
      pps &&
      Buffer.concat([
        Buffer.from([1, ...sps.subarray(1, 4), 0xff, 0xe1]),
        size(sps.length, 2),
        sps,
        Buffer.from([1]),
        size(pps.length, 2),
        pps,
      ]),
    picture: Buffer.concat(units.flatMap((unit) => [size(unit.length, 4), unit])),
  };
}
