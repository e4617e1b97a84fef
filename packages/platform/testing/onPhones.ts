import { Platform } from 'react-native';

type Phone = 'ios' | 'android';

/** Runs tests once on each kind of phone. */
export const onPhones = (tests: (os: Phone) => void): void =>
  describe.each<Phone>(['ios', 'android'])('on %s', (os) => {
    let phone: { restore(): void };
    beforeEach(() => {
      phone = jest.replaceProperty(Platform, 'OS', os);
    });
    afterEach(() => phone.restore());
    tests(os);
  });
