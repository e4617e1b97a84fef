import { useTranslate } from '@plovista/app/theme/translations';
import { Apple, Facebook, Google } from '@plovista/core-theme/icons';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

type ButtonStyles = ComponentProps<typeof Button>['__plovistaCustomStyles'];

export interface SocialLoginHandlers {
  googleOnPress?: () => void;
  appleOnPress?: () => void;
  facebookOnPress?: () => void;
}

export interface SocialLoginProps extends SocialLoginHandlers {
  /** Which of them to offer. */
  google?: boolean;
  apple?: boolean;
  facebook?: boolean;
  loading?: boolean;
  __plovistaCustomStyles?: {
    googleLoginButton?: ButtonStyles;
    appleLoginButton?: ButtonStyles;
    facebookLoginButton?: ButtonStyles;
  };
}

const services = [
  { name: 'google', caption: 'Sign in with Google', Mark: Google },
  { name: 'apple', caption: 'Sign in with Apple', Mark: Apple },
  { name: 'facebook', caption: 'Login with Facebook', Mark: Facebook },
] as const;

/** Offers the login by other services. Only one that stands alone says its name. */
export function SocialLogin(props: SocialLoginProps) {
  const translate = useTranslate();
  const offered = services.filter(({ name }) => props[name]);
  return (
    <View style={styles.line}>
      {offered.map(({ name, caption, Mark }) => (
        <Button
          key={name}
          baseSize
          outline
          status="light"
          accessibilityLabel={translate(caption)}
          loading={props.loading}
          onPress={props[`${name}OnPress`]}
          __plovistaCustomStyles={props.__plovistaCustomStyles?.[`${name}LoginButton`]}
          style={styles.content}
        >
          <Mark width={20} height={20} />
          {offered.length === 1 && <PlovistaText category="actionTitle">{caption}</PlovistaText>}
        </Button>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    minWidth: 200,
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'space-evenly',
    marginTop: 24,
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
