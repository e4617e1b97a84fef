/** The theme's kit. */
export { AppTouchable } from './AppTouchable';
export { Badge } from './Badge';
export { ActionBar, BlockCard } from './bars';
export { Layout } from './Layout';
export { styles } from './styles';
export { ThemeText } from './ThemeText';
