import type { BlockTable } from '@plovista/core/types';
import { SizeGuideTable } from './guide/SizeChart';
import { SizeGuideBlock } from './guide/SizeGuide';
import { SizeApi } from './x';
