export {
  getPerformance,
  httpMetric,
  initializePerformance,
  newScreenTrace,
  startScreenTrace,
  trace,
} from '@react-native-firebase/perf';
