/** Stands in for shoppers without a picture. */
export const user_placeholder = require('./user_placeholder.png');
