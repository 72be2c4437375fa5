/** Babel leaves `import()` to the bundler; tests have none. With this it becomes a `require`. */
module.exports = () => ({ pre: file => file.set('@babel/plugin-proposal-dynamic-import', true) });
