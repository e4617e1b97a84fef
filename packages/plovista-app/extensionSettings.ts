import type { Flag } from '@plovista/core/plugins/extensionSettings';
import type { UnknownRecord } from '@plovista/core/types';
import type { BlockSwitch } from './images/PlovistaImage';
import type { Replacement } from './images/PlovistaRemoteImage';
import type { LoadingBranding } from './screens/Page';

/** How pages and the screens around them behave. */
interface AppSettings {
  hide_drawer_menu?: boolean;
  disable_drawer_gesture?: boolean;
  drawer_open_from_right?: boolean;
  centeredToolbarTitle?: boolean;
  /** Put the block of that name into each page that lacks it. */
  enable_top_bar_handler?: boolean;
  enable_bottom_bar_handler?: boolean;
  enable_header_icon_handler?: boolean;
  /** Draw images without the phone's cache, all or those of some blocks. */
  global_disable_fast_image?: boolean;
  block_specific_fast_image?: BlockSwitch[];
  /** Says on each image whether it comes from the cache. */
  image_switcher_debug_mode?: boolean;
  disable_webview_hardaware_accelaration?: boolean;
  /** Takes the app's own pages, whatever the platform's editor has. */
  disable_dashboard_templates?: boolean;
  /** In lengths of the list. */
  'flatlist-scroll-end-reached-threshold'?: string;
}

/** Colours and fonts of the app. */
interface Branding {
  /** For the light scheme, each under its name. */
  [color: `color_${string}`]: string | Record<string, string>;
  darkColors?: UnknownRecord;
  /** Lets the app follow the phone's light or dark scheme. */
  isSystemThemeSwitchEnabled?: boolean;
  /** Shows a wheel where content loads, in place of its outlines. */
  defaultLoadingStyle?: Flag;
  pageLoadingBlockProps?: LoadingBranding;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'app-settings': AppSettings;
    'app-branding': Branding;
    /** Images that take the place of the app's own. */
    'plovista-files': { images?: Replacement[] };
    'plovista-performance': {
      /** Draws a page's content once its screen has moved in. */
      enable_blockscreen_is_mount_check?: boolean;
      enable_block_list_flatlist_perf_props?: boolean;
    };
  }
}

declare module '@plovista/core/appSettings/BuildSettings' {
  interface BuildSettings {
    'app-settings': {
      app_force_login?: boolean;
      enable_onboarding_screen?: boolean;
      enable_custom_splash?: boolean;
      hide_menu_button?: boolean;
    };
    'app-branding': { font_family_group?: { custom_line_height_ratio?: string } };
  }
}
