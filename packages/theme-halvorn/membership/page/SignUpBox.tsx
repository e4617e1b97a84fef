/*
 * Draws a dark box with a heading, a picture, the join button and a link to the terms. It keeps no
 * state: joining is handed in by the parent, which also draws the modal that goes with it. The
 * picture and the address of the terms come from membershipSettings, and a press on the link
 * leaves as an OPEN_WEBVIEW action through onAction.
 */
import type { OnAction } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { JoinButton } from '../join/JoinButton';
import type { Joining } from '../join/useJoinMembership';
import { membershipSettings } from '../membershipSettings';

const { color, spacing } = HvnStyleTokens;

/** Invites to the programme, and leads to its terms. */
export function SignUpBox({ joining, onAction }: { joining: Joining; onAction?: OnAction }) {
  const { signUpPicture, termsUrl } = membershipSettings();
  // Without an onAction the press does nothing. The result of the action is dropped, so nothing
  // waits for the web view to open.
  const openTerms = () =>
    void onAction?.({ action: 'OPEN_WEBVIEW', title: 'Terms & Conditions', url: termsUrl });
  return (
    <View style={styles.box}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <HvnText role="heading" face="medium" size="xl" color="white">
            Sign Up Now!
          </HvnText>
          <HvnText color="white" style={styles.text}>
            When you sign up, you instantly become part of our community.
          </HvnText>
        </View>
        {signUpPicture ? <UrlImage uri={signUpPicture} resizeMode="contain" style={styles.picture} /> : null}
      </View>
      <JoinButton joining={joining} look="light" />
      <GuardedTouchable onPress={openTerms} activeOpacity={0.8} style={styles.terms}>
        <HvnText size="small" color="white" style={styles.link}>
          {'TERMS & CONDITIONS'}
        </HvnText>
      </GuardedTouchable>
    </View>
  );
}

/**
 * The picture is placed absolutely and takes no room, so top needs a minHeight of 220, the
 * picture's own height. If top is 340 wide, the texts end at 170, the picture starts at about 184
 * and would run to 484; the box's hidden overflow cuts off the rest.
 */
const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    paddingHorizontal: spacing.md,
    paddingTop: spacing.xl,
    paddingBottom: spacing.base,
    backgroundColor: color.black,
  },
  top: { minHeight: 220, justifyContent: 'center', marginBottom: spacing.md },
  texts: { width: '50%', gap: spacing.small },
  text: { lineHeight: 20 },
  // The edge of the screen cuts it off.
  picture: { position: 'absolute', start: '54%', width: 300, height: 220, borderRadius: 10 },
  terms: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
