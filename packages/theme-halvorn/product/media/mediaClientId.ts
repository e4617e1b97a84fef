/** By which other blocks of a product's page find its pictures. */
export const mediaClientId = '8a7f3e92-1b6c-49d8-ae2a-987';
