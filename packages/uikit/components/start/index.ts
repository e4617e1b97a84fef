/** What shows when the app is opened for the first time. */
export { BasicDetails } from './BasicDetails';
export { Onboarding } from './Onboarding';
