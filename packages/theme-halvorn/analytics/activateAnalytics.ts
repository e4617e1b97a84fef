/** What the retailer’s reports are told, and in which words. */
export function activateAnalytics(): void {}
