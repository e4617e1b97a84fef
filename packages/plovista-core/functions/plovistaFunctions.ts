import { compileCode } from '../code/compileCode';
import { addFilterByName, applyFilters } from '../hooks/bus';
import type { FilterCallback, FilterName, Filters } from '../hooks/points';
import type { SignedCode } from '../types';
import { functionStore, type PlatformFunction } from './functionStore';

export interface FunctionRegistration<Trigger = FilterName, Fn = PlatformFunction> {
  /** The point of a flow at which the function may change the value. */
  trigger: Trigger;
  /** The name under which the function store holds it; not needed with `fn`. */
  functionName?: string;
  namespace?: string;
  fn?: Fn;
}

async function functionRunner({
  args,
  functionDefinition,
}: {
  args: unknown[];
  functionDefinition: PlatformFunction | SignedCode;
}): Promise<unknown> {
  try {
    const run =
      typeof functionDefinition === 'function'
        ? functionDefinition
        : compileCode(functionDefinition, ['input', 'dependencies']);
    if (!run) throw new Error('The text is not signed or does not parse');
    return await run(...args);
  } catch (error) {
    console.error('functionRunner error', error);
    throw error;
  }
}

async function runFunctionWithArgs({
  functionName = '',
  args,
  fn,
}: {
  functionName?: string;
  args: unknown[];
  fn?: PlatformFunction;
}): Promise<unknown> {
  const functionDefinition = fn ?? functionStore.getFunction(functionName);
  if (!functionDefinition) throw new Error(`Function ${functionName} not found`);
  return functionRunner({ args, functionDefinition });
}

/**
 * Functions that plug-ins and themes add at fixed points of the flows. Those of one trigger do not wait for each
 * other: a function may get its input while it is still pending, and awaits it before reading it.
 */
export const plovistaFunctions = {
  registerPlovistaFn<Name extends FilterName>(
    registration: FunctionRegistration<Name, FilterCallback<Name>>,
  ): void {
    plovistaFunctions.registerPlovistaFnByName(registration);
  },

  /** Keeps the function in the store, where others find it by its name, and has it run at the trigger. */
  registerStoredFn<Name extends FilterName>(
    trigger: Name,
    functionName: string,
    fn: FilterCallback<Name>,
  ): void {
    functionStore.addFunction(functionName, fn);
    plovistaFunctions.registerPlovistaFnByName({ trigger, functionName });
  },

  /** For triggers that a setting names. */
  registerPlovistaFnByName({ trigger, functionName, namespace, fn }: FunctionRegistration<string>): void {
    const run = async (value: unknown, dependencies: unknown) => {
      try {
        return await runFunctionWithArgs({ functionName, args: [value, dependencies], fn });
      } catch (error) {
        console.error('fn-errorrrr', error);
        return value;
      }
    };
    addFilterByName(trigger, `${trigger}-${functionName ?? namespace}`, run);
  },

  async runPlovistaFunction<Name extends FilterName>(
    trigger: Name,
    ...given: Parameters<Filters[Name]>
  ): Promise<Awaited<ReturnType<Filters[Name]>>> {
    return await applyFilters(trigger, ...given);
  },

  runFunctionWithArgs,
  functionRunner,
};
