module.exports = api => ({
  presets: ['babel-preset-expo'],
  // Jest has no `import()` of its own: lazy screens become plain requires there.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
})
