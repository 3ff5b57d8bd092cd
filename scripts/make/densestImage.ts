type Image = { files: string[]; scales: number[] };

/**
 * Expo's browser build names only the smallest file of an image, which looks blurred on a phone:
 * the densest one takes its place.
 */
// biome-ignore lint/style/noDefaultExport: Metro calls the default one
export default function densestImage<Asset extends Image>(asset: Asset): Asset {
  const densest = asset.scales.indexOf(Math.max(...asset.scales));
  return { ...asset, files: asset.files.slice(densest, densest + 1), scales: [1] };
}
