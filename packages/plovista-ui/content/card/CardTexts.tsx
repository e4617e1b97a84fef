import type { EvaluatedRecord } from '@plovista/app/attributes';
import { Badge } from '../../rows/Badge';
import { ThemeText } from '../../text/ThemeText';
import { CardMeta } from './CardMeta';
import type { CardAttributes } from './cardAttributes';
import { excerptLines, ratingColor, titleLines } from './cardRules';

interface CardTextsProps {
  attributes: EvaluatedRecord<CardAttributes>;
  titleMetaColor?: string;
}

export function CardTexts({ attributes, titleMetaColor }: CardTextsProps) {
  const { type, titleMeta, title, excerpt, meta, extraText, extraTextTwo } = attributes;
  return (
    <>
      {titleMeta ? (
        <ThemeText size="sm" fontFamily="medium" color={titleMetaColor}>
          {typeof titleMeta === 'string' ? titleMeta.toUpperCase() : titleMeta}
        </ThemeText>
      ) : null}
      {title ? (
        <ThemeText
          size="lg"
          fontFamily="bold"
          color={type === 'review' ? '#A9AEB7' : '#1B1B1B'}
          numberOfLines={titleLines(attributes)}
        >
          {title}
        </ThemeText>
      ) : null}
      {excerpt ? <Excerpt attributes={attributes} /> : null}
      <CardMeta meta={meta} columns={type === 'type-1' ? 2 : 3} />
      <ExtraText>{extraText}</ExtraText>
      <ExtraText>{extraTextTwo}</ExtraText>
    </>
  );
}

function Excerpt({ attributes }: CardTextsProps) {
  const { type, excerpt = '', strikeText, desc, htmlExcerpt, stripTagsExcerpt } = attributes;
  if (type === 'review') {
    return <Badge text={excerpt} iconName="star" color={ratingColor(excerpt)} style={rating} />;
  }
  const look = {
    size: 'sm',
    html: Boolean(htmlExcerpt),
    striptags: Boolean(stripTagsExcerpt),
    numberOfLines: excerptLines(type),
  };
  return (
    <>
      <ThemeText {...look} fontFamily="medium">
        {String(excerpt)}
      </ThemeText>
      {strikeText ? (
        <ThemeText {...look} style={struck}>
          {strikeText}
        </ThemeText>
      ) : null}
      {desc ? (
        <ThemeText {...look} color="#4F4F4F">
          {desc}
        </ThemeText>
      ) : null}
    </>
  );
}

const ExtraText = ({ children }: { children?: string }) =>
  children ? (
    <ThemeText size="sm" fontFamily="medium" color="#4F4F4F">
      {children}
    </ThemeText>
  ) : null;

/** As wide as its text. */
const rating = { alignSelf: 'flex-start' } as const;
const struck = { textDecorationLine: 'line-through' } as const;
