/*
 * Shows the size chart's page in a `ModalWebview`, mapping its own prop names onto that sheet's.
 */
import { ModalWebview } from './ModalWebview';

interface SizeChartModalProps {
  visible: boolean;
  onClose: () => void;
  url: string;
}

export const SizeChartModal = ({ visible, onClose, url }: SizeChartModalProps) => (
  <ModalWebview visible={visible} close={onClose} uri={url} />
);
