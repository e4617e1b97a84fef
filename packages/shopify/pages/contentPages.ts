import { appSettings } from '@plovista/core/appSettings';
import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { shopifySource } from '../data/requests/shopifySource';
import { fillScreen } from './fillScreen';
import { ToolBarIcons } from './toolBarIcons';

const toolBarItems = [ToolBarIcons.SEARCH, ToolBarIcons.WISHLIST, ToolBarIcons.CART];

/** The items of a list, by what its page was opened with. */
const items = (methodName: string, path: string) =>
  shopifySource(methodName, path, { attributes: { params: '{{currentAction.params}}' } });

const article = 'blockItem.node';
const picture = `lodash.get(${article}, 'image.src', null)`;
const author = `lodash.get(${article}, 'author.name')`;
const date = `momentJS(${article}.publishedAt,'MMM Do YY')`;

const postTitleList: InAppPageRecord = {
  title: 'Blog Posts Category',
  toolBarItems,
  blocks: [
    {
      name: 'plovista/actionbar',
      clientId: 'blogs',
      attributes: {
        dataSource: items('posts', 'data.data.blogs.edges'),
        title: '{{blockItem.node.title}}',
        plovistaAction: {
          action: 'OPEN_BLOG_LIST',
          params: { id: '{{blockItem.node.id}}', title: '{{blockItem.node.title}}' },
        },
      },
    },
  ],
};

const postList: InAppPageRecord = {
  title: 'Blog Posts',
  toolBarItems,
  blocks: [
    {
      name: 'plovista/card',
      clientId: 'articles',
      attributes: {
        dataSource: items('post', 'data.data.blog.articles.edges'),
        __plovistaAttributes: {
          errorViewAttribute: { message: 'Something went wrong' },
          emptyViewAttribute: { message: 'There are no articles here' },
        },
        id: `{{${article}.id}}`,
        containerStyle: { flex: 1 },
        title: `{{${article}.title}}`,
        featureImg: `{{${picture}}}`,
        excerpt: `{{lodash.get(${article}, 'excerptHtml', null)}}`,
        stripTagsExcerpt: true,
        meta: `{{[{iconName:'user',title:${author}},{iconName:'clock',title:${date}}]}}`,
        contentHtml: `{{${article}.contentHtml}}`,
        plovistaAction: { action: 'OPEN_POST_DETAIL_PAGE', params: { pageData: '{{blockItem}}' } },
      },
    },
  ],
};

const line = (text: string, look: UnknownRecord) => ({
  name: 'plovista/heading',
  attributes: { alignment: 'auto', bgColor: '#FFFFFF', paddingLeft: 12, paddingRight: 12, text, ...look },
});

const postDetail: InAppPageRecord = {
  title: ' ',
  attributes: {
    backgroundColor: '#FFFFFF',
    ...fillScreen(),
  },
  toolBarItems,
  blocks: [
    {
      name: 'plovista/image',
      attributes: {
        uri: `{{${picture}}}`,
        aspectRatio: '1.5',
        resizeMode: 'cover',
        __display: `{{Boolean(${picture})}}`,
      },
    },
    line(`{{${article}.title}}`, { fontSize: 24, bold: true, paddingTop: 20 }),
    line(`{{${author}}} · {{${date}}}`, { fontSize: 13, color: '#4F4F4F', paddingTop: 6, paddingBottom: 12 }),
    {
      name: 'plovista/expandable-text-block',
      clientId: 'widget-description',
      attributes: {
        content: `{{${article}.contentHtml}}`,
        accessButton: false,
        expanded: true,
        expandable: false,
      },
    },
  ],
};

const body = 'blockData.data.data.page.body';
const address = '{{blockData.data.data.page.onlineStoreUrl}}?from_mobile_app=1';
const css = appSettings.getOption('shopify_product_description_css', '');
const viewport = '<meta name="viewport" content="width=device-width, initial-scale=1.0">';

const pageDetail: InAppPageRecord = {
  title: ' ',
  attributes: {
    backgroundColor: '#FFFFFF',
    showLoadingTillData: true,
    renderType: 'normal',
    ...fillScreen(),
  },
  toolBarItems,
  dataSource: {
    source: 'shopify',
    attributes: { methodName: 'page', params: '{{currentAction.params}}' },
  },
  pageTypes: [
    {
      type: 'missing',
      pageSource: 'pageVariants',
      // One that has neither text nor a place on the web site is none to read.
      condition:
        "{{!lodash.get(blockData, 'data.data.page.body') && !lodash.get(blockData, 'data.data.page.onlineStoreUrl')}}",
    },
  ],
  pageVariants: {
    missing: { blocks: [{ name: 'plovista/in-app-page', attributes: { pageId: 'PageNotFound' } }] },
  },
  blocks: [
    {
      // The page has its text on the shop's web site only.
      name: 'plovista/webview',
      attributes: { url: address, source: { uri: address }, __display: `<%=isBlank(${body})%>` },
    },
    {
      name: 'plovista/webview',
      attributes: {
        url: '',
        source: { html: `${viewport}<style>body{font-family:sans-serif}${css}</style>{{${body}}}` },
        __display: `<%=!isBlank(${body})%>`,
      },
    },
  ],
};

/** What there is to read in the shop. */
export const contentPages: Record<string, InAppPageRecord> = {
  postTitleList,
  postList,
  postDetail,
  pageDetail,
};
