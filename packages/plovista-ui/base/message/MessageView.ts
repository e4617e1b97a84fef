/*
 * Tells the shopper of a success or a failure, in a snackbar or in an alert depending on the
 * length of the text. A success is offered to the theme's filters first, while errors go straight
 * to display. A failed request is boiled down to one text and then takes the same way as any other
 * error.
 */
import { translate } from '@plovista/app/theme/translations';
import { shortMessage } from '@plovista/app/ui/shortMessage';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps, ActionRecord } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';

export interface MessageParams {
  title: string;
  /** The snackbar's button, which only a `buttonAction` brings. */
  buttonTitle?: string;
  buttonAction?: ActionRecord;
  /** For themes that show messages themselves. */
  message?: string;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** A theme that shows a message itself answers true. */
    'change-plovista-message-view-success': (
      isShown: boolean,
      message: MessageParams,
      deps: Partial<ActionDeps>,
    ) => boolean;
  }
}

/**
 * Measured before translation: a text of 79 characters goes to the snackbar, one of 80 to the
 * alert.
 */
const longText = 80;

/**
 * Leaves undefined and the empty text as they are, so an absent button title stays absent.
 */
const translated = (text: string | undefined) => (text ? translate(text) : text);

/** Tells the shopper something: a short text in a snackbar, a long one in an alert. */
export const MessageView = {
  success(params: MessageParams, deps: Partial<ActionDeps> = {}): void {
    const { title, buttonTitle, buttonAction, message } = params;
    const shown = {
      title: translate(title),
      buttonTitle: translated(buttonTitle),
      buttonAction,
      message: translated(message),
    };
    // The filters start from false and get the texts already translated; a true answer ends the
    // matter here.
    if (applyFilters('change-plovista-message-view-success', false, shown, deps)) return;

    if (title.length >= longText) {
      showAlert(translate('Alert'), shown.title);
      return;
    }
    // The press handler waits for nobody, so a failing action has to be caught here or its
    // rejection would go unhandled.
    const run = async (action: ActionRecord) => {
      try {
        await deps.handleAction?.(action, deps);
      } catch (error) {
        logError('The action of a message failed', error);
      }
    };
    // Without a `buttonAction` the bar draws no button, even if a `buttonTitle` came along.
    shortMessage.show({
      text: shown.title,
      action: buttonAction && {
        label: shown.buttonTitle ?? '',
        color: 'white',
        onPress: () => run(buttonAction),
      },
    });
  },

  error(text: string): void {
    if (text.length < longText) shortMessage.show({ text: translate(text) });
    else showAlert(translate('Error'), translate(text));
  },

  showHttpError(response?: { data?: unknown }): void {
    // An answer may be a page of HTML instead of a record; a string has no `message`, so the
    // general text takes over.
    const { message } = (response?.data ?? {}) as { message?: unknown };
    MessageView.error(typeof message === 'string' && message ? message : 'Something went wrong');
  },
};
