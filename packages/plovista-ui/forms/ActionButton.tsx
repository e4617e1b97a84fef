import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord } from '@plovista/core/types';
import { useRef, useState } from 'react';
import type { ButtonProps } from '../base/button/ButtonView';
import { styles } from '../base/theme/styles';
import { runButtonAction } from './runButtonAction';
import { UiKitButton } from './UiKitButton';

type Look = Pick<
  ButtonProps,
  'small' | 'baseSize' | 'block' | 'link' | 'outline' | 'status' | 'fontColor' | 'wholeContainerStyle'
>;

export interface ActionButtonAttributes extends Look {
  plovistaAction?: ActionRecord;
  content?: string;
  /** Says `successMessage` once the action is done. */
  showMessage?: boolean;
  successMessage?: string;
  /** Whether the page's state can start and stop the spinner, by the flag `loadingKey`. */
  loadingRequired?: boolean;
  loadingKey?: string;
  /** Stands after the text. */
  iconName?: string;
  iconSize?: number;
  iconColor?: string;
  __plovistaCustomStyles?: ButtonProps['__plovistaCustomStyles'];
}

export interface ActionButtonProps
  extends Pick<BlockViewProps<ActionButtonAttributes>, 'attributes' | 'onAction' | 'clientId'> {
  pageState?: unknown;
  data?: unknown;
  t?: unknown;
}

/** The button of page descriptions: it runs its action, and spins until that is done. */
export function ActionButton({ attributes, onAction, clientId, pageState, data, t }: ActionButtonProps) {
  const { plovistaAction, loadingRequired = true, loadingKey = 'loadingButton' } = attributes;
  const { iconName, iconSize = styles.font.size.lg, iconColor = styles.color.white } = attributes;
  const [isLoading, setIsLoading] = useState(false);
  const isRunning = useRef(false);

  const flag = usePageState((state) => (loadingRequired ? state[loadingKey] : undefined));
  const [seenFlag, setSeenFlag] = useState<unknown>();
  if (flag !== seenFlag) {
    setSeenFlag(flag);
    if (typeof flag === 'boolean') setIsLoading(flag);
  }

  const press = async () => {
    // The flag alone doesn't lock the button: nobody may ever clear it.
    if (!plovistaAction || !onAction || isRunning.current) return;
    isRunning.current = true;
    setIsLoading(true);
    const { showMessage, successMessage } = attributes;
    const extraParams = { pageState, data };
    await runButtonAction({ plovistaAction, onAction, extraParams, t, showMessage, successMessage });
    isRunning.current = false;
    setIsLoading(false);
  };
  return (
    <UiKitButton
      small={attributes.small}
      baseSize={attributes.baseSize}
      block={attributes.block}
      link={attributes.link}
      outline={attributes.outline}
      status={attributes.status}
      fontColor={attributes.fontColor}
      wholeContainerStyle={attributes.wholeContainerStyle}
      __plovistaCustomStyles={attributes.__plovistaCustomStyles}
      loading={isLoading}
      onPress={press}
      testId={clientId}
      accessoryRight={() => <Icon name={iconName} size={iconSize} color={iconColor} />}
    >
      {attributes.content}
    </UiKitButton>
  );
}
