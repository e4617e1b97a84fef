import { useOption } from '@plovista/core/appSettings';
import { StatusBar } from '@plovista/platform/statusBar';
import { createContext, type Dispatch, type ReactNode, useContext, useReducer } from 'react';
import type { Styles } from './styles';

/** Replaces a whole entry of the theme. */
export interface ThemeMessage {
  type: 'set_config';
  name: keyof Styles;
  value: unknown;
}

const StateContext = createContext<Styles | null>(null);
const DispatchContext = createContext<Dispatch<ThemeMessage> | null>(null);

function reducer(state: Styles, message: ThemeMessage): Styles {
  if (message.type !== 'set_config') throw new Error(`Unhandled action type: ${message.type}`);
  return { ...state, [message.name]: message.value };
}

/** Gives the kit's components their theme, and the phone's status bar its colours. */
export function PvThemeProvider({ styles, children }: { styles: Styles; children?: ReactNode }) {
  const [state, dispatch] = useReducer(reducer, styles, (initial) => ({ ...initial }));
  const statusBarColor = useOption('statusBarColor');
  const toolbarColor = useOption('toolbar_color', '#FFFFFF');
  const isLight = useOption('is_status_bar_light') === true;
  return (
    <StateContext value={state}>
      <DispatchContext value={dispatch}>
        <StatusBar
          backgroundColor={statusBarColor || toolbarColor}
          barStyle={isLight ? 'dark-content' : 'light-content'}
        />
        {children}
      </DispatchContext>
    </StateContext>
  );
}

export function usePvThemeState(): Styles {
  const state = useContext(StateContext);
  if (!state) throw new Error('usePvThemeState must be used within a PvThemeProvider');
  return state;
}

export function usePvThemeDispatch(): Dispatch<ThemeMessage> {
  const dispatch = useContext(DispatchContext);
  if (!dispatch) throw new Error('usePvThemeDispatch must be used within a PvThemeProvider');
  return dispatch;
}
