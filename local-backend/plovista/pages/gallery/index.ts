import { demoBlock, link, openPage, screen } from '../../build';
import type { Page } from '../../page';
import { bag, emptyBag, filters, menu, nothingFound } from './choices';
import { cards, content } from './content';
import { countdowns } from './countdowns';
import { fields, joinForm } from './forms';
import { kitAccount } from './kit/account';
import { kitBag } from './kit/bag';
import { kitBlocks } from './kit/blocks';
import { kitCards, kitSheet } from './kit/cards';
import { kitControls } from './kit/controls';
import { kitLists } from './kit/lists';
import { kitMenu } from './kit/menu';
import { kitPost, kitPosts } from './kit/posts';
import { kitProductPage, kitZoom } from './kit/productPage';
import { kitProducts } from './kit/products';
import { kitPages, kitWholePages } from './kit/wholePages';
import { platformKit } from './platformKit';
import { productParts } from './productParts';
import { products } from './products';
import { retailerKit } from './retailerKit';
import { reviews } from './reviews';
import { rows } from './rows';
import { structure, wholePages } from './structure';

/** A page around one of the demo's gallery blocks. */
const page =
  (title: string, name: string): Page =>
  () => ({
    title,
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [demoBlock(`gallery-${name}`)],
  });

/** Pages on which each control of the kits is seen in its states. */
export const gallery: Record<string, Page> = {
  'gallery-texts': page('Texts', 'texts'),
  'gallery-buttons': page('Buttons and badges', 'buttons'),
  'gallery-fields': page('Fields and dialogs', 'fields'),
  'gallery-platform-kit': platformKit,
  'gallery-kit-controls': kitControls,
  'gallery-kit-cards': kitCards,
  'gallery-kit-sheet': kitSheet,
  'gallery-kit-blocks': kitBlocks,
  'gallery-kit-menu': kitMenu,
  'gallery-kit-pages': kitPages,
  ...kitWholePages,
  'gallery-kit-bag': kitBag,
  'gallery-kit-account': kitAccount,
  'gallery-kit-lists': kitLists,
  'gallery-kit-posts': kitPosts,
  'gallery-kit-post': kitPost,
  'gallery-kit-products': kitProducts,
  'gallery-kit-product': kitProductPage,
  'gallery-kit-zoom': kitZoom,
  'gallery-retailer-kit': retailerKit,
  'gallery-addresses': page('Addresses', 'addresses'),
  'gallery-rows': rows,
  'gallery-content': content,
  'gallery-cards': cards,
  'gallery-products': products,
  'gallery-product-parts': productParts,
  'gallery-reviews': reviews,
  'gallery-countdowns': countdowns,
  'gallery-structure': structure,
  ...wholePages,
  'gallery-form-fields': fields,
  'gallery-form': joinForm,
  'gallery-form-buttons': page('Buttons of forms', 'form-buttons'),
  'gallery-code-cards': page('One-time codes', 'code-cards'),
  'gallery-selection': page('Choices', 'selection'),
  'gallery-offers': page('Offers and options', 'offers'),
  'gallery-filters': filters,
  'gallery-menu': menu,
  'gallery-bag': bag,
  'gallery-empty-bag': emptyBag,
  'gallery-nothing-found': nothingFound,
};

/** The lines that lead to them. */
export const galleryLinks = [
  link('Texts', openPage('gallery-texts')),
  link('Buttons and badges', openPage('gallery-buttons')),
  link('Fields and dialogs', openPage('gallery-fields')),
  link('The platform’s kit', openPage('gallery-platform-kit')),
  link('Its fields and small controls', openPage('gallery-kit-controls')),
  link('Its cards, notices and swipers', openPage('gallery-kit-cards')),
  link('Its sheet', openPage('gallery-kit-sheet')),
  link('Its blocks for pages', openPage('gallery-kit-blocks')),
  link('Its menu and web pages', openPage('gallery-kit-menu')),
  link('Its whole pages', openPage('gallery-kit-pages')),
  link('Its parts of a bag', openPage('gallery-kit-bag')),
  link('Its orders and addresses', openPage('gallery-kit-account')),
  link('Its ways to sort and filter', openPage('gallery-kit-lists')),
  link('Its articles', openPage('gallery-kit-posts')),
  link('Its cards of products', openPage('gallery-kit-products')),
  link('Its product page', openPage('gallery-kit-product')),
  link('Halvorn’s own', openPage('gallery-retailer-kit')),
  link('What makes a shirt', openPage('garment-story')),
  link('What others say of it', openPage('garment-reviews')),
  link('Addresses', openPage('gallery-addresses')),
  link('Rows and cards', openPage('gallery-rows')),
  link('Texts, pictures and lines', openPage('gallery-content')),
  link('Cards', openPage('gallery-cards')),
  link('Products in a list', openPage('gallery-products')),
  link('Parts of a product’s page', openPage('gallery-product-parts')),
  link('Reviews', openPage('gallery-reviews')),
  link('Countdowns', openPage('gallery-countdowns')),
  link('What holds other blocks', openPage('gallery-structure')),
  link('Fields of forms', openPage('gallery-form-fields')),
  link('Buttons of forms', openPage('gallery-form-buttons')),
  link('A form to fill in', openPage('gallery-form')),
  link('One-time codes', openPage('gallery-code-cards')),
  link('Choices', openPage('gallery-selection')),
  link('Offers and options', openPage('gallery-offers')),
  link('Filters and quantities', openPage('gallery-filters')),
  link('A menu with levels', openPage('gallery-menu')),
  link('A bag', openPage('gallery-bag')),
  link('An empty bag', openPage('gallery-empty-bag')),
  link('Nothing found', openPage('gallery-nothing-found')),
];
