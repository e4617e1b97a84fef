import { Platform } from 'react-native';
import { createBuiltIns } from './builtIns';
import { createParse } from './createParse';

export const parse = createParse(createBuiltIns(Platform.OS));
