import { useOptionAsBoolean } from '@plovista/core/appSettings';

/** Whether products are counted where they are listed. The page can say so, else the shop does. */
export function useGroceryMode({ groceryMode }: { groceryMode?: unknown }): boolean {
  const isGrocery = useOptionAsBoolean('grocery_mode');
  return Boolean(groceryMode ?? isGrocery);
}
