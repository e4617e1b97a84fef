export { hitArea } from '@plovista/uikit/touchable/hitArea';
