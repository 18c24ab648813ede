const PhoneEnvironment = require('jest-expo/src/preset/nativeEnvironment')
const watch = require('../watch')

module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args)
    watch(this.global)
  }
}
