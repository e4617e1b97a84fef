import { useOption } from '@plovista/core/appSettings';
import { type AppStorage, useAppStorage } from '@plovista/core/state/appStorage';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { type ImageSourcePropType, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { handleAction } from '../actions/handleAction';
import { PlainPicture } from '../images/PlainPicture';
import { push } from '../navigation/navigationRef';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { useTranslate } from '../theme/translations';
import { BaseText } from '../ui/BaseText';
import { Icon } from '../ui/Icon';
import type { TabAttributes, TabBarLook } from './useTabBlocks';

/** The bar of a shop whose theme brings none of its own. */
export function TabBar({
  state,
  descriptors,
  navigation,
  tabBackgroundColor = '#ffffff',
  iconSize = 18,
  fontSize = 11,
  customTabStyles,
}: BottomTabBarProps & TabBarLook) {
  const { styles } = useStyles(styleSheet);
  const { bottom } = useSafeAreaInsets();
  const translate = useTranslate();
  const inCart = useAppStorage(itemsInCart);
  const saved = useAppStorage(savedItems);

  const press = (route: (typeof state.routes)[number], isFocused: boolean, attributes: TabAttributes) => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (isFocused || event.defaultPrevented) return;
    const { plovistaAction, openSeperatePage, pageId } = attributes;
    if (plovistaAction) void handleAction(plovistaAction);
    else if (openSeperatePage) push('BlockScreen', { pageId });
    else navigation.navigate(route.name);
  };

  return (
    <View
      accessibilityRole="tablist"
      style={[
        customTabStyles,
        styles.bar,
        { backgroundColor: tabBackgroundColor, paddingBottom: bottom > 0 ? bottom - 14 : 14 },
      ]}
    >
      {state.routes.map((route, index) => {
        const options = (descriptors[route.key]?.options ?? {}) as TabAttributes;
        if (options.hideTabBar) return null;
        const isFocused = state.index === index;
        const label = options.tabBarLabel || options.title || route.name;
        const name = options.tabBarAccessibilityLabel ?? translate(label);
        const items = options.count === 'wishlist' ? saved : inCart;
        return (
          <Pressable
            key={`tab-${index}`}
            style={styles.item}
            onPress={() => press(route, isFocused, options)}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
            accessibilityRole="tab"
            aria-selected={isFocused}
            accessibilityLabel={options.count && items ? `${name}, ${items}` : name}
            testID={options.tabBarTestID}
          >
            <TabItem
              attributes={options}
              label={label}
              items={items}
              isFocused={isFocused}
              iconSize={iconSize}
              fontSize={fontSize}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

interface TabItemProps {
  attributes: TabAttributes;
  label: string;
  /** What the tab counts, if it does. */
  items: number;
  isFocused: boolean;
  iconSize: number;
  fontSize: number;
}

const weights = { bold: 'bold', medium: 'medium', regular: 'regular' } as const;

function TabItem({ attributes, label, items, isFocused, iconSize, fontSize }: TabItemProps) {
  const { styles } = useStyles(styleSheet);
  const {
    defaultColor = '#4f4f4f',
    activeColor = '#3380FF',
    fontWeight = 'bold',
    specialItemBg,
  } = attributes;
  const color = isFocused ? activeColor : defaultColor;
  const ownSize = attributes.enableIndividualIconSize ? Number(attributes.individualIconSize) : 0;
  return (
    <View style={[styles.column, attributes.customStyle]}>
      {specialItemBg ? <View style={[styles.special, { backgroundColor: specialItemBg }]} /> : null}
      <View>
        <TabIcon attributes={attributes} isFocused={isFocused} size={ownSize || iconSize} color={color} />
        {attributes.count ? <Badge items={items} look={attributes.toolBarCustomStyles} /> : null}
      </View>
      <BaseText
        numberOfLines={1}
        allowFontScaling={false}
        fontFamily={weights[fontWeight]}
        size={fontSize}
        color={color}
        style={[styles.label, attributes.toolBarCustomStyles?.textStyle]}
      >
        {label}
      </BaseText>
    </View>
  );
}

function TabIcon({
  attributes,
  isFocused,
  size,
  color,
}: {
  attributes: TabAttributes;
  isFocused: boolean;
  size: number;
  color: string;
}) {
  const { activeImage, defaultImage, activebase64Icon, defaultbase64Icon, iconName } = attributes;
  if (!activeImage && !defaultbase64Icon) return <Icon name={iconName} size={size} color={color} />;
  const image = isFocused ? activeImage : defaultImage;
  const file = isFocused ? activebase64Icon : defaultbase64Icon;
  const source: ImageSourcePropType | undefined = image?.url ? { uri: image.url } : file;
  return <PlainPicture source={source} resizeMode="contain" style={{ width: size, height: size }} />;
}

const itemsInCart = ({ shopifyCart }: AppStorage): number =>
  (shopifyCart?.lines?.nodes ?? []).reduce((sum, { quantity }) => sum + quantity, 0);

const savedItems = (state: AppStorage): number => state.saved_items_count ?? 0;

function Badge({ items, look }: { items: number; look: TabAttributes['toolBarCustomStyles'] }) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={[styles.badge, { backgroundColor: useOption('primary_button_color') }, look?.countStyle]}>
      <BaseText
        size="10"
        allowFontScaling={false}
        color={useOption('primary_button_text_color')}
        style={look?.countTextStyle}
      >
        {String(items)}
      </BaseText>
    </View>
  );
}

const styleSheet = createStyleSheet(() => ({
  bar: {
    flexDirection: 'row',
    paddingTop: 10,
    shadowColor: '#000000',
    shadowOpacity: 0.08,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: -2 },
    elevation: 8,
  },
  item: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  column: { alignItems: 'center' },
  special: { position: 'absolute', top: -10, width: 60, height: 60, borderRadius: 30 },
  label: { marginTop: 4, textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: -6,
    end: -12,
    minWidth: 16,
    height: 16,
    borderRadius: 8,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
