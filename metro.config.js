import { getDefaultConfig } from 'expo/metro-config';

const config = getDefaultConfig(import.meta.dirname);

config.transformer.getTransformOptions = async () => ({
  transform: {
    // Modules run when first used instead of all at the start.
    inlineRequires: true,
    experimentalImportSupport: true,
  },
});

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

config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' &&
  process.argv.includes('export') &&
  !process.env.QUICK_BUILD &&
  UNUSED.some(([user, part]) => context.originModulePath.includes(user) && part.test(name))
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

export default config;
