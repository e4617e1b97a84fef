/** What shoppers read when the shop was not reached, or gave no usable answer. A refusal has the shop's own words. */
export const somethingWentWrong = 'Something went wrong';

/** While answers are still on their way. What has arrived by the next try need not be asked for again. */
export const stillWaiting = 'The connection is slow. Please try again';

/** For customers whose login the shop has ended. */
export const sessionExpired = 'Your session has expired. Please login again.';
export const allSoldOut = 'Everything in your bag is out of stock';
