export { View as Layout } from 'react-native';
