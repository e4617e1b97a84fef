import { useFollowing } from '@plovista/core/state/useFollowing';
import { TickBox, type TickBoxProps } from './TickBox';

export interface CheckBoxProps extends TickBoxProps {
  /** Ticked when this or `checkedStatus` is true. */
  value?: boolean;
  checkedStatus?: boolean;
  onValueChange?: (isTicked: boolean) => void;
}

/** A yes or no, which shows a press at once and then follows its owner. */
export function CheckBox({ value = false, checkedStatus = false, onValueChange, ...look }: CheckBoxProps) {
  const [isTicked, setIsTicked] = useFollowing(checkedStatus || value);
  const press = () => {
    setIsTicked(!isTicked);
    onValueChange?.(!isTicked);
  };
  return <TickBox {...look} isTicked={isTicked} onPress={press} />;
}

export type ControlledCheckBoxProps = Omit<CheckBoxProps, 'checkedStatus' | 'boxStyle'>;

/** The same box for owners that decide what a press changes. */
export const ControlledCheckBox = ({ value = false, onValueChange, ...look }: ControlledCheckBoxProps) => (
  <TickBox {...look} isTicked={value} onPress={() => onValueChange?.(!value)} />
);
