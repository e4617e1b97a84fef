import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { createElement } from 'react';
import { shop } from '@plovista/platform/shop';

registerRootComponent(() => createElement(Text, null, `Halvorn ${shop.projectId}`));
