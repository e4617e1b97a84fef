import { articleMethods } from './articles';
import { metaObjects } from './metaObjects';
import { shopMethods } from './shop';

export const contentMethods = { ...articleMethods, metaObjects, ...shopMethods };
