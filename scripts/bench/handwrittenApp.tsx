// The app's counterpart, written by hand with the same libraries: a blank home screen, and a list whose products open.
// It loads what the app loads for its first screen, though it makes no use of these.
import '@noble/curves/ed25519.js';
import 'acorn';
import 'i18next';
import 'mutative';
import 'react-native-gesture-handler';
import 'react-native-reanimated';
import 'react-native-svg';
import 'sval';

import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { shop } from '@plovista/platform/shop';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationProp } from '@react-navigation/stack';
import { FlashList } from '@shopify/flash-list';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

interface Listed {
  id: string;
  title: string;
  featuredImage: { url: string };
  priceRange: { minVariantPrice: { amount: string } };
}

interface Product extends Listed {
  description: string;
  images: { nodes: { url: string }[] };
  options: { name: string; values: string[] }[];
}

type Screens = { Main: undefined; List: undefined; Product: { product: Listed } };

const listed = 'id title featuredImage { url } priceRange { minVariantPrice { amount } }';

async function ask<T>(query: string, variables: object): Promise<T> {
  const url = `${serviceUrl('shopify')}/api/2025-01/graphql.json`;
  const headers = { 'X-Shopify-Storefront-Access-Token': shop.storefrontToken };
  return (await http.post<{ data: T }>(url, { query, variables }, { headers })).data.data;
}

const askForShirts = () =>
  ask<{ collection: { products: { nodes: Listed[] } } }>(
    `query ($id: ID!) { collection(id: $id) { products(first: 20) { nodes { ${listed} } } } }`,
    { id: shop.catalogue.allShirts },
  );

const askForProduct = (id: string) =>
  ask<{ product: Product }>(
    `query ($id: ID!) { product(id: $id) {
      ${listed} description images(first: 10) { nodes { url } } options { name values }
    } }`,
    { id },
  );

function Home() {
  const { navigate } = useNavigation<StackNavigationProp<Screens>>();
  return (
    <Pressable testID="home" accessibilityRole="button" onPress={() => navigate('List')}>
      <Text style={styles.title}>Shirts</Text>
    </Pressable>
  );
}

function Summary({ title, priceRange }: Listed) {
  return (
    <>
      <Text style={styles.title}>{title}</Text>
      <Text>{`₹${priceRange.minVariantPrice.amount}`}</Text>
    </>
  );
}

function ListScreen() {
  const { navigate } = useNavigation<StackNavigationProp<Screens>>();
  const { data } = useQuery({ queryKey: ['shirts'], queryFn: askForShirts });
  return (
    <FlashList
      data={data?.collection.products.nodes}
      numColumns={2}
      renderItem={({ item }) => (
        <Pressable
          testID="card"
          accessibilityRole="button"
          onPress={() => navigate('Product', { product: item })}
        >
          <Image source={item.featuredImage.url} style={styles.picture} />
          <Summary {...item} />
        </Pressable>
      )}
    />
  );
}

function ProductScreen() {
  const { product } = useRoute<RouteProp<Screens, 'Product'>>().params;
  const { data } = useQuery({ queryKey: [product.id], queryFn: () => askForProduct(product.id) });
  const [chosen, setChosen] = useState<Record<string, string>>({});
  if (!data) return <Summary {...product} />;
  const { images, options, description } = data.product;
  return (
    <>
      <ScrollView>
        <ScrollView horizontal pagingEnabled>
          {images.nodes.map(({ url }) => (
            <Image key={url} source={url} style={styles.picture} />
          ))}
        </ScrollView>
        <Summary {...product} />
        {options.map(({ name, values }) => (
          <View key={name} style={styles.options}>
            {values.map((value) => (
              <Pressable
                key={value}
                accessibilityRole="radio"
                aria-checked={chosen[name] === value}
                onPress={() => setChosen({ ...chosen, [name]: value })}
                style={styles.option}
              >
                <Text>{value}</Text>
              </Pressable>
            ))}
          </View>
        ))}
        <Text>{description}</Text>
      </ScrollView>
      <Pressable accessibilityRole="button" accessibilityLabel="ADD TO BAG" style={styles.option}>
        <Text>ADD TO BAG</Text>
      </Pressable>
    </>
  );
}

const Tab = createBottomTabNavigator();
const Drawer = createDrawerNavigator();
const Stack = createStackNavigator<Screens>();

const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Home} />
  </Tab.Navigator>
);

const Main = () => (
  <Drawer.Navigator drawerContent={() => <Text>Menu</Text>} screenOptions={{ headerShown: false }}>
    <Drawer.Screen name="Tabs" component={Tabs} />
  </Drawer.Navigator>
);

const queryClient = new QueryClient();

const App = () => (
  <SafeAreaProvider>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ cardStyle: { flex: 1 } }}>
          <Stack.Screen name="Main" component={Main} options={{ headerShown: false }} />
          <Stack.Screen name="List" component={ListScreen} />
          <Stack.Screen name="Product" component={ProductScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({
  title: { fontSize: 16, fontWeight: 'bold' },
  picture: { width: 180, height: 240 },
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  option: { padding: 14 },
});

globalThis.document?.getElementById('splash')?.remove();
registerRootComponent(App);
