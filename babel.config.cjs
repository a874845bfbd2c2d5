/** Node can't fetch a part of the shop by need inside a test: there it is loaded as all others are. */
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
