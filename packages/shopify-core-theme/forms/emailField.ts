/** How an e-mail address is typed. */
export const emailField = {
  autoComplete: 'email',
  autoCorrect: false,
  keyboardType: 'email-address',
  textContentType: 'emailAddress',
} as const;
