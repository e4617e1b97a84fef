import { pageEngineStyles } from '@plovista/app/ui/pageEngineStyles';

const { fontFamily, size, lineHeightRatio } = pageEngineStyles;

/** The theme kit's type scale. It is read at the start and shared, so nobody changes it. */
export const styles = { fontFamily, size, lineHeightRatio };
