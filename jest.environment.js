const preset = require('jest-expo/jest-preset');
const PhoneEnvironment = require(preset.testEnvironment);

/** The phone's environment, with a `fetch` that really sends: tests talk to a backend that they start themselves. */
module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args);
    this.global.nodeFetch = fetch;
  }
};
