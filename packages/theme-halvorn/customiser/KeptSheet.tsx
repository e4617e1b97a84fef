import { createValue } from '@plovista/core/state/createValue';
import { takeBrowserBack } from '@plovista/platform/browserBack';
import { useBackHandler } from '@plovista/platform/useBackHandler';
import { InModal, type ModalWindow } from '@plovista/ui/modal/InModal';
import { OverModals } from '@plovista/ui/modal/OverModals';
import omit from 'lodash/omit';
import {
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useId,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

interface KeptSheetProps {
  isVisible: boolean;
  /** The phone's own way back. */
  onBack: () => void;
  /** What screen readers call it. */
  label: string;
  children: ReactNode;
}

/** With the modal that a sheet was opened in, which would hide it if it were drawn elsewhere. */
const sheets = createValue<Record<string, KeptSheetProps & { modal?: ModalWindow }>>({});

/**
 * Covers the app, or the modal that it is opened in, as another modal would, but its content lives on while it is closed:
 * from the first time that it is open until its page has gone. `KeptSheets` draws it.
 */
export function KeptSheet(props: KeptSheetProps): null {
  const id = useId();
  const modal = useContext(InModal);
  const [isNeeded, setNeeded] = useState(false);
  if (props.isVisible && !isNeeded) setNeeded(true);
  useEffect(() => {
    if (isNeeded) sheets.set((others) => ({ ...others, [id]: { ...props, modal } }));
  }, [isNeeded, id, props, modal]);
  useEffect(() => () => sheets.set((all) => omit(all, id)), [id]);
  return null;
}

function takeModalBack(modal: ModalWindow | undefined, onBack: () => void): () => void {
  if (!modal) return () => undefined;
  modal.onBack = onBack;
  return () => {
    modal.onBack = undefined;
  };
}

/** Hears of the phone's way back, and of a browser's, while it is there. */
function BackTaker({ onBack }: Pick<KeptSheetProps, 'onBack'>): null {
  const modal = useContext(InModal);
  const goBack = useEffectEvent(onBack);
  useBackHandler(() => {
    onBack();
    return true;
  });
  useEffect(() => takeBrowserBack(() => goBack()), []);
  useEffect(() => takeModalBack(modal, () => goBack()), [modal]);
  return null;
}

function Sheet({ isVisible, onBack, label, children }: KeptSheetProps) {
  const { top, bottom } = useSafeAreaInsets();
  const frame = { paddingTop: top, paddingBottom: bottom };
  return (
    <View
      role="dialog"
      aria-label={label}
      aria-modal={isVisible}
      style={[styles.sheet, frame, !isVisible && styles.closed]}
    >
      {isVisible && <BackTaker onBack={onBack} />}
      {children}
    </View>
  );
}

/** Those that were opened in the modal that this is drawn in, or in none. */
function Sheets() {
  const here = useContext(InModal);
  return Object.entries(sheets.useValue())
    .filter(([, { modal }]) => modal === here)
    .map(([id, { modal, ...sheet }]) => <Sheet key={id} {...sheet} />);
}

/** Draws kept sheets above all that is in it, and above what each modal shows. */
export function KeptSheets({ children }: PropsWithChildren) {
  const others = useContext(OverModals);
  const over = (
    <>
      <Sheets />
      {others}
    </>
  );
  return (
    <OverModals value={over}>
      {children}
      <Sheets />
    </OverModals>
  );
}

export const withKeptSheets = (App: ComponentType) =>
  function AppWithSheets() {
    return (
      <KeptSheets>
        <App />
      </KeptSheets>
    );
  };

const styles = StyleSheet.create({
  sheet: { ...StyleSheet.absoluteFill, backgroundColor: HvnStyleTokens.color.white },
  closed: { display: 'none' },
});
