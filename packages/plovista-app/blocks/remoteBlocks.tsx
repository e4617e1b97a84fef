import { RemoteComponent } from '@plovista/core/remote/RemoteComponent';
import type { UnknownRecord } from '@plovista/core/types';
import type { BlockViewProps } from '../types';

interface RemoteAttributes {
  /** The address of the code bundle, and the signature of its text. */
  url?: string;
  signature?: string;
  /** What the bundle exports the component as. */
  componentName?: string;
}

/** A downloaded component that gets the properties the page gives it. */
export const RemoteBundleBlock = ({
  attributes: { url, signature, componentName = '', props },
}: BlockViewProps<RemoteAttributes & { props?: UnknownRecord }>) => (
  <RemoteComponent url={url} signature={signature} componentName={componentName} props={props} />
);

/** A downloaded component that acts as a block's view, with everything that such a view gets. */
export function RemoteBlock(props: BlockViewProps<RemoteAttributes>) {
  const { url, signature, componentName = 'Block' } = props.attributes;
  return (
    <RemoteComponent url={url} signature={signature} componentName={componentName} props={{ ...props }} />
  );
}
