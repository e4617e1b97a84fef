/*
 * Draws one message of the strip as a row and fills gaps in the slide with default words. Styles
 * from the configuration stand after the fixed ones and so win over them. The row keeps no state:
 * a press on the button goes to onAction, one on the cross to onClose, and taking the message away
 * is up to the parent.
 */
import type { OnAction } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppImage } from '@plovista/ui/layout/AppImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { StyledButton } from '../StyledButton';
import { type Slide, useSliderSettings } from './settings';

interface SlideLineProps {
  slide: Slide;
  onAction?: OnAction;
  onClose: () => void;
}

/** One message: a picture, the words, a button and a cross. */
export function SlideLine({ slide, onAction, onClose }: SlideLineProps) {
  // How the cross looks is set once for all messages, while the rest comes with each slide.
  const { hideCloseIcon, closeIconColor = 'black', closeIconBackgroundStyle } = useSliderSettings();
  // The defaults stand in only for missing words; an empty text stays empty.
  const { thumbnailImage, sliderTitle = 'Enter your slider message here.', buttonText = 'BUTTON' } = slide;
  // The action lies in a record under its own name twice. If either level is missing, the button
  // still shows but a press does nothing.
  const action = slide.plovistaAction?.plovistaAction;
  return (
    <View style={[styles.line, slide.sliderContainerStyle]}>
      {thumbnailImage?.url && (
        <AppImage
          uri={thumbnailImage.url}
          accessible={false}
          style={[styles.picture, slide.dealThumbnailImageStyle]}
        />
      )}
      <ThemeText size="sm" numberOfLines={2} style={[styles.message, slide.sliderTitleTextStyle]}>
        {sliderTitle}
      </ThemeText>
      <StyledButton
        title={buttonText}
        onPress={() => void (action && onAction?.(action))}
        style={[styles.button, slide.buttonContainerStyle]}
        textStyle={[styles.buttonText, slide.buttonTextStyle]}
      />
      {!isOn(hideCloseIcon) && (
        <CloseButton
          size={18}
          color={closeIconColor}
          onPress={onClose}
          hitSlop={10}
          style={[styles.close, closeIconBackgroundStyle]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    backgroundColor: '#F4F4F6',
  },
  picture: { width: 25, height: 25, borderRadius: 12.5 },
  message: { flex: 1 },
  // A long title would push the cross off the screen.
  button: { maxWidth: '45%' },
  buttonText: { fontSize: 12 },
  close: { width: 24, height: 24, borderRadius: 12 },
});
