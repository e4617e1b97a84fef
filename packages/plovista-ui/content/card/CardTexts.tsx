import type { EvaluatedRecord } from '@plovista/app/attributes';
import { Badge } from '../../rows/Badge';
import { ThemeText, type ThemeTextProps } from '../../text/ThemeText';
import type { TextLooks } from '../../types';
import { CardMeta } from './CardMeta';
import type { CardAttributes, CardTextName } from './cardAttributes';
import { excerptLines, ratingColor, titleLines } from './cardRules';

interface CardTextsProps {
  attributes: EvaluatedRecord<CardAttributes>;
  looks: TextLooks<CardTextName>;
}

export function CardTexts({ attributes, looks }: CardTextsProps) {
  const { type, titleMeta, title, excerpt, meta, extraText, extraTextTwo } = attributes;
  return (
    <>
      {titleMeta ? (
        <ThemeText size="sm" fontFamily="medium" style={looks.titleMeta}>
          {typeof titleMeta === 'string' ? titleMeta.toUpperCase() : titleMeta}
        </ThemeText>
      ) : null}
      {title ? (
        <ThemeText
          size="lg"
          fontFamily="bold"
          color={type === 'review' ? '#A9AEB7' : '#1B1B1B'}
          numberOfLines={titleLines(attributes)}
          style={looks.title}
        >
          {title}
        </ThemeText>
      ) : null}
      {excerpt ? <Excerpt attributes={attributes} looks={looks} /> : null}
      <CardMeta meta={meta} columns={type === 'type-1' ? 2 : 3} textStyle={looks.meta} />
      <ExtraText style={looks.extraText}>{extraText}</ExtraText>
      <ExtraText style={looks.extraText}>{extraTextTwo}</ExtraText>
    </>
  );
}

function Excerpt({ attributes, looks }: CardTextsProps) {
  const { type, excerpt = '', strikeText, desc, htmlExcerpt, stripTagsExcerpt } = attributes;
  if (type === 'review') {
    return (
      <Badge
        text={excerpt}
        iconName="star"
        color={ratingColor(excerpt)}
        style={rating}
        customStyles={{ textStyle: looks.rating }}
      />
    );
  }
  const look = {
    size: 'sm',
    html: Boolean(htmlExcerpt),
    striptags: Boolean(stripTagsExcerpt),
    numberOfLines: excerptLines(type),
  };
  return (
    <>
      <ThemeText {...look} fontFamily="medium" style={looks.excerpt}>
        {String(excerpt)}
      </ThemeText>
      {strikeText ? (
        <ThemeText {...look} style={[struck, looks.strikeText]}>
          {strikeText}
        </ThemeText>
      ) : null}
      {desc ? (
        <ThemeText {...look} color="#4F4F4F" style={looks.desc}>
          {desc}
        </ThemeText>
      ) : null}
    </>
  );
}

const ExtraText = ({ style, children }: Pick<ThemeTextProps, 'style'> & { children?: string }) =>
  children ? (
    <ThemeText size="sm" fontFamily="medium" color="#4F4F4F" style={style}>
      {children}
    </ThemeText>
  ) : null;

/** As wide as its text. */
const rating = { alignSelf: 'flex-start' } as const;
const struck = { textDecorationLine: 'line-through' } as const;
