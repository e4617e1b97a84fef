export { NoticeBanner } from './NoticeBanner';
export { TextNotice } from './TextNotice';
