/*
 * Draws one line of a table, with a name on one side and an amount on the other, or one below the
 * other when stacked. TableCell turns the attributes into two text nodes and passes them to
 * TableLine, which builds the row around them and settles whether it can be pressed. A caller with
 * texts of another look can use TableLine directly and get the same row.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import type { KitViewProps } from '../types';

export interface TableCellAttributes {
  title?: string;
  subTitle?: string;
  /**
   * 0 is drawn as "0"; only a value left out shows no amount.
   */
  value?: string | number;
  /** "stacked" has the value below the title, "total" ends a table. */
  type?: string;
  /**
   * Drawn in a stacked line alone.
   */
  iconName?: string;
  noMargin?: boolean;
  /**
   * Laid over all the row's other styles, those of `type` and `noMargin` included.
   */
  style?: ViewStyle;
  plovistaAction?: ActionRecord;
}

/** A line of a table: what it is, and how much. */
export function TableCell(props: KitViewProps<TableCellAttributes>) {
  const { title, subTitle, value, type } = props.attributes;
  const isTotal = type === 'total';
  return (
    <TableLine
      {...props}
      name={
        <>
          <ThemeText size={isTotal ? 'lg' : 'base'}>{title}</ThemeText>
          {subTitle ? <ThemeText size="sm">{subTitle}</ThemeText> : null}
        </>
      }
      amount={
        <ThemeText size={isTotal ? 'lg' : 'base'} fontFamily={isTotal ? 'bold' : 'regular'}>
          {value === undefined ? value : String(value)}
        </ThemeText>
      }
    />
  );
}

interface TableLineProps extends KitViewProps<TableCellAttributes> {
  /**
   * Drawn in place of `title` and `subTitle`, as `amount` is in place of `value`; TableLine
   * doesn't draw those itself.
   */
  name: ReactNode;
  amount: ReactNode;
}

/** The same around texts of another look. */
export function TableLine({ attributes, clientId, onPress, onAction, name, amount }: TableLineProps) {
  const { type, iconName, noMargin, style } = attributes;
  const isStacked = type === 'stacked';
  // Without a handler the line is disabled and announced as text instead of a button.
  const press = actionOnPressHelper({ attributes, onPress, onAction });
  return (
    <AppTouchable
      testID={clientId}
      onPress={press}
      // Most lines only tell something.
      disabled={!press}
      accessibilityRole={press ? 'button' : 'text'}
      style={[styles.cell, type === 'total' && styles.total, noMargin && styles.noMargin, style]}
    >
      <View style={[styles.columns, isStacked && styles.stacked]}>
        <View style={!isStacked && styles.column}>{name}</View>
        <View style={!isStacked && [styles.column, styles.atEnd]}>{amount}</View>
      </View>
      {isStacked && <Icon name={iconName} size={16} color="#A9AEB7" />}
    </AppTouchable>
  );
}

/**
 * The total's top margin of -5 outweighs the bottom margin of 4 on the line before, so the two
 * overlap by 1. The two columns take half the width each; stacked texts get no such width.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 8,
    marginBottom: 4,
    borderRadius: 4,
    borderBottomWidth: 1,
    borderBottomColor: '#E9EDF1',
    backgroundColor: '#FFFFFF',
  },
  total: { backgroundColor: '#E9EDF1', marginTop: -5 },
  noMargin: { marginBottom: 0 },
  columns: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  column: { width: '50%' },
  // The far side, whichever way the text runs.
  atEnd: { alignItems: 'flex-end' },
});
