import type { EvaluatedRecord } from '@plovista/app/attributes';
import { Icon } from '@plovista/app/ui/Icon';
import { toList } from '@plovista/core/template/toList';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ThemeText } from '../../text/ThemeText';
import type { CardAttributes } from './cardAttributes';

interface CardMetaProps extends Pick<EvaluatedRecord<CardAttributes>, 'meta'> {
  columns: number;
  textStyle?: StyleProp<TextStyle>;
}

/** Small facts with their icons, a few in a line. */
export function CardMeta({ meta, columns, textStyle }: CardMetaProps) {
  const facts = toList(meta);
  const lines = Array.from({ length: Math.ceil(facts.length / columns) }, (_, line) =>
    facts.slice(line * columns, (line + 1) * columns),
  );
  return lines.map((line, index) => (
    <View key={index} style={styles.line}>
      {line.map(({ iconName, title }, position) => (
        <View key={position} style={styles.fact}>
          <Icon name={iconName} size={12} color="#A9AEB7" />
          <ThemeText size="sm" color="#A9AEB7" style={[styles.title, textStyle]}>
            {title}
          </ThemeText>
        </View>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 24, marginTop: 8 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1 },
  title: { flexShrink: 1 },
});
