const deployment = {
  EXPO_PUBLIC_API_HOST: 'anphu.example',
  EXPO_PUBLIC_AUTHORITY: 'anphu.example',
  EXPO_PUBLIC_CLIENT_ID: 'workplace',
  EXPO_PUBLIC_REQUEST_KEY_PREFIX: 'ABCD',
  EXPO_PUBLIC_HOME_PAGE: 'https://anphu.example',
}

function configWith(env: object) {
  const replaced = jest.replaceProperty(process, 'env', env as typeof process.env)
  try {
    jest.isolateModules(() => require('../app.config'))
  } finally {
    replaced.restore()
  }
}

test.each(Object.keys(deployment))('a release stops without %s', name => {
  expect(() => configWith({ ...deployment, EXPO_PUBLIC_PRODUCTION: 'true', [name]: '' })).toThrow(name)
  expect(() => configWith({ ...deployment, NODE_ENV: 'production', [name]: '' })).toThrow(name)
})

test('a complete release goes on, and so does development without settings', () => {
  expect(() => configWith({ ...deployment, EXPO_PUBLIC_PRODUCTION: 'true' })).not.toThrow()
  expect(() => configWith({ NODE_ENV: 'development' })).not.toThrow()
})
