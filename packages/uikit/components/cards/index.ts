export { BlockCard } from './BlockCard';
export { Card } from './Card';
export { CartCard } from './CartCard';
