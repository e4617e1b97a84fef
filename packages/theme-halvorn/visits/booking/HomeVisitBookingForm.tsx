/*
 * Shows the field for a pincode and, beneath it, what came of the search for hours. The pincode is
 * held by the caller, who hears of each change through setPincode; the clear button reports an
 * empty one. Outcome turns the result of useVisitHours into a login, a failure, a wait or a note,
 * and draws nothing once there are hours that the customer may choose from.
 */
import { ListEnd } from '@plovista/app/list/ListEnd';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { HvnText } from '../../ui/HvnText';
import { ClearButton, PincodeField } from '../../ui/PincodeField';
import type { useVisitHours } from './useVisitHours';

const { color, spacing } = HvnStyleTokens;

interface OutcomeProps {
  /**
   * Typed by the hook itself, so a change of what it returns shows up here when types are checked.
   */
  visitHours: ReturnType<typeof useVisitHours>;
  onAction?: OnAction;
}

interface HomeVisitBookingFormProps extends OutcomeProps {
  pincode: string;
  setPincode: (pincode: string) => void;
}

/** Asks where the stylist is to come, and tells why there are no hours to choose from. */
export const HomeVisitBookingForm = ({ pincode, setPincode, ...props }: HomeVisitBookingFormProps) => (
  <View style={styles.form}>
    <HvnText face="medium" size="md" accessibilityRole="header">
      Where should the stylist come?
    </HvnText>
    <PincodeField
      value={pincode}
      onChange={setPincode}
      start={<Icon name="map-pin" size={18} color={color.lightText} />}
      end={pincode ? <ClearButton onPress={() => setPincode('')} /> : null}
    />
    <Outcome {...props} />
  </View>
);

/**
 * The order of the checks matters: a guest is sent to log in before anything else, and a failure
 * goes before a wait. The wait shows only without an answer, so one that is at hand isn't replaced
 * by the spinner while loading goes on.
 */
function Outcome({ visitHours, onAction }: OutcomeProps) {
  const { answer, isGuest, isLoading, hasFailed, reload } = visitHours;
  if (isGuest) {
    const logIn = () => {
      // The current route goes along as the action to follow the login. It is read at the press,
      // so it is the screen that the customer is leaving.
      const redirectAction = { action: 'NAVIGATE_SCREEN', params: navigationRef.current?.getCurrentRoute() };
      void onAction?.({ action: 'OPEN_LOGIN_PAGE', params: { redirectAction } });
    };
    return (
      <>
        <Note>Log in to see when a stylist can come to you.</Note>
        <HvnButton title="LOGIN" onPress={logIn} />
      </>
    );
  }
  if (hasFailed) return <ListEnd isLoading={isLoading} hasFailed retry={reload} />;
  if (!answer && isLoading) {
    return (
      <View style={styles.loading}>
        <ActivityIndicator size="small" color={color.primaryBlack} />
        <Note>Looking for free hours</Note>
      </View>
    );
  }
  if (!answer) return <Note>Enter your pincode, and choose from the hours that are free.</Note>;
  // Asked before hasOrdered, so a newcomer whose pincode isn't served hears that, and isn't told
  // to place an order first.
  if (!answer.hours) return <Note>Our stylists do not come to this pincode yet.</Note>;
  if (answer.hasOrdered) return null;
  return (
    <Note>
      Our stylists visit customers who have shopped with us before. After your first order, you can book one
      here.
    </Note>
  );
}

/**
 * The polite live region lets a screen reader on Android announce a changed note without cutting
 * off what it is saying.
 */
const Note = ({ children }: { children: string }) => (
  <HvnText color="lightText" accessibilityLiveRegion="polite" style={styles.note}>
    {children}
  </HvnText>
);

const styles = StyleSheet.create({
  form: { gap: spacing.base },
  loading: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  note: { flexShrink: 1, lineHeight: 20 },
});
