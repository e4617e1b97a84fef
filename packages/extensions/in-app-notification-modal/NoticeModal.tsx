import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { isOn } from '@plovista/core/switches';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyledButton } from '../StyledButton';
import { NoticePicture } from './NoticePicture';
import { closeNotice, isDue, putNoticeOff } from './noticeMemory';
import { useNoticeSettings } from './settings';

const logFailure = (error: unknown) => logError('A notice is not remembered', error);

/** A notice over the page, until it is closed or put off. On the page itself it draws nothing. */
export function NoticeModal({ onAction }: BlockViewProps) {
  const settings = useNoticeSettings();
  const { contentKey, remindCount, image, buttonTitle = 'Buy Now' } = settings;
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    let isCurrent = true;
    isDue(contentKey, remindCount).then((due) => isCurrent && setVisible(due), logFailure);
    return () => {
      isCurrent = false;
    };
  }, [contentKey, remindCount]);
  const action = settings.plovistaAction?.plovistaAction;
  // The shop's list names the extension before anybody has written a notice.
  const isWritten = Boolean(image?.url || contentKey || action);
  if (!isWritten || isOn(settings.deActivateModal)) return null;

  const hide = () => setVisible(false);
  const close = () => {
    hide();
    closeNotice(contentKey).catch(logFailure);
  };
  const putOff = () => {
    hide();
    putNoticeOff(contentKey).catch(logFailure);
  };
  const accept = () => {
    hide();
    if (action) void onAction?.(action);
  };
  return (
    <AppModal isVisible={isVisible} onClose={close} label={buttonTitle} dim={0.6}>
      <CloseButton
        size={16}
        color={settings.closeIconColor ?? 'white'}
        onPress={close}
        hitSlop={aroundClose}
        style={[styles.close, settings.closeIconBackgroundStyle]}
      />
      <View style={[styles.card, { borderRadius: Number(settings.modalRadius ?? 10) }]}>
        {image?.url ? <NoticePicture url={image.url} meta={image.meta} /> : null}
        <View style={styles.buttons}>
          {!isOn(settings.hidePrimaryButton) && (
            <StyledButton
              title={buttonTitle}
              onPress={accept}
              style={[styles.button, settings.buttonStyle]}
              textStyle={settings.buttonTitleStyle}
            />
          )}
          <StyledButton
            title="Remind Me Later"
            onPress={putOff}
            style={[styles.button, styles.later, settings.remindMeButtonStyle]}
            textStyle={[styles.laterTitle, settings.remindMeButtonTitleStyle]}
          />
        </View>
      </View>
    </AppModal>
  );
}

/** Whoever aims at the cross means it. */
const aroundClose = { top: 50, bottom: 50, left: 50, right: 500 };

const styles = StyleSheet.create({
  close: { width: 28, height: 28, alignSelf: 'flex-end', marginBottom: 8, borderRadius: 14 },
  card: { flexShrink: 1, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  buttons: { flexDirection: 'row', gap: 10, padding: 12 },
  button: { flex: 1, minHeight: 44 },
  later: { borderWidth: 1, borderColor: '#000000', backgroundColor: '#FFFFFF' },
  laterTitle: { color: '#000000' },
});
