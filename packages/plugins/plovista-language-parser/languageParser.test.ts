import { takeInLanguages, translations } from '@plovista/app/theme/translations';
import type { PluginRecord } from '@plovista/core/types';
import { languageParser } from './languageParser';

const plugin: PluginRecord = languageParser;
const activate = (language: unknown) => plugin.activate({ id: plugin.id, settings: { language } });
const inHindi = (text: string) => translations.t(text, { lng: 'hi' });

test('the shop’s translations come over those of the app, also when it takes in its own later', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  const pair = (key: string, value: string) => ({ key, value });
  activate([{ languageCode: 'hi', translation: [pair('Cart', 'कार्ट')] }, 'hi']);
  expect(inHindi('Cart')).toBe('Cart');

  activate([
    { translation: [pair('Cart', 'Nowhere')] },
    { languageCode: 'hi', translation: 'Cart' },
    { languageCode: 'en', translation: [pair('Cart', 'Basket'), pair('Orders', '')] },
    { languageCode: 'hi', translation: [pair('Cart', 'थैला'), pair('Cart', 'कार्ट')] },
  ]);
  takeInLanguages();
  expect(['Cart', 'Orders'].map((text) => translations.t(text, { lng: 'en' }))).toEqual(['Basket', 'Orders']);
  expect(inHindi('Cart')).toBe('कार्ट');
  expect(logged).toHaveBeenCalledTimes(1);
});
