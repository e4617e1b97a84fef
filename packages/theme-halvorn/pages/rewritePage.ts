import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { dateBag } from '../bag/dateBag';
import { isStaging } from '../retailer/environment';
import { block, stickyHeader } from './pageParts';

const fitProfiles = () => block('halvorn/sizora-api', {}, 'hvn-fit-profiles');

const contactHeader = () =>
  block(
    'halvorn/header',
    {
      plovistaAction: {
        action: 'OPEN_INAPP_PAGE',
        pageId: 'Z29QRa3Sx6',
        params: { pageData: '{{appStorageState.user}}' },
      },
    },
    'hvn-contact-header',
  );

const belowStatusBar = { insideSafeAreaView: true, enableSafeAreaTopInset: true };

type Rewrite = (page: InAppPageRecord) => InAppPageRecord;

const home: Rewrite = (page) => {
  const { blocks, stickyFooter, attributes } = page;
  // The backend tells of a failure so, which must not pass for a page.
  if (!blocks) return page;
  return {
    ...page,
    attributes: { ...attributes, ...belowStatusBar },
    blocks: [block('halvorn/pincode', {}, 'hvn-pincode'), ...blocks, fitProfiles()],
    stickyFooter: { ...stickyFooter, blocks: [...(stickyFooter?.blocks ?? []), fitProfiles()] },
  };
};

/** The page has a bar of the theme in place of the app's own header. */
const under =
  (header: () => BlockRecord, more = {}): Rewrite =>
  (page) => ({
    ...page,
    attributes: { ...page.attributes, headerShown: false, ...more },
    stickyHeader: { blocks: [...(page.stickyHeader?.blocks ?? []), header()] },
  });

const rewrites: Record<string, Rewrite> = {
  'tab-menu': under(contactHeader, belowStatusBar),
  alterationsexchangesrefunds: under(stickyHeader, belowStatusBar),
};
const live: Record<string, Rewrite> = { ...rewrites, aRryZlhDJX: home };
const staging: Record<string, Rewrite> = { ...rewrites, home, shoppage: under(contactHeader) };

/** Adds the theme's own parts to pages that are made on the backend. */
export function rewritePage(page: InAppPageRecord, { pageId }: { pageId: string }): InAppPageRecord {
  dateBag();
  const table = isStaging() ? staging : live;
  const rewrite = Object.hasOwn(table, pageId) ? table[pageId] : undefined;
  return rewrite ? rewrite(page) : { ...page };
}
