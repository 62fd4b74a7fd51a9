/**
 * Takes each function of the date library from its own file. The package's index would run some 300 files at every start
 * of the app, and of every test.
 */
const takeDateFunctionsAlone = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      const { source, specifiers } = path.node;
      if (source.value !== 'date-fns') return;
      const functions = specifiers.filter(({ importKind }) => importKind !== 'type');
      path.replaceWithMultiple(
        functions.map(specifier =>
          types.importDeclaration([specifier], types.stringLiteral(`date-fns/${specifier.imported.name}`)),
        ),
      );
    },
  },
});

module.exports = api => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: [takeDateFunctionsAlone],
    // Jest can't load a module on demand.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
