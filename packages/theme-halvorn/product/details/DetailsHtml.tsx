import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnHtml } from '../../ui/HvnHtml';

const { color, font } = HvnStyleTokens;

const tagStyles = { span: { fontSize: font.size.mini, color: color.textLight } };

/** What the catalogue and the settings write with marks, in the look of the sections. */
export const DetailsHtml = ({ html }: { html: string }) => <HvnHtml html={html} tagStyles={tagStyles} />;
