/** Jest can't run a dynamic `import()`, so tests load these modules with `require`. */
const replaceImportByRequire = ({ template }) => {
  const loading = template.expression("Promise.resolve().then(() => require(FILE))");
  return {
    visitor: {
      Import: ({ parentPath }) => void parentPath.replaceWith(loading({ FILE: parentPath.node.arguments[0] })),
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return { presets: ["babel-preset-expo"], env: { test: { plugins: [replaceImportByRequire] } } };
};
