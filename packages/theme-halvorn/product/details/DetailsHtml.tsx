import { openUrl } from '@plovista/platform/links';
import { HtmlView } from '@plovista/uikit/html/HtmlView';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';

const { color, font } = HvnStyleTokens;

const faces = { regular: font.family.regular, bold: font.family.semiBold };
const tagStyles = { span: { fontSize: font.size.mini, color: color.textLight } };

/** What the catalogue and the settings write with marks, in the look of the sections. */
export const DetailsHtml = ({ html }: { html: string }) => (
  <HtmlView
    html={`<section style="color: ${color.lightText}; font-size: ${font.size.base}px">${html}</section>`}
    faces={faces}
    tagStyles={tagStyles}
    onLinkPress={(url) => void openUrl(url).catch(console.log)}
  />
);
