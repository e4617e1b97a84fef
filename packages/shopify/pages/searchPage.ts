import type { InAppPageRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { shopifySource } from '../data/requests/shopifySource';
import { fillScreen } from './fillScreen';

/** Suggests products for the page variable `searchKey`, which a search bar writes. */
export const searchPage: InAppPageRecord = {
  title: 'Search',
  attributes: {
    ...fillScreen(styles.color.light),
  },
  blocks: [
    {
      name: 'plovista/SearchBar',
      clientId: 'search-bar',
      attributes: {
        label: 'Search Product',
        topBarView: false,
        debounceInterval: 500,
        name: 'searchKey',
        plovistaAction: {
          action: 'LIST_PRODUCT',
          params: { showSearch: true, replacePage: true, title: 'Result' },
        },
      },
    },
    {
      name: 'plovista/actionbar',
      clientId: 'search-suggestions',
      dependencies: { pageState: ['searchKey'] },
      attributes: {
        dataSource: shopifySource('searchProduct', 'data.data.products.edges', {
          responseType: 'replace',
          dependencies: { pageState: ['searchKey'] },
          paramsValidations: { required: true, type: 'string' },
          attributes: { params: '{{pageState.searchKey}}' },
        }),
        title: '{{blockItem.node.title}}',
        featureImg: '{{blockItem.node.images.edges[0].node.url}}',
        imageResize: 'contain',
        rightIcon: 'arrow-up-right',
        __plovistaAttributes: { emptyViewAttribute: { showEmptyView: false } },
        plovistaAction: { action: 'OPEN_PRODUCT', productId: '{{blockItem.node.id}}' },
      },
    },
  ],
};
