// Without this mock, importing the package would fail, because tests have no native modules.
export default () => null;
