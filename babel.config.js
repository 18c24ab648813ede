module.exports = api => ({
  presets: ['babel-preset-expo'],
  plugins: [
    ...(api.caller(caller => caller?.platform === 'web') ? ['./scripts/plainViews.cjs'] : []),
    // Jest has no `import()` of its own: lazy screens become plain requires there.
    ...(api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : []),
  ],
})
