import { ink } from '../../icons/lineIcons';
import { svgIcon } from '../../icons/svgIcon';

export const PlayIcon = svgIcon(12.5, 12.5, [[ink, 'M1.5 0 12 6.25 1.5 12.5Z']]);
export const PauseIcon = svgIcon(18, 18, [[ink, 'M4 2.5H7.5V15.5H4ZM10.5 2.5H14V15.5H10.5Z']]);
