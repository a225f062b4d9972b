// What is known of all countries' numbers is large: the screens that ask for one come through this door together.
export { default as ForgotPassword } from './ForgotPassword';
export { default as LoginScreen } from './LoginScreen';
