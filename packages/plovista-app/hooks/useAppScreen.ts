import type { ActionRecord } from '@plovista/core/types';
import { useNavigationState } from '@react-navigation/native';

interface ScreenParams {
  action?: ActionRecord;
  title?: string;
}

const nameOf = ({ name, params }: { name: string; params?: ScreenParams }): string | undefined => {
  if (name === 'Home') return 'Home';
  const title = params?.action?.params?.title;
  return title ? String(title) : params?.title;
};

/** How the screens of the current navigator are called, from the first to the one on top. */
export function useAppScreen(): { screenNames: string[] } {
  const routes = useNavigationState((state) => state?.routes ?? []);
  return {
    screenNames: routes
      .map((route) => nameOf(route as Parameters<typeof nameOf>[0]))
      .filter((name) => name !== undefined),
  };
}
