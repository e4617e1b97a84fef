import { verifyCode } from '@plovista/core/code/verifyCode';
import { functionStore } from '@plovista/core/functions/functionStore';
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-functions': { plovista_functions?: DeliveredFunction[] };
  }
}

interface DeliveredFunction {
  /** The point of a flow at which it runs. */
  type: string;
  code: string;
  signature?: string;
}

/** Functions that the platform delivers for points of the shop's flows. One that is not signed never runs. */
export const deliveredFunctions: PluginRecord<'plovista-functions'> = {
  id: 'plovista-functions',
  name: 'Plovista-functions',
  activate(entry) {
    toList(entry?.settings?.plovista_functions).forEach((given, index) => {
      const { type, code, signature } = given ?? {};
      const functionName = `plovista-function-${type}-${index}`;
      if (typeof code !== 'string' || !verifyCode(code, signature)) {
        logError(`${functionName} is not signed`);
        return;
      }
      functionStore.addFunction(functionName, code, signature);
      plovistaFunctions.registerPlovistaFnByName({ trigger: type, functionName });
    });
  },
};
