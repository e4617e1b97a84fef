export { hitArea } from '../base/touchable/hitArea';
