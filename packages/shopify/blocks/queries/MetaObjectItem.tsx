import { ThemeText } from '@plovista/ui/text/ThemeText';

/** Stands where a list names no block for its items, and tells whoever makes the page. */
export const MetaObjectItem = () => <ThemeText>plovista/meta-object-item</ThemeText>;
