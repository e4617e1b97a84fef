/*
 * Turns the stops of a StepSlider into entries of a list of layouts and reports the chosen one,
 * also once on mount.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { StepSlider } from './StepSlider';

export interface LayoutSliderProps<L> {
  layoutConfig?: L[];
  onLayoutConfigChange?: (layout: L) => void;
  minimumValue?: number;
  maximumValue?: number;
}

/** Chooses one of several layouts by its position on a slider. */
export function LayoutSlider<L>({
  layoutConfig = [],
  onLayoutConfigChange,
  minimumValue = 1,
  maximumValue = layoutConfig.length,
}: LayoutSliderProps<L>) {
  const [position, setPosition] = useState(1);
  // Reads the latest list and callback without making them dependencies, so a parent that passes
  // new ones on each render causes no new report.
  const report = useEffectEvent((chosen: number) => {
    // Positions count from one: position 3 is layoutConfig[2]. A position without an entry, as in
    // an empty list, is not reported.
    const layout = layoutConfig[chosen - 1];
    if (layout) onLayoutConfigChange?.(layout);
  });
  useEffect(() => report(position), [position]);
  return (
    <View style={{ alignItems: 'center' }}>
      <StepSlider
        activeColor="#C78B9E"
        minimumValue={minimumValue}
        maximumValue={maximumValue}
        step={1}
        onSlidingComplete={setPosition}
        accessibilityLabel="Layout"
      />
    </View>
  );
}
