/** The size of a file in round numbers: "820 kB", "4.2 MB". */
export function formatBytes(bytes: number): string {
  if (bytes < 1_000_000) return `${Math.ceil(bytes / 1000)}\u00a0kB`;
  const size = bytes / 1_000_000;
  return `${size < 10 ? Number(size.toFixed(1)) : Math.round(size)}\u00a0MB`;
}
