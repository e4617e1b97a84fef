/*
 * Draws a form with an avatar, two fields and a button that runs the page's action. What is typed
 * stays in the component's state: the name also feeds the letter in the avatar, the email only its
 * own field. The button's handler is made from `attributes`, `onAction` and `onPress`, so the
 * action goes out as the page gave it.
 */
import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import type { ActionRecord } from '@plovista/core/types';
import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../buttons/Button';
import { Input } from '../inputs/Input';
import { AppImage } from '../layout/AppImage';
import { ThemeText } from '../text/ThemeText';
import type { KitViewProps, TextLooks } from '../types';

interface BasicDetailsAttributes {
  /** The address of the shopper's picture. */
  image?: string;
  /**
   * One colour for both the avatar's ground and the button. The letter on the avatar is white, so
   * it needs a ground that white can be read on.
   */
  buttonColor?: string;
  /**
   * Isn't read here by name: it reaches `actionOnPressHelper` as part of `attributes`.
   */
  plovistaAction?: ActionRecord;
}

interface BasicDetailsProps extends KitViewProps<BasicDetailsAttributes> {
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * `title` is the heading, `letter` the initial that shows when there is no image, and `update`
   * the word on the strip across the avatar.
   */
  looks?: TextLooks<'title' | 'letter' | 'update'>;
}

/** Asks who the shopper is, and then goes on with the page's action. */
export function BasicDetails({ attributes, onAction, onPress, buttonStyle, looks = {} }: BasicDetailsProps) {
  // The avatar spreads this into characters, which splits by code point, so a first character made
  // of two UTF-16 units stays whole. "élodie" gives "É"; an empty name has no first character, and
  // "#" shows instead.
  const [fullName, setFullName] = useState('');
  const [email, setEmail] = useState('');
  const { image, buttonColor = '#1B1B1B' } = attributes;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.screen}>
      <ThemeText size="lg" fontFamily="bold" accessibilityRole="header" style={[styles.title, looks.title]}>
        Basic Details
      </ThemeText>
      <View style={[styles.avatar, { backgroundColor: buttonColor }]}>
        {image ? (
          <AppImage uri={image} accessible={false} resizeMode="cover" style={styles.picture} />
        ) : (
          <ThemeText size="xl" color="#FFFFFF" style={looks.letter}>
            {[...fullName][0]?.toUpperCase() ?? '#'}
          </ThemeText>
        )}
        <View style={styles.strip}>
          <ThemeText size="xs" color="#FFFFFF" style={[styles.stripText, looks.update]}>
            Update
          </ThemeText>
        </View>
      </View>
      <View style={styles.fields}>
        <Input
          label="Full Name"
          value={fullName}
          onChange={setFullName}
          autoComplete="name"
          textContentType="name"
        />
        <Input
          label="Email"
          value={email}
          onChange={setEmail}
          autoComplete="email"
          textContentType="emailAddress"
          keyboardType="email-address"
          autoCapitalize="none"
        />
        <Button
          title="Save & Continue"
          color={buttonColor}
          buttonStyle={buttonStyle}
          onPress={actionOnPressHelper({ attributes, onAction, onPress })}
        />
      </View>
    </ScrollView>
  );
}

/**
 * The avatar's radius is half of its 90, and `overflow: 'hidden'` cuts picture and strip to that
 * circle. The strip is positioned absolutely, so it lies over the picture and doesn't push the
 * letter out of the centre.
 */
const styles = StyleSheet.create({
  screen: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: { marginBottom: 24 },
  avatar: {
    width: 90,
    height: 90,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 24,
    borderRadius: 45,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  strip: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingVertical: 4,
    backgroundColor: '#1B1B1B80',
  },
  stripText: { textAlign: 'center' },
  fields: { width: '100%' },
});
