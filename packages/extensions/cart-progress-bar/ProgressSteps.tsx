import { stripTags } from '@plovista/app/ui/stripTags';
import { entriesOf } from '@plovista/core/template/toList';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ProgressCard, ProgressTrack } from './ProgressCard';
import { useProgressSettings } from './settings';
import { useProgressBar } from './useProgressBar';

/** A way with steps: what the next one takes, and a checkpoint for each. */
export function ProgressSteps() {
  const settings = useProgressSettings();
  const { checkpoints, headerMessage, completedPercentage } = useProgressBar(entriesOf(settings.coupons));
  if (checkpoints.length === 0) return null;
  return (
    <ProgressCard>
      <ThemeText html>{headerMessage}</ThemeText>
      <View style={styles.way}>
        <ProgressTrack percent={completedPercentage} label={stripTags(headerMessage)} />
        <View style={styles.checkpoints}>
          <View />
          {checkpoints.map(({ status, title }, index) => (
            <Checkpoint key={index} isReached={status === 'completed'} title={title} />
          ))}
        </View>
      </View>
    </ProgressCard>
  );
}

function Checkpoint({ isReached, title }: { isReached: boolean; title: string }) {
  const settings = useProgressSettings();
  const { checkIconColor = 'green', checkIconColorDefault = '#ccc' } = settings;
  const ownStyle = isReached ? settings.checkpointTextCompletedStyle : settings.checkpointTextStyle;
  return (
    <View style={styles.checkpoint}>
      <Decagram color={isReached ? checkIconColor : checkIconColorDefault} isChecked={isReached} />
      <ThemeText size="sm" style={[styles.title, ownStyle]}>
        {title}
      </ThemeText>
    </View>
  );
}

const star = Array.from({ length: 20 }, (_, index) => {
  const radius = index % 2 ? 9 : 11.5;
  const angle = (index * Math.PI) / 10;
  return `${(12 + radius * Math.sin(angle)).toFixed(2)} ${(12 - radius * Math.cos(angle)).toFixed(2)}`;
}).join('L');

/** A star with ten points. */
const Decagram = ({ color, isChecked }: { color: string; isChecked: boolean }) => (
  <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
    <Path d={`M${star}Z`} fill={color} stroke={color} strokeLinejoin="round" />
    {isChecked && (
      <Path
        d="M7.5 12.3l3 3 6-6.3"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    )}
  </Svg>
);

const styles = StyleSheet.create({
  // The last checkpoint reaches beyond the bar.
  way: { gap: 10, marginEnd: 20 },
  checkpoints: { flexDirection: 'row', justifyContent: 'space-between' },
  // Its middle stands near the end of its part of the bar.
  checkpoint: { width: 75, flexShrink: 1, alignItems: 'center', gap: 4, start: 30 },
  title: { textAlign: 'center' },
});
