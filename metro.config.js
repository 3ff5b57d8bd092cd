import { getDefaultConfig } from 'expo/metro-config';

const config = getDefaultConfig(import.meta.dirname);

config.transformer.getTransformOptions = async () => ({
  transform: {
    // Modules run when first used instead of all at the start.
    inlineRequires: true,
    experimentalImportSupport: true,
  },
});

// The browser's QR reader.
config.resolver.assetExts.push('wasm');

// The platform is known only from the command: "expo export --platform web", "expo start --web".
if (process.argv.some((word) => word === 'web' || word === '--web'))
  config.transformer.assetPlugins.push(`${import.meta.dirname}/scripts/make/densestImage.ts`);

/**
 * Parts of packages that the first page would load although nothing here uses them: React
 * Navigation's translation between addresses and routes (links have a reader of their own) and its
 * routes as static tables; the animated lists, which bring every list of the toolkit along. While
 * developing, modules run even if nothing uses them, and would miss these parts.
 */
const UNUSED = [
  [
    '/@react-navigation/',
    /\/(getStateFromPath|getPathFromState|getActionFromState|validatePathConfig|StaticNavigation)(\.js)?$/,
  ],
  ['/react-native-web/', /\/Animated(FlatList|SectionList)$/],
];

const isPruned = process.argv.includes('export') && !process.env.QUICK_BUILD;

/** Parts of the browser's toolkit that ours stand in for: the app's own font, fewer vendor prefixes. */
const OWN_PARTS = {
  './createReactDOMStyle': 'textStyle.web.ts',
  '../../../modules/prefixStyles': 'prefixStyle.web.ts',
};

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web') {
    const isUnused = ([user, part]) => context.originModulePath.includes(user) && part.test(name);
    if (isPruned && UNUSED.some(isUnused)) return { type: 'empty' };
    const own = OWN_PARTS[name];
    if (own) return { type: 'sourceFile', filePath: `${import.meta.dirname}/src/platform/${own}` };
  }
  return context.resolveRequest(context, name, platform);
};

export default config;
