import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { type TableCellAttributes, TableLine } from '@plovista/ui/rows/TableCell';
import type { KitViewProps } from '@plovista/ui/types';

/** A line of a table: what it is, and how much. */
export function TableCell(props: KitViewProps<TableCellAttributes>) {
  const { title, subTitle, value, type } = props.attributes;
  const isTotal = type === 'total';
  return (
    <TableLine
      {...props}
      name={
        <>
          <PlovistaText category={isTotal ? 'h1Heading' : 'bodyParagraph'} status="demiDark">
            {title}
          </PlovistaText>
          {subTitle ? (
            <PlovistaText category="highlighter1" status="grey">
              {subTitle}
            </PlovistaText>
          ) : null}
        </>
      }
      amount={
        <PlovistaText category={isTotal ? 'h1Heading' : 'bodyParagraphBold'}>
          {value === undefined ? value : String(value)}
        </PlovistaText>
      }
    />
  );
}
