import { defineConfig } from '@lingui/cli';
import { formatter } from '@lingui/format-po';

export default defineConfig({
  locales: ['en', 'fr'],
  sourceLocale: 'en',
  fallbackLocales: { default: 'en' },
  catalogs: [{ path: 'src/core/translations/locales/{locale}', include: ['src'], exclude: ['**/*.test.*'] }],
  format: formatter({ origins: false, printLinguiId: false }),
  compileNamespace: 'ts',
  orderBy: 'messageId',
});
