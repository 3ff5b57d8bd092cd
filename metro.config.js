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
 * React Navigation's translation between addresses and routes, and its routes as static tables.
 * Every page would load them although nothing here uses them: links have a reader of their own.
 */
const UNUSED =
  /\/(getStateFromPath|getPathFromState|getActionFromState|validatePathConfig|StaticNavigation)(\.js)?$/;

config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' &&
  context.originModulePath.includes('/@react-navigation/') &&
  UNUSED.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

export default config;
