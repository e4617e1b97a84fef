import { appSettings, useOptionAsBoolean } from '@plovista/core/appSettings';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionConfigAsInt } from '@plovista/core/plugins/extensionSettings';
import { usePluginStore } from '@plovista/core/plugins/store';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord, BlockRecord, InAppPageRecord } from '@plovista/core/types';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType, type ReactElement, type ReactNode, useLayoutEffect } from 'react';
import { Platform, Pressable, View, type ViewStyle } from 'react-native';
import { HeaderIconButton } from '../header/HeaderIconButton';
import { ToolbarIconBar } from '../header/ToolbarIconBar';
import { type AnimatedHeader, type HeaderNavigation, useAnimatedHeader } from '../header/useAnimatedHeader';
import { useHeaderColors } from '../header/useHeaderColors';
import { PlovistaRemoteImage } from '../images/PlovistaRemoteImage';
import { useTranslate } from '../theme/translations';
import type { OnAction } from '../types';
import { BaseText } from '../ui/BaseText';
import { useToolBarIcons } from './useToolBarIcons';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'app-toolbar-logo-display': (isShown: boolean, about: { pageId: string }) => boolean;
    'disable-toolbar-logo-and-title-on-topbar': (isHidden: boolean) => boolean;
    'app-toolbar-right-extra-components': (
      components: HeaderExtra[],
      about: { handleAction: OnAction; pageId: string },
    ) => HeaderExtra[];
    'app-back-button-icon': (icon: CustomIcon | false) => CustomIcon | false;
    'app-menu-button-icon': (icon: CustomIcon | false) => CustomIcon | false;
  }
}

/** Left to itself, what stands at the end of a header lies over a long title. */
const besideTitle: Partial<StackNavigationOptions> = {
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { flexBasis: 'auto' },
};

export interface PageHeaderNavigation extends HeaderNavigation {
  canGoBack(): boolean;
}

export interface PageHeaderInput {
  inAppPage?: InAppPageRecord;
  updateTitle?: boolean;
  handleAction: OnAction;
  navigation?: PageHeaderNavigation;
  action?: ActionRecord;
  pageId: string;
  isModal?: boolean;
  fromTab?: boolean;
}

export function getTitle({
  inAppPage,
  action,
  pageStateTitle,
}: {
  inAppPage?: InAppPageRecord;
  action?: ActionRecord;
  pageStateTitle?: string;
}): string {
  return String(pageStateTitle || action?.params?.title || inAppPage?.title || '');
}

const isOff = (value: unknown) => value === false || value === 0 || value === '0' || value === '';

/** Where the app's logo takes the title's place. */
function logoPlacement(pageId: string, attributes: InAppPageRecord['attributes'] = {}) {
  const flag = appSettings.getOptionAsBoolean;
  const onThisPage = pageId === 'DrawerMenu' || flag('toolbar_logo_all_pages');
  const allowed = onThisPage && applyFilters('app-toolbar-logo-display', true, { pageId });
  return {
    showsLogo: (flag('show_app_title_image') && allowed) || Boolean(attributes.showToolbarLogo),
    isCentered: allowed && flag('centered_toolbar_logo'),
  };
}

/** Sets the header of the screen that a page shows on, and gives the page what a header that moves with it needs. */
export function usePageHeader(input: PageHeaderInput): AnimatedHeader {
  const { inAppPage, updateTitle, handleAction, navigation, action, pageId, isModal, fromTab } = input;
  const [icons] = useToolBarIcons({ inAppPage, pageId });
  const pageStateTitle = usePageState((state) => state.pageTitle);
  const headerImage = usePageState((state) => state.headerRemoteImage as string | undefined);
  const centersTitle = usePluginStore(
    (state) => state.plugins['app-settings']?.settings?.centeredToolbarTitle,
  );
  const { text: iconColor } = useHeaderColors();
  const translate = useTranslate();
  const title = translate(getTitle({ inAppPage, action, pageStateTitle }));

  useLayoutEffect(() => {
    const attributes = inAppPage?.attributes ?? {};
    if (!inAppPage || !updateTitle || !navigation || isOff(attributes.showTitle)) return;
    const { showsLogo, isCentered } = logoPlacement(pageId, attributes);
    const hidesTitle = applyFilters('disable-toolbar-logo-and-title-on-topbar', false);
    const headerTitle = showsLogo ? (
      <HeaderLogo name={headerImage} pageId={pageId} isCentered={isCentered} onAction={handleAction} />
    ) : (
      title.trim() !== '' && <HeaderTitle>{title}</HeaderTitle>
    );
    const headerShown = fromTab || pageId === 'home' ? false : attributes.headerShown;
    const headerTitleAlign = isCentered || centersTitle ? 'center' : 'left';
    navigation.setOptions({
      title,
      // Where the page says nothing, the screen keeps to what it is registered with.
      ...(headerShown !== undefined && { headerShown: Boolean(headerShown) }),
      headerTitleAlign,
      ...(headerTitleAlign === 'left' && besideTitle),
      headerTitle: () => (hidesTitle ? null : headerTitle),
      headerRight: () => <HeaderRight icons={icons} pageId={pageId} onAction={handleAction} />,
      ...headerLeft(navigation, attributes.backButtonIconName as string | undefined, iconColor, handleAction),
    });
  }, [
    inAppPage,
    updateTitle,
    navigation,
    pageId,
    title,
    headerImage,
    centersTitle,
    fromTab,
    icons,
    iconColor,
    handleAction,
  ]);

  return useAnimatedHeader({
    navigation,
    enabled: !isModal,
    headerAttributes: inAppPage?.attributes?.headerAttributes as object | undefined,
    pageId,
  });
}

