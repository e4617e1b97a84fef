import type { BlockViewProps } from '@plovista/app/types';
import type { UnknownRecord } from '@plovista/core/types';
import type { LayoutProps } from '@plovista/ui/layout/Layout';
import type { FlatListProps } from 'react-native';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import type { FilterSelection } from '../../data/fields/filters';

/** What both kinds of list know. */
type ListLook = Pick<
  FlatListProps<ProductEdge>,
  | 'style'
  | 'contentContainerStyle'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
  | 'ListHeaderComponent'
  | 'onScroll'
>;

export interface ProductListProps extends Partial<Pick<BlockViewProps, 'BlockItemRender' | 'onAction'>> {
  collectionQuery?: { id?: string; handle?: string };
  search?: { query?: string };
  productIds?: string[];
  /** Lists what goes with this product. */
  productRecommendationId?: string;
  appliedFilters?: FilterSelection | null;
  appliedSort?: unknown;
  /** How many come at a time. */
  limit?: number;
  /** Where the list stands, for reports. */
  surface?: string;
  referrer?: { name?: string; type?: string; title?: string };
  /** More parameters of the request, which win over the others. */
  additionalQueryParams?: UnknownRecord;
  /** Chooses or changes what is shown of the loaded products. */
  beforeProductRender?: (products: ProductEdge[]) => ProductEdge[];
  loadingComponent?: LayoutProps['loadingComponent'];
  loadingLayout?: string;
  layoutProps?: LayoutProps;
  /** One strip to scroll sideways in place of two columns. */
  horizontal?: boolean;
  disablePagination?: boolean;
  /** For a list that stands within a page that scrolls. */
  useFlatlist?: boolean;
  flashListProps?: ListLook & Pick<FlatListProps<ProductEdge>, 'maintainVisibleContentPosition'>;
  itemsDisabled?: boolean;
  /** The block type of the cards. */
  customProductGridBlock?: string;
  /** Laid over the attributes of each card. */
  blockAttributes?: UnknownRecord;
  numColumns?: number;
  hideWhenEmpty?: boolean;
}
