import { handleAction } from '@plovista/app/actions/handleAction';
import type { ActionRecord } from '@plovista/core/types';
import { NavigationAction } from '../../actions/navigation/NavigationAction';

type Builders = typeof NavigationAction;

type Openers = { [Name in keyof Builders]: (...target: Parameters<Builders[Name]>) => Promise<unknown> };

/** One builder builds nothing, and then there is nothing to do. */
const opening =
  (build: (...target: never[]) => unknown) =>
  async (...target: never[]): Promise<unknown> => {
    const action = build(...target) as ActionRecord | undefined;
    return action && handleAction(action);
  };

const openers = Object.fromEntries(
  Object.entries(NavigationAction).map(([name, build]) => [name, opening(build)]),
) as Openers;

/** The ways to the shop's screens. */
export const useNavigationActions = (): Openers => openers;
