import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useProgressSettings } from './settings';

export function ProgressCard({ children }: { children: ReactNode }) {
  const { ContainerStyle } = useProgressSettings();
  return <View style={[styles.card, ContainerStyle]}>{children}</View>;
}

interface ProgressTrackProps {
  percent: number;
  /** What screen readers say in place of the percentage. */
  label: string;
  fillStyle?: StyleProp<ViewStyle>;
}

export function ProgressTrack({ percent, label, fillStyle }: ProgressTrackProps) {
  const { progressBarBackgroundStyle, progressBarFillStyle } = useProgressSettings();
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.min(Math.round(percent), 100)}
      style={[styles.track, progressBarBackgroundStyle]}
    >
      <View style={[styles.fill, progressBarFillStyle, { width: `${percent}%` }, fillStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, paddingHorizontal: 14, paddingVertical: 12, backgroundColor: '#FFFFFF' },
  track: { flexGrow: 1, height: 12, overflow: 'hidden', borderRadius: 6, backgroundColor: '#E9EDF1' },
  fill: { height: '100%', borderRadius: 6, backgroundColor: '#007AFF' },
});
