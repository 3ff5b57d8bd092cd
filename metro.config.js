import { getDefaultConfig } from 'expo/metro-config';

const config = getDefaultConfig(import.meta.dirname);

config.transformer.getTransformOptions = async () => ({
  transform: {
    // Modules run when first used instead of all at the start.
    inlineRequires: true,
    experimentalImportSupport: true,
  },
});

export default config;
