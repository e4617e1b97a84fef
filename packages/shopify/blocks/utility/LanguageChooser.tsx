import type { BlockViewProps } from '@plovista/app/types';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import { useState } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';

interface Language {
  /** Its code. */
  id: string;
  name: string;
}

interface ChooserAttributes {
  items?: ListAttribute<Language>;
  /** The code of the app's language. */
  selectedItem?: string;
  containerStyle?: ViewStyle;
}

/** The languages that the app can be read in. */
export function LanguageChooser({ attributes, onAction }: BlockViewProps<ChooserAttributes>) {
  const { items, selectedItem, containerStyle } = attributes;
  const languages = toList(items);
  // What the page was opened with comes a moment after the page.
  if (languages.length === 0) return null;
  return (
    <ScrollView accessibilityRole="radiogroup" style={containerStyle}>
      <Languages
        languages={languages}
        current={selectedItem}
        onChoose={(language) => void onAction?.({ action: 'SET_LANGUAGE', params: { language } })}
      />
    </ScrollView>
  );
}

interface LanguagesProps {
  languages: Language[];
  /** The one that is marked at first. */
  current?: string;
  onChoose: (id: string) => void;
}

function Languages({ languages, current, onChoose }: LanguagesProps) {
  const [marked, setMarked] = useState(current);
  return languages.map(({ id, name }) => (
    <ActionBar
      key={id}
      attributes={{ title: name, rightIcon: id === marked ? 'check-circle' : 'circle' }}
      isSelected={id === marked}
      onPress={() => {
        setMarked(id);
        onChoose(id);
      }}
    />
  ));
}
