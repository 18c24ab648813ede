/** `npm run press -- home`: the browser's crawls alone, which press every control when they find this variable. */
process.env.PRESS_ALL = 'true'

const [web] = require('../../jest.config').projects

module.exports = { ...web, rootDir: '../..', testMatch: ['<rootDir>/src/**/crawl.test.ts'], verbose: true }
