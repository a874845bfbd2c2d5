/** Jest can't run a dynamic `import()`, so tests use `require` instead. */
const replaceImportByRequire = ({ template }) => {
  const createRequireCall = template.expression("Promise.resolve().then(() => require(FILE))");
  return {
    visitor: {
      Import: ({ parentPath: call }) => void call.replaceWith(createRequireCall({ FILE: call.node.arguments[0] })),
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return { presets: ["babel-preset-expo"], env: { test: { plugins: [replaceImportByRequire] } } };
};
