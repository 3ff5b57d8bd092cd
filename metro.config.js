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

export default config;
