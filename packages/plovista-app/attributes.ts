import type { ListAttribute } from '@plovista/core/template/toList';
import type { ActionRecord, BlockRecord, DataSourceRecord, InAppPageRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import type { ColorValue, ImageStyle, StyleProp, TextStyle } from 'react-native';

/** Views pass these on whole, to an engine that takes lists in either form. */
type EngineRecord = ActionRecord | BlockRecord | DataSourceRecord | InAppPageRecord;

type Style = TextStyle | ImageStyle;
type StyleKey = keyof TextStyle | keyof ImageStyle;

/** The members of `Value` that `Type` has room for. */
type Taken<Value, Type> = Value extends Type ? Value : never;

// What every `StyleProp` takes tells it from other types, before its lists are taken for lists of the page's.
type Evaluated<Type> = [StyleProp<never>] extends [Type] ? Type : EvaluatedMember<Type>;

type EvaluatedMember<Type> = Type extends readonly (infer Item)[]
  ? ListAttribute<Evaluated<Item>>
  : Type extends ReactNode | ColorValue | ((...args: never[]) => unknown)
    ? Type
    : Type extends object
      ? keyof Type extends StyleKey
        ? Type extends Style
          ? Type
          : EvaluatedRecord<Type>
        : [Taken<EngineRecord, Type>] extends [never]
          ? EvaluatedRecord<Type>
          : Type
      : Type;

/**
 * Attributes as a view gets them, their templates evaluated: lists, at any depth, are records with the positions as
 * keys, and `toList` gives them back. Styles, functions, elements and the engine's own records keep their types.
 */
export type EvaluatedRecord<Attributes> = { [Key in keyof Attributes]: Evaluated<Attributes[Key]> };
