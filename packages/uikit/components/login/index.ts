/** What leads to a login from other pages. */
export { SocialLogin } from './SocialLogin';
export { ToSignIn } from './ToSignIn';
