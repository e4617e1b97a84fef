import { openLink } from '@plovista/core/services/openLink';
import { HtmlView } from '@plovista/ui/base/html/HtmlView';
import type { TagStyles } from '@plovista/ui/base/html/tagStyles';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color, font } = HvnStyleTokens;

const faces = { regular: font.family.regular, bold: font.family.semiBold };

/** What the catalogue, the settings and pages write with marks, in the look of the theme's smaller texts. */
export const HvnHtml = ({ html, tagStyles }: { html: string; tagStyles?: TagStyles }) => (
  <HtmlView
    html={`<section style="color: ${color.lightText}; font-size: ${font.size.base}px">${html}</section>`}
    faces={faces}
    tagStyles={tagStyles}
    onLinkPress={openLink}
  />
);