/** Where type is large, a phone draws a long title smaller. A browser can only break it. */
const fitting =
  Platform.OS === 'web'
    ? { numberOfLines: 2 }
    : { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 };

function HeaderTitle({ children }: { children: string }) {
  return (
    <BaseText
      size="md"
      {...fitting}
      charactersPerScreenWidth={16}
      color={useHeaderColors().text}
      accessibilityRole="header"
    >
      {children}
    </BaseText>
  );
}

function HeaderLogo({
  name = 'APP_TITLE_IMAGE',
  pageId,
  isCentered,
  onAction,
}: {
  name?: string;
  pageId: string;
  isCentered: boolean;
  onAction: OnAction;
}) {
  const configuredHeight = useExtensionConfigAsInt('advanced-styles', 'custom_topbar_image_height', 50);
  const configuredWidth = useExtensionConfigAsInt('advanced-styles', 'custom_topbar_image_width', 100);
  const hidesWishlistHere = useOptionAsBoolean('hide_wishlist_on_topbar');
  const hidesWishlist = useOptionAsBoolean('hide_wishlist');
  const leadsHome = useOptionAsBoolean('go_back_to_home_when_click_on_logo');
  const height = Math.min(configuredHeight, Platform.OS === 'ios' ? 40 : 50);
  const width = hidesWishlistHere || hidesWishlist ? 150 : configuredWidth;
  const goesHome = leadsHome && pageId !== 'DrawerMenu';
  return (
    <Pressable
      disabled={!goesHome}
      onPress={() => onAction({ action: 'GO_TO_HOME' })}
      accessibilityRole={goesHome ? 'button' : 'image'}
      accessibilityLabel="Home"
      style={{ alignSelf: isCentered ? 'center' : 'flex-start' }}
    >
      <PlovistaRemoteImage name={name} resizeMode="contain" style={{ width, height }} />
    </Pressable>
  );
}

type HeaderExtra = ComponentType<{ pageId: string; handleAction: OnAction }>;

function HeaderRight({
  icons,
  pageId,
  onAction,
}: {
  icons: BlockRecord[];
  pageId: string;
  onAction: OnAction;
}) {
  const extra = useFilter('app-toolbar-right-extra-components', [], {
    handleAction: onAction,
    pageId,
  });
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      {extra.map((Extra, index) => (
        <Extra key={index} pageId={pageId} handleAction={onAction} />
      ))}
      <ToolbarIconBar blocks={icons} handleAction={onAction} />
    </View>
  );
}

/** An icon that a theme puts in the place of the back or the menu button. */
interface CustomIcon {
  svgXml?: string;
  svgIcon?: ReactElement;
  name?: string;
  iconContainerStyle?: ViewStyle;
  onPress?: () => void;
}

function headerLeft(
  navigation: PageHeaderNavigation,
  backButtonIconName: string | undefined,
  iconColor: string,
  onAction: OnAction,
): Partial<StackNavigationOptions> {
  const draw =
    (clientId: string, label: string, iconName: string | undefined, icon: CustomIcon, press: () => void) =>
    (): ReactNode => (
      <HeaderIconButton
        clientId={clientId}
        accessibilityLabel={label}
        attributes={{ iconName, iconColor, ...icon }}
        onPress={press}
      />
    );

  if (navigation.canGoBack()) {
    const custom = applyFilters('app-back-button-icon', false);
    if (!custom && !backButtonIconName) return { headerLeft: undefined };
    const goBack = () => void onAction({ action: 'GO_BACK' });
    const { name, ...icon } = backButtonIconName ? {} : custom || {};
    return { headerLeft: draw('back-button', 'Back', backButtonIconName ?? name, icon, goBack) };
  }

  if (appSettings.getExtensionOptionAsBoolean('app-settings', 'hide_menu_button', false)) {
    return { headerLeft: () => null };
  }
  const { name = 'menu', onPress, ...icon } = applyFilters('app-menu-button-icon', false) || {};
  const toggle = () => void onAction({ action: 'TOGGLE_DRAWER' });
  return { headerLeft: draw('home-drawer-button', 'Menu', name, icon, onPress ?? toggle) };
}
